/*
 * Turns game happenings into named events with parameters and sends them to the reports. The
 * specific methods build their parameters and end in LogCustomEvent, the one place where consent
 * is checked, so new events should go through it too.
 */
#include "publisher/analytics/analytics_service.h"

#include "framework/core/core.h"
#include "framework/neighbours/consent.h"

namespace Tarnwick::Pellaro::Analytics {

void AnalyticsService::LogCustomEvent(const std::string& name, const Parameters& parameters)
{
    using namespace Halvene::Privacy;
    auto* consent = Halvene::Core::GetService<IConsentService>();
    // With a consent service only Granted passes, so an unanswered Unknown drops the event just as
    // Denied does. Without such a service the event is sent.
    if (consent && consent->GetConsentStatus(ConsentType::Analytics) != ConsentStatus::Granted) return;
    Halvene::Reports::LogEvent("Analytics", name, parameters);
}

void AnalyticsService::LogViewScreen(const std::string& section, int playerLevel)
{
    LogCustomEvent("view_screen", {{"player_level", playerLevel}, {"section", section}});
}

void AnalyticsService::LogVirtualCurrencyPayment(const std::string& purchaseId, const std::string& purchaseType, int amount,
                                                 const Amounts& prices, const Amounts& balance)
{
    Parameters payment{{"purchase_id", purchaseId}, {"purchase_type", purchaseType}, {"amount", amount}};
    // A single price is flattened: gold 100 becomes price=100 and currency=gold. No price or
    // several prices go out as one map named prices.
    if (prices.size() == 1) {
        payment.insert(payment.end(), {{"price", prices.begin()->second}, {"currency", prices.begin()->first}});
        return LogCustomEvent("payment", payment);
    }
    payment.emplace_back("prices", prices);
    LogCustomEvent("payment", payment);
    LogBalance(balance);
}

void AnalyticsService::LogCurrencyAccrual(const std::string& currency, std::int64_t amount, const std::string& source, AccrualType type,
                                          const Amounts& balance)
{
    // Zero and negative amounts send nothing, not even the balance.
    if (amount <= 0) return;
    std::string kind = type == AccrualType::Earned ? "earned" : "bought";
    LogCustomEvent("accrual", {{"currency", currency}, {"amount", amount}, {"source", source}, {"type", kind}});
    LogBalance(balance);
}

void AnalyticsService::LogLevelupEvent(int level, const Amounts& balance)
{
    LogCustomEvent("level_up", {{"level", level}, {"balance", balance}});
}

void AnalyticsService::LogTutorialEvent(int index)
{
    LogTutorialStep(index);
    // Index 38 sends two events: step 38, then the end marker -2.
    if (index == tutorialLastIndex) LogTutorialEnd();
}

}  // namespace Tarnwick::Pellaro::Analytics
