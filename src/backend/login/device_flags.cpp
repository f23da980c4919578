/*
 * Maps each flag to a boolean property, false by default, in the local container of the data
 * service.
 */
#include "backend/login/device_flags.h"

#include "data/service/i_data_service.h"
#include "framework/core/core.h"

namespace Halvene::PlayFab {

namespace {
std::shared_ptr<SmartProperty<bool>> Flag(const std::string& key)
{
    auto& data = *Core::Data();
    return data.GetProperty(key, false, data.DefaultLocalContainerKey());
}
}  // namespace

bool ReadFlag(const std::string& key)
{
    auto flag = Flag(key);
    // Without a property the flag reads as false.
    return flag && flag->Value();
}

Engine::Task<bool> KeepFlag(const std::string& key, bool value)
{
    auto flag = Flag(key);
    if (!flag) return Engine::CompletedTask(false);
    // ReadFlag sees the new value even if saving fails.
    flag->SetValue(value);
    return Core::Data()->SaveProperty(key);
}

}  // namespace Halvene::PlayFab
