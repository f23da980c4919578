#pragma once
#include "meta/economy/rewards/provided_reward.h"
#include "publisher/reports/reports.h"

namespace Tarnwick::Pellaro::Analytics {

using Halvene::Reports::Amounts;
using Halvene::Reports::Parameters;
using Rewards::AccrualType;

// Converts what happens in the game into events for analytics. Nothing is reported unless the player allows it.
class AnalyticsService {
public:
    static constexpr int tutorialStart = -1, tutorialEnd = -2, tutorialLastIndex = 38;

    void LogCustomEvent(const std::string& name, const Parameters& parameters);
    void LogViewScreen(const std::string& section, int playerLevel);

    // Amounts are by item identifier. The balance is what the player has afterwards.
    void LogVirtualCurrencyPayment(const std::string& purchaseId, const std::string& purchaseType, int amount, const Amounts& prices,
                                   const Amounts& balance);
    void LogCurrencyAccrual(const std::string& currency, std::int64_t amount, const std::string& source, AccrualType type,
                            const Amounts& balance);
    void LogLevelupEvent(int level, const Amounts& balance);

    void LogTutorialEvent(int index);
    void LogTutorialStart() { LogTutorialStep(tutorialStart); }
    void LogTutorialEnd() { LogTutorialStep(tutorialEnd); }

private:
    void LogTutorialStep(int step) { LogCustomEvent("tutorial_step", {{"step", step}}); }
    void LogBalance(const Amounts& balance) { LogCustomEvent("current_balance", {{"balance", balance}}); }
};

}  // namespace Tarnwick::Pellaro::Analytics
