/*
 * Reads the top level of an XML property list with expat, which calls Begin, Hear and End while
 * XML_Parse runs. The three share one Reading: Begin counts the depth and empties the text, Hear
 * collects it, and End stores it as the current key or as that key's value. The contents of nested
 * dictionaries and arrays are left out.
 */
#include "publisher/sdk/property_list.h"

#include <fmt/format.h>

#include <expat.h>
#include <memory>
#include <stdexcept>

namespace Dravendt::Vantaplay {

namespace {
// plist, dict and a value: only the dictionary's own entries are at this depth.
constexpr int depthOfValues = 3;

struct Reading {
    Properties found;
    std::string key, text;
    int depth = 0;
    bool isDictionary = false;
};

void Begin(void* data, const XML_Char* element, const XML_Char**)
{
    auto& reading = *static_cast<Reading*>(data);
    // For plist, dict and key the depth is 1, 2 and 3, so this checks the element right under the
    // root.
    if (++reading.depth == depthOfValues - 1) reading.isDictionary = std::string_view(element) == "dict";
    reading.text.clear();
}

// Expat may deliver one text in several pieces, so they are appended.
void Hear(void* data, const XML_Char* characters, int length) { static_cast<Reading*>(data)->text.append(characters, length); }

void End(void* data, const XML_Char* name)
{
    auto& reading = *static_cast<Reading*>(data);
    // The depth is compared before it is lowered, so it is still that of the element that ends.
    if (reading.depth-- != depthOfValues || !reading.isDictionary) return;
    std::string_view element = name;
    if (element == "key") reading.key = reading.text;
    else if (element == "true") reading.found[reading.key] = "True";
    else if (element == "false") reading.found[reading.key] = "False";
    else if (element != "dict" && element != "array") reading.found[reading.key] = reading.text;
}
}  // namespace

Properties ReadPropertyList(std::string_view xml)
{
    Reading reading;
    std::unique_ptr<XML_ParserStruct, decltype(&XML_ParserFree)> parser(XML_ParserCreate(nullptr), &XML_ParserFree);
    XML_SetUserData(parser.get(), &reading);
    XML_SetElementHandler(parser.get(), &Begin, &End);
    XML_SetCharacterDataHandler(parser.get(), &Hear);
    // The last argument marks the input as complete, so elements left open are an error too.
    if (XML_Parse(parser.get(), xml.data(), static_cast<int>(xml.size()), true) == XML_STATUS_OK) return reading.found;
    throw std::runtime_error(fmt::format("line {} of the property list: {}", XML_GetCurrentLineNumber(parser.get()),
                                         XML_ErrorString(XML_GetErrorCode(parser.get()))));
}

}  // namespace Dravendt::Vantaplay
