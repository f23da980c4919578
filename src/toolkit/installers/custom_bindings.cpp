/*
 * Keeps a table from class names to binding functions and uses it to bind the classes that an
 * installer lists.
 */
#include "toolkit/installers/custom_bindings.h"

#include "engine/log/console.h"

#include <map>

namespace Tarnwick {

namespace {
std::map<std::string, BindClass>& Bindables()
{
    // Created at the first call, so registration works even during static initialization.
    static std::map<std::string, BindClass> bindables;
    return bindables;
}
}  // namespace

void AddBindable(const std::string& name, BindClass bind) { Bindables()[name] = bind; }

void BindCustom(Engine::Container& module, std::span<const BindInfo> bindings)
{
    for (auto& binding : bindings) {
        // An unknown name is logged and skipped; the remaining bindings still apply.
        if (auto found = Bindables().find(binding.Type); found != Bindables().end()) found->second(module);
        else Engine::Console::Error("no bindable class is named " + binding.Type);
    }
}

}  // namespace Tarnwick
