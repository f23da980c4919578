#include "framework/json/json_parser.h"
#include "framework/tree/elements.h"

#include <fmt/format.h>

#include <charconv>

namespace Halvene::Serialization::Json {

namespace {
void AddValue(JsonOutput& json, const PropertyText& property)
{
    if (property.EnquoteValue()) json.AddText(property.Value());
    else json += property.Value();
}
void AddValue(JsonOutput& json, const std::shared_ptr<PropertyTree>& tree) { AddJson(json, *tree); }

// Whether the names are 0, 1, 2… in this order, as in every list that has not been patched.
bool AreCounted(const auto& entries)
{
    std::size_t index = 0;
    for (auto& [name, value] : entries) {
        std::size_t number = 0;
        auto end = name.data() + name.size();
        if (std::from_chars(name.data(), end, number).ptr != end || number != index++) return false;
    }
    return true;
}

void AddElement(JsonOutput& json, const auto& value)
{
    AddValue(json, value);
    json += ',';
}

void AddList(JsonOutput& json, const PropertyTree& tree)
{
    json += '[';
    if (tree.PropertyTrees().empty() && AreCounted(tree.Properties())) {
        for (auto& [name, property] : tree.Properties()) AddElement(json, property);
    } else if (tree.Properties().empty() && AreCounted(tree.PropertyTrees())) {
        for (auto& [name, subtree] : tree.PropertyTrees()) AddElement(json, subtree);
    } else {
        for (auto& [index, property, subtree] : ElementsOf(tree)) property ? AddElement(json, *property) : AddElement(json, *subtree);
    }
    json.Close(']');
}

void AddMember(JsonOutput& json, std::string_view name, const auto& value)
{
    json.AddText(name);
    json += ':';
    AddElement(json, value);
}

}  // namespace

void AddJson(JsonOutput& json, const PropertyTree& tree)
{
    if (tree.HasSequentialLayout) return AddList(json, tree);
    json += '{';
    for (auto& [name, property] : tree.Properties()) AddMember(json, name, property);
    for (auto& [name, subtree] : tree.PropertyTrees()) AddMember(json, name, subtree);
    json.Close('}');
}

std::string GetJsonFromPropertyTree(const PropertyTree& tree)
{
    JsonOutput json;
    AddJson(json, tree);
    return json.Take();
}

std::string Escape(std::string_view text)
{
    JsonOutput escaped;
    escaped.AddEscaped(text);
    return escaped.Take();
}

std::string Enquote(std::string_view text) { return fmt::format("\"{}\"", text); }

std::string PrettyPrintJson(std::string_view json)
{
    std::string pretty;
    std::size_t level = 0;
    bool inQuotes = false, isEscaped = false;
    auto breakLine = [&] { (pretty += '\n').append(level, '\t'); };
    for (char letter : json) {
        if (!inQuotes && (letter == '}' || letter == ']')) {
            if (level > 0) --level;
            breakLine();
        }
        pretty += letter;
        if (letter == '"' && !isEscaped) inQuotes = !inQuotes;
        isEscaped = letter == '\\' && !isEscaped;
        if (inQuotes) continue;
        if (letter == '{' || letter == '[') ++level, breakLine();
        else if (letter == ',') breakLine();
        else if (letter == ':') pretty += ' ';
    }
    return pretty;
}

}  // namespace Halvene::Serialization::Json
