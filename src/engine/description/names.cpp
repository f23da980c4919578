/*
 * Turns compiler spellings of type names into dotted ones, so "[T = A::B]" yields "A.B".
 */
#include "engine/description/names.h"

#include <cstdlib>
#include <cxxabi.h>
#include <memory>

namespace Engine {

namespace {
std::string WithDots(std::string_view name)
{
    std::string dotted;
    for (std::size_t i = 0; i < name.size(); ++i) {
        if (name.substr(i, 2) == "::") dotted += '.', ++i;
        else dotted += name[i];
    }
    return dotted;
}
}  // namespace

// The compiler's text ends in "[T = Tarnwick::Pellaro::Talents::TalentsFacade]".
std::string DottedName(std::string_view prettyFunction)
{
    auto begin = prettyFunction.find("T = ") + 4;
    // The last bracket ends the name, as the type itself may contain brackets, such as an array's.
    return WithDots(prettyFunction.substr(begin, prettyFunction.rfind(']') - begin));
}

std::string FullName(const std::type_info& type)
{
    int status = 0;
    // The demangled text is allocated with malloc, hence free; on failure the mangled name is
    // used.
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), &std::free);
    return WithDots(name ? name.get() : type.name());
}

}  // namespace Engine
