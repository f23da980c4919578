/*
 * Carries the base class's storage calls over to the current preferences; changes are made there
 * at once and PersistAll flushes them.
 */
#include "data/stores/preferences_data_provider.h"

#include "engine/files/preferences.h"
#include "framework/log/log.h"

namespace Halvene::Data {

using Engine::Preferences;

// A missing entry reads as an empty text, so it looks the same as one stored empty.
std::string PreferencesDataProvider::GetString(const std::string& storedKey) { return Preferences::Current().Get(storedKey).value_or(""); }
void PreferencesDataProvider::SetString(const std::string& storedKey, std::string value)
{
    Preferences::Current().Set(storedKey, std::move(value));
}
void PreferencesDataProvider::DeleteKey(const std::string& storedKey) { Preferences::Current().Remove(storedKey); }

Engine::Task<bool> PreferencesDataProvider::PersistAll(bool immediately)
{
    try {
        if (immediately) Preferences::Current().Flush();
        else co_await Preferences::Current().FlushOnWorker();
        co_return true;
    } catch (const std::exception& error) {
        // A failed flush is logged and becomes false, so the caller has to check the result.
        Log::ErrorFormat("The data cannot be saved: {0}", error.what());
        co_return false;
    }
}

}  // namespace Halvene::Data
