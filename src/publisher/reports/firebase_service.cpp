/*
 * Forwards analytics and crash reports to the common report functions, each under its own
 * destination name. Events go through Reports::LogEvent, and lasting properties such as the user
 * or the consent through Reports::Set. Both services follow the player's consent from their
 * initialization until they leave it at deinitialization.
 */
#include "publisher/reports/firebase_service.h"

#include "engine/files/preferences.h"
#include "framework/utilities/kept_identifier.h"

namespace Halvene::Firebase {

namespace {
constexpr auto analytics = "Firebase", crashes = "Crashlytics";
}

void FirebaseService::OnInitialize()
{
    // Set before the consent is followed, so the identifier is there when SetConsent is first
    // called.
    AppInstanceId = Utility::KeptIdentifier("appInstanceIdentifier");
    consent_.Follow({this, &FirebaseService::SetConsent});
}

void FirebaseService::LogEvent(const std::string& name, const Reports::Parameters& parameters)
{
    Reports::LogEvent(analytics, name, parameters);
}

void FirebaseService::LogEventOnce(const std::string& name)
{
    auto& preferences = Engine::Preferences::Current();
    // The name "install" gives the key "event_install_tracked". Renaming an event therefore makes
    // it count as not yet sent.
    auto key = "event_" + name + "_tracked";
    if (preferences.GetNumber(key).value_or(0) != 0) return;
    // The mark is set before the event is logged, and writing it to disk is not awaited, so the
    // caller is not held up.
    preferences.SetNumber(key, 1);
    preferences.FlushOnWorker().Forget();
    LogEvent(name);
}

void FirebaseService::SetConsent(bool isGranted) { Reports::Set(analytics, "consent", isGranted); }
void FirebaseService::SetUserId(const std::string& id) { Reports::Set(analytics, "userId", id); }
void FirebaseService::SetUserPropertyString(const std::string& name, const std::string& value) { Reports::Set(analytics, name, value); }

// The player's answer directly switches the collection of crash reports on or off.
void FirebaseCrashlyticsService::OnInitialize() { consent_.Follow({this, &FirebaseCrashlyticsService::SetCrashlyticsCollectionEnabled}); }

void FirebaseCrashlyticsService::SetCustomKey(const std::string& key, const Reports::Value& value) { Reports::Set(crashes, key, value); }
void FirebaseCrashlyticsService::LogMessage(const std::string& text) { Reports::LogEvent(crashes, "message", {{"text", text}}); }
void FirebaseCrashlyticsService::SetUserId(const std::string& id) { Reports::Set(crashes, "userId", id); }
void FirebaseCrashlyticsService::LogException(const std::string& exception)
{
    Reports::LogEvent(crashes, "exception", {{"text", exception}});
}
void FirebaseCrashlyticsService::SetCrashlyticsCollectionEnabled(bool isEnabled) { Reports::Set(crashes, "collectionEnabled", isEnabled); }

}  // namespace Halvene::Firebase
