#pragma once
#include "meta/economy/rewards/provided_reward.h"
#include "publisher/reports/reports.h"

namespace Tarnwick::Pellaro::Analytics {

using Halvene::Reports::Amounts;
using Halvene::Reports::Parameters;
using Rewards::AccrualType;

// Turns what happens in the game into what analytics understand. They hear nothing of players who do not allow it.
class AnalyticsService {
public:
    static constexpr int tutorialStart = -1, tutorialEnd = -2, tutorialLastIndex = 38;

    void LogCustomEvent(const std::string& name, const Parameters& parameters);
    void LogViewScreen(const std::string& section, int playerLevel);

    // Amounts by the items' identifiers. The balance is what the player has after it.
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
