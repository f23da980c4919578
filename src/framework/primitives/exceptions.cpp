/*
 * Keeps the switch behind Throw in step with a configuration property. Initialize subscribes
 * ReadSetting to that property and reads it once; Deinitialize undoes both and returns to logging.
 */
#include "framework/primitives/exceptions.h"

#include "engine/log/console.h"
#include "framework/tree/property_tree.h"

#include <fmt/format.h>

#include <strings.h>

namespace Halvene {

namespace {
std::shared_ptr<JsonProperty>& Setting()
{
    // Held here so that Deinitialize can unsubscribe from the same property that Initialize
    // subscribed to.
    static std::shared_ptr<JsonProperty> setting;
    return setting;
}
}  // namespace

Event<const std::exception&>& Exceptions::WouldThrow()
{
    static Event<const std::exception&> wouldThrow;
    return wouldThrow;
}

void Exceptions::Initialize(PropertyTree* diagnostics)
{
    // Without this, a second start would leave the handler subscribed to the earlier property.
    Deinitialize();
    Setting() = diagnostics ? diagnostics->GetProperty("throwExceptions") : nullptr;
    if (Setting()) Setting()->ValueChanged().Subscribe(&ReadSetting);
    ReadSetting(Setting() ? Setting()->Value() : "true");
}

void Exceptions::Deinitialize()
{
    if (Setting()) Setting()->ValueChanged().Unsubscribe(&ReadSetting);
    Setting() = nullptr;
    throwExceptions_ = false;
}

// Case is ignored, so "TRUE" throws; other texts, such as "1", only log.
void Exceptions::ReadSetting(const std::string& text) { throwExceptions_ = ::strcasecmp(text.c_str(), "true") == 0; }

void Exceptions::Report(const std::exception& failure)
{
    WouldThrow().Raise(failure);
    Engine::Console::Error(fmt::format("Exception has not been thrown! {}", failure.what()));
}

}  // namespace Halvene
