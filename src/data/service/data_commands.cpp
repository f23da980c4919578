/*
 * Both commands share one template that looks up the property by key and type and sets its value;
 * without a data service or such a property, nothing happens.
 */
#include "data/service/data_commands.h"

#include "data/service/i_data_service.h"
#include "framework/core/core.h"

namespace Halvene::Data {

namespace {
template <class T> void Set(const std::string& key, const T& value)
{
    auto* data = Core::Data();
    auto property = data ? data->GetProperty<T>(key) : nullptr;
    if (property) property->SetValue(value);
}
}  // namespace

void DataCommands::SetStringProperty(const SetStringPropertyParam& parameter) { Set(parameter.propertyKey, parameter.propertyValue); }
void DataCommands::SetBoolProperty(const SetBoolPropertyParam& parameter) { Set(parameter.propertyKey, parameter.propertyValue); }

}  // namespace Halvene::Data
