// Converts JSON texts to property trees and back. The reader is lenient: a text that breaks off gives what was read so far, surplus commas
// after members are ignored, and an invalid unquoted value is logged and kept as text. Both directions can run on any thread.
#pragma once
#include "framework/json/json_output.h"
#include "framework/tree/property_tree.h"

#include <stdexcept>

namespace Halvene::Serialization::Json {

class InvalidJsonFormatException : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Never null; an empty text gives an empty tree.
std::shared_ptr<PropertyTree> GetPropertyTreeFromJson(std::string_view text);

// Compact. Within an object the texts come first, then the subtrees.
std::string GetJsonFromPropertyTree(const PropertyTree& tree);
void AddJson(JsonOutput& json, const PropertyTree& tree);

std::string PrettyPrintJson(std::string_view json);  // with a line for each member, indented by tabs

std::string Escape(std::string_view text);
std::string Enquote(std::string_view text);  // adds quotes but does not escape

}  // namespace Halvene::Serialization::Json
