// A text value of a property tree, with the kind that it has in JSON.
#pragma once
#include "framework/primitives/smart_property.h"

namespace Halvene::Serialization::Json {

enum class JsonObjectType : std::int32_t { String, Object, Number, Boolean, Array, Null };

class JsonProperty final : public SmartProperty<std::string> {
public:
    explicit JsonProperty(std::string text = {}, JsonObjectType type = JsonObjectType::String)
        : SmartProperty(std::move(text)),
          objectType_(type)
    {
    }
    static std::shared_ptr<JsonProperty> Null() { return std::make_shared<JsonProperty>("null", JsonObjectType::Null); }

    JsonObjectType ObjectType() const { return objectType_; }
    bool EnquoteValue() const { return objectType_ == JsonObjectType::String; }
    bool IsNull() const { return objectType_ == JsonObjectType::Null; }

    bool Update(const JsonProperty& other)  // text and kind, silently; whether the text was another
    {
        objectType_ = other.objectType_;
        return SmartProperty::Update(other.Value());
    }

protected:
    void ValueChange() override;  // a text that does not fit the kind makes it a String

private:
    JsonObjectType objectType_;
};

// The kind of a value that stands without quotes; String when it is none that JSON knows.
JsonObjectType TypeOfUnquoted(std::string_view text);
bool IsValidJsonNumber(std::string_view text);

}  // namespace Halvene::Serialization::Json
