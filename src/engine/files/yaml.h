// The tree of values in a YAML text, with their line numbers. Scenes, templates and settings are written in YAML.
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// An asset has an error; the message names the file, the line and the place.
class ContentError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

struct YamlNode {
    enum class Kind { Empty, Text, List, Map };  // missing values and null are empty; numbers and booleans are texts

    Kind kind = Kind::Empty;
    int line = 0;     // the first is 1
    std::string key;  // of an entry of a map
    std::string text;
    std::vector<YamlNode> items;  // of a list or map, in their order

    const YamlNode* Find(std::string_view entry) const;  // in a map; null if there is none
};

// `file` is the name used in errors. Duplicate keys are errors. `&name` marks a part and `*name` repeats it further down.
YamlNode ParseYaml(std::string_view text, std::string_view file);

}  // namespace Engine
