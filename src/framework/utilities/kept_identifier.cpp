/*
 * Returns the identifier stored under a key, or makes a GUID and stores it if there is none or an
 * empty one.
 */
#include "framework/utilities/kept_identifier.h"

#include "engine/files/preferences.h"
#include "engine/values/guid.h"
#include "framework/log/log.h"

namespace Halvene::Utility {

std::string KeptIdentifier(std::string_view key)
{
    auto& preferences = Engine::Preferences::Current();
    if (auto kept = preferences.Get(key); kept && !kept->empty()) return *kept;
    auto made = Engine::Guid::New().ToText();
    preferences.Set(key, made);
    // A failed flush is only logged; the caller still gets the new identifier.
    try {
        preferences.Flush();
    } catch (const std::exception& error) {
        Log::ErrorFormat("The next start will not know this device: {0}", error.what());
    }
    return made;
}

}  // namespace Halvene::Utility
