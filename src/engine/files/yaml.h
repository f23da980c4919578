// The tree that a YAML text stands for, with the line of everything. Scenes, templates and settings are written so.
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// An asset says something that cannot be; the text tells the file, the line and the place.
class ContentError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

struct YamlNode {
    enum class Kind { Empty, Text, List, Map };  // nothing and null are empty; numbers and truth values are texts

    Kind kind = Kind::Empty;
    int line = 0;     // the first is 1
    std::string key;  // of an entry of a map
    std::string text;
    std::vector<YamlNode> items;  // of a list or map, in their order

    const YamlNode* Find(std::string_view entry) const;  // of a map, or none
};

// `file` stands in the errors. A key that comes twice is an error. `&name` marks a part and `*name` repeats it further down.
YamlNode ParseYaml(std::string_view text, std::string_view file);

}  // namespace Engine
