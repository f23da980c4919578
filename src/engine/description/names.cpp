#include "engine/description/names.h"

namespace Engine {

// The compiler's text ends in "[T = Tarnwick::Pellaro::Talents::TalentsFacade]".
std::string DottedName(std::string_view prettyFunction)
{
    auto begin = prettyFunction.find("T = ") + 4;
    auto name = prettyFunction.substr(begin, prettyFunction.rfind(']') - begin);
    std::string dotted;
    for (std::size_t i = 0; i < name.size(); ++i) {
        if (name.substr(i, 2) == "::") dotted += '.', ++i;
        else dotted += name[i];
    }
    return dotted;
}

}  // namespace Engine
