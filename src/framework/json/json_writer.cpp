#include "engine/text/utf8.h"
#include "framework/json/json_parser.h"
#include "framework/tree/elements.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <charconv>

namespace Halvene::Serialization::Json {

namespace {

struct Range {
    char32_t first, last;
};
// Invisible characters, which some readers refuse or change.
constexpr Range escapedRanges[] = {{0x7f, 0x9f},     {0xad, 0xad},     {0x600, 0x604},   {0x70f, 0x70f},   {0x17b4, 0x17b5},
                                   {0x200c, 0x200f}, {0x2028, 0x202f}, {0x2060, 0x206f}, {0xfeff, 0xfeff}, {0xfff0, 0xffff}};

// The first bytes of everything that may have to be escaped.
constexpr auto suspects = [] {
    std::array<bool, 256> table{};
    for (unsigned byte = 0; byte < 0x20; ++byte) table[byte] = true;
    for (unsigned byte : {unsigned{'"'}, unsigned{'\\'}, 0x7fu, 0xc2u, 0xd8u, 0xdcu, 0xe1u, 0xe2u, 0xefu}) table[byte] = true;
    return table;
}();

void AddCharacter(JsonOutput& json, std::string_view bytes, char32_t character)
{
    constexpr std::string_view meanings = "\"\\\b\f\n\r\t", names = "\"\\bfnrt";
    auto found = character < 0x80 ? meanings.find(static_cast<char>(character)) : meanings.npos;
    auto isIn = [&](const Range& range) { return character >= range.first && character <= range.last; };
    if (found != meanings.npos) (json += '\\') += names[found];
    else if (character < 0x20 || std::ranges::any_of(escapedRanges, isIn))
        json += fmt::format("\\u{:04x}", static_cast<unsigned>(character));
    else json += bytes;
}

void AddValue(JsonOutput& json, const PropertyText& property)
{
    if (property.EnquoteValue()) json.AddText(property.Value());
    else json += property.Value();
}
void AddValue(JsonOutput& json, const std::shared_ptr<PropertyTree>& tree) { AddJson(json, *tree); }

// Whether the names are 0, 1, 2… in this order, as they are in every list that nobody has patched.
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

void JsonOutput::AddEscaped(std::string_view text)
{
    while (!text.empty()) {
        auto suspect = std::ranges::find_if(text, [](char letter) { return suspects[static_cast<unsigned char>(letter)]; });
        auto plain = static_cast<std::size_t>(suspect - text.begin());
        *this += text.substr(0, plain);
        text.remove_prefix(plain);
        if (text.empty()) return;
        auto rest = text;
        auto character = Engine::TakeCharacter(rest);
        AddCharacter(*this, text.substr(0, text.size() - rest.size()), character);
        text = rest;
    }
}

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
