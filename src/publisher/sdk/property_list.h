#pragma once
#include <map>
#include <string>
#include <string_view>

namespace Dravendt::Vantaplay {

using Properties = std::map<std::string, std::string, std::less<>>;

// The texts, numbers and switches ("True", "False") of the dictionary that a property list consists of. What is no such list is an error.
Properties ReadPropertyList(std::string_view xml);

}  // namespace Dravendt::Vantaplay
