/*
 * Classifies unquoted text as a JSON type and keeps a property's type in line with its text.
 * IsValidJsonNumber consumes the text from the front, part by part, and accepts it only if nothing
 * is left.
 */
#include "framework/tree/json_property.h"

namespace Halvene::Serialization::Json {

namespace {
bool SkipDigits(std::string_view& text)  // returns whether there was one
{
    auto end = text.find_first_not_of("0123456789");
    auto count = end == text.npos ? text.size() : end;
    text.remove_prefix(count);
    return count > 0;
}
}  // namespace

bool IsValidJsonNumber(std::string_view text)
{
    if (text.starts_with('-')) text.remove_prefix(1);
    // No digit may follow a leading zero: "012" leaves "12", which fails the final test.
    if (text.starts_with('0')) text.remove_prefix(1);
    else if (!SkipDigits(text)) return false;
    if (text.starts_with('.')) {
        text.remove_prefix(1);
        if (!SkipDigits(text)) return false;
    }
    if (text.starts_with('e') || text.starts_with('E')) {
        text.remove_prefix(1);
        if (text.starts_with('+') || text.starts_with('-')) text.remove_prefix(1);
        if (!SkipDigits(text)) return false;
    }
    return text.empty();
}

JsonObjectType TypeOfUnquoted(std::string_view text)
{
    if (text == "true" || text == "false") return JsonObjectType::Boolean;
    if (text == "null") return JsonObjectType::Null;
    return IsValidJsonNumber(text) ? JsonObjectType::Number : JsonObjectType::String;
}

void JsonProperty::ValueChange()
{
    // Runs before subscribers are notified, so they see the new type. A Number set to "true"
    // becomes a String; a String set to "5" stays one.
    if (objectType_ != JsonObjectType::String && TypeOfUnquoted(Value()) != objectType_) objectType_ = JsonObjectType::String;
}

}  // namespace Halvene::Serialization::Json
