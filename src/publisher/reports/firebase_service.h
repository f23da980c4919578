#pragma once
#include "publisher/consent/analytics_consent.h"
#include "publisher/reports/reports.h"

namespace Halvene::Firebase {

// The hosted analytics that the publisher uses for all its games.
class FirebaseService final : public CoreService {
public:
    using RequiredServices = ServiceTypes<Reports::IReports>;
    using InitializeAfterServices = ServiceTypes<Privacy::IConsentService>;

    void LogEvent(const std::string& name, const Reports::Parameters& parameters = {});
    void LogEventOnce(const std::string& name);  // once per installation
    void SetConsent(bool isGranted);             // called automatically when the player answers
    void SetUserId(const std::string& id);
    void SetUserPropertyString(const std::string& name, const std::string& value);

    std::string AppInstanceId;  // identifies this installation

protected:
    void OnInitialize() override;
    void OnDeinitialize() override { consent_.Leave(); }

private:
    Privacy::AnalyticsConsent consent_;
};

// The hosted crash reports, and what to include in them.
class FirebaseCrashlyticsService final : public CoreService {
public:
    using RequiredServices = ServiceTypes<Reports::IReports>;
    using InitializeAfterServices = ServiceTypes<Privacy::IConsentService>;

    void SetCustomKey(const std::string& key, const Reports::Value& value);
    void LogMessage(const std::string& text);
    void SetUserId(const std::string& id);
    void LogException(const std::string& exception);
    void SetCrashlyticsCollectionEnabled(bool isEnabled);  // called automatically when the player answers

protected:
    void OnInitialize() override;
    void OnDeinitialize() override { consent_.Leave(); }

private:
    Privacy::AnalyticsConsent consent_;
};

}  // namespace Halvene::Firebase
