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

void AppendEscaped(std::string& escaped, std::string_view whole, char32_t character)
{
    constexpr std::string_view meanings = "\"\\\b\f\n\r\t", names = "\"\\bfnrt";
    auto found = character < 0x80 ? meanings.find(static_cast<char>(character)) : meanings.npos;
    if (found != meanings.npos) (escaped += '\\') += names[found];
    else if (character < 0x20 ||
             std::ranges::any_of(escapedRanges, [&](const Range& range) { return character >= range.first && character <= range.last; }))
        fmt::format_to(std::back_inserter(escaped), "\\u{:04x}", static_cast<unsigned>(character));
    else escaped += whole;
}

void AppendEscaped(std::string& escaped, std::string_view text)
{
    while (!text.empty()) {
        auto suspect = std::ranges::find_if(text, [](char letter) { return suspects[static_cast<unsigned char>(letter)]; });
        auto plain = static_cast<std::size_t>(suspect - text.begin());
        escaped.append(text.data(), plain);
        text.remove_prefix(plain);
        if (text.empty()) return;
        auto rest = text;
        auto character = Engine::TakeCharacter(rest);
        AppendEscaped(escaped, text.substr(0, text.size() - rest.size()), character);
        text = rest;
    }
}

void AppendValue(std::string& json, const PropertyText& property)
{
    if (property.EnquoteValue()) AppendText(json, property.Value());
    else json += property.Value();
}

void AppendValue(std::string& json, const std::shared_ptr<PropertyTree>& tree) { AppendJson(json, *tree); }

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

void AppendCounted(std::string& json, const auto& entries)
{
    for (auto& [name, value] : entries) {
        AppendValue(json, value);
        json += ',';
    }
}

void AppendList(std::string& json, const PropertyTree& tree)
{
    json += '[';
    if (tree.PropertyTrees().empty() && AreCounted(tree.Properties())) AppendCounted(json, tree.Properties());
    else if (tree.Properties().empty() && AreCounted(tree.PropertyTrees())) AppendCounted(json, tree.PropertyTrees());
    else
        for (auto& element : ElementsOf(tree)) {
            if (element.property) AppendValue(json, *element.property);
            else AppendValue(json, *element.tree);
            json += ',';
        }
    if (json.back() == ',') json.back() = ']';
    else json += ']';
}

void AppendObject(std::string& json, const PropertyTree& tree)
{
    char before = '{';
    auto appendName = [&](const std::string& name) {
        json += std::exchange(before, ',');
        AppendText(json, name);
        json += ':';
    };
    for (auto& [name, property] : tree.Properties()) {
        appendName(name);
        AppendValue(json, property);
    }
    for (auto& [name, subtree] : tree.PropertyTrees()) {
        appendName(name);
        AppendValue(json, subtree);
    }
    if (before == '{') json += '{';
    json += '}';
}

}  // namespace

void AppendJson(std::string& json, const PropertyTree& tree)
{
    if (tree.HasSequentialLayout) AppendList(json, tree);
    else AppendObject(json, tree);
}

std::string GetJsonFromPropertyTree(const PropertyTree& tree)
{
    std::string json;
    AppendJson(json, tree);
    return json;
}

void AppendText(std::string& json, std::string_view text)
{
    json += '"';
    AppendEscaped(json, text);
    json += '"';
}

std::string Escape(std::string_view text)
{
    std::string escaped;
    AppendEscaped(escaped, text);
    return escaped;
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
