#pragma once
#include <map>
#include <string>
#include <string_view>

namespace Dravendt::Vantaplay {

using Properties = std::map<std::string, std::string, std::less<>>;

// Returns the texts, numbers and booleans ("True", "False") of a property list's dictionary. Throws if the XML is invalid.
Properties ReadPropertyList(std::string_view xml);

}  // namespace Dravendt::Vantaplay
