#include "data/properties/property_data.h"

#include "framework/log/log.h"

namespace Halvene::Data {

PropertyData::~PropertyData()
{
    if (property_) property_->SmartPropertyValueChanged().Unsubscribe({this, &PropertyData::OnValueChanged});
}

StoredValue PropertyData::Store(SerializationFormat format) const
{
    if (!property_) return stored_;
    auto value = operations_->write(*property_, format);
    value.version = version_;
    return value;
}

PropertyData::Unreadable PropertyData::Load(StoredValue value)
{
    stored_ = std::move(value);
    return property_ ? TakeStored() : std::nullopt;
}

PropertyData::Unreadable PropertyData::TakeStored()
{
    auto stored = std::exchange(stored_, {});
    if (stored.value.empty()) return std::nullopt;
    try {
        operations_->read(*property_, stored);
        return std::nullopt;
    } catch (const std::exception& error) {
        Log::ErrorFormat("The stored value of property '{0}' cannot be read, so it starts anew: {1}", Key, error.what());
        return stored;
    }
}

void PropertyData::Reset()
{
    stored_ = {};
    if (property_) property_->SetUntypedValue(default_);
}

}  // namespace Halvene::Data
