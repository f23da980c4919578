#pragma once
#include "publisher/consent/analytics_consent.h"
#include "publisher/reports/reports.h"

namespace Halvene::Firebase {

// The hosted analytics, for what the publisher wants to know of all its games.
class FirebaseService final : public CoreService {
public:
    using RequiredServices = ServiceTypes<Reports::IReports>;
    using InitializeAfterServices = ServiceTypes<Privacy::IConsentService>;

    void LogEvent(const std::string& name, const Reports::Parameters& parameters = {});
    void LogEventOnce(const std::string& name);  // for as long as the game is on this device
    void SetConsent(bool isGranted);             // follows the player's answer by itself
    void SetUserId(const std::string& id);
    void SetUserPropertyString(const std::string& name, const std::string& value);

    std::string AppInstanceId;  // of the game on this device

protected:
    void OnInitialize() override;
    void OnDeinitialize() override { consent_.Leave(); }

private:
    Privacy::AnalyticsConsent consent_;
};

// The hosted reports of crashes, and what should stand in them.
class FirebaseCrashlyticsService final : public CoreService {
public:
    using RequiredServices = ServiceTypes<Reports::IReports>;
    using InitializeAfterServices = ServiceTypes<Privacy::IConsentService>;

    void SetCustomKey(const std::string& key, const Reports::Value& value);
    void LogMessage(const std::string& text);
    void SetUserId(const std::string& id);
    void LogException(const std::string& exception);
    void SetCrashlyticsCollectionEnabled(bool isEnabled);  // follows the player's answer by itself

protected:
    void OnInitialize() override;
    void OnDeinitialize() override { consent_.Leave(); }

private:
    Privacy::AnalyticsConsent consent_;
};

}  // namespace Halvene::Firebase
