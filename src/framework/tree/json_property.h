// A text value of a property tree, with its JSON type.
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

    bool Update(std::string text, JsonObjectType type)  // notifies nobody; returns whether the text has changed
    {
        objectType_ = type;
        return SmartProperty::Update(std::move(text));
    }

protected:
    void ValueChange() override;  // a text that does not fit the type turns it into a String

private:
    JsonObjectType objectType_;
};

// A property within a tree. Most are read only once, so the text becomes an observable object only when that is first requested.
class PropertyText {
public:
    PropertyText(std::string text, JsonObjectType type) : text_(std::move(text)), objectType_(type) {}
    PropertyText(std::shared_ptr<JsonProperty> property) : property_(std::move(property)) {}

    const std::string& Value() const { return property_ ? property_->Value() : text_; }
    JsonObjectType ObjectType() const { return property_ ? property_->ObjectType() : objectType_; }
    bool EnquoteValue() const { return ObjectType() == JsonObjectType::String; }
    bool IsNull() const { return ObjectType() == JsonObjectType::Null; }
    const std::shared_ptr<JsonProperty>& Property() const
    {
        if (!property_) property_ = std::make_shared<JsonProperty>(std::move(text_), objectType_);
        return property_;
    }

private:
    mutable std::string text_;
    mutable std::shared_ptr<JsonProperty> property_;
    JsonObjectType objectType_ = JsonObjectType::String;
};

// The type of a value without quotes; String if it is not valid JSON.
JsonObjectType TypeOfUnquoted(std::string_view text);
bool IsValidJsonNumber(std::string_view text);

}  // namespace Halvene::Serialization::Json
