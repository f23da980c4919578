// JSON texts as property trees. The reader is lenient: text that breaks off gives what was read so far, surplus commas after members are
// ignored, and an unquoted value that is none is logged and kept as a text. Both directions run on any thread.
#pragma once
#include "framework/json/json_output.h"
#include "framework/tree/property_tree.h"

#include <stdexcept>

namespace Halvene::Serialization::Json {

class InvalidJsonFormatException : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Never none; an empty text gives an empty tree.
std::shared_ptr<PropertyTree> GetPropertyTreeFromJson(std::string_view text);

// Compact. Within an object the texts come first, then the subtrees.
std::string GetJsonFromPropertyTree(const PropertyTree& tree);
void AddJson(JsonOutput& json, const PropertyTree& tree);

std::string PrettyPrintJson(std::string_view json);  // with a line for each member, indented by tabs

std::string Escape(std::string_view text);
std::string Enquote(std::string_view text);  // between quotes, as it is

}  // namespace Halvene::Serialization::Json
