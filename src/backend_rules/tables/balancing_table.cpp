/*
 * Loads a table's JSON text from the program's resources and turns a missing one into an exception
 * that names it.
 */
#include "backend_rules/tables/balancing_table.h"

#include "engine/files/files.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic {

std::string ReadTableText(const std::string& name)
{
    auto text = Engine::ReadResource("Tables/" + name);
    if (!text) throw std::runtime_error("the balancing table " + name + " is missing");
    return std::move(*text);
}

}  // namespace Tarnwick::Pellaro::BackendLogic
