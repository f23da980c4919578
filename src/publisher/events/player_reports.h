#pragma once
#include "meta/economy/inventory/inventory_facade.h"
#include "publisher/analytics/analytics_facade.h"

namespace Tarnwick::Pellaro::Analytics {

// Reports to analytics what the player does. Gains, and payments in several currencies, come with the balance after them.
class PlayerReports {
public:
    PlayerReports(AnalyticsFacade& analytics, const Inventory::InventoryFacade& inventory) : analytics_(analytics), inventory_(inventory) {}

    void Tell(const char* event, const Parameters& parameters) { Service().LogCustomEvent(event, parameters); }
    void TellScreen(const std::string& section, int playerLevel) { Service().LogViewScreen(section, playerLevel); }
    void TellTutorialStep(int index) { Service().LogTutorialEvent(index); }

    void TellPayment(const std::string& purchaseId, const std::string& purchaseType, int amount, const Amounts& prices)
    {
        Service().LogVirtualCurrencyPayment(purchaseId, purchaseType, amount, prices, Balance());
    }
    void TellAccrual(const std::string& itemId, int amount, const std::string& source, AccrualType type)
    {
        Service().LogCurrencyAccrual(itemId, amount, source, type, Balance());
    }
    void TellLevelUp(int level) { Service().LogLevelupEvent(level, Balance()); }

    int Count(std::int32_t AnalyticsModel::* counter) { return analytics_.Data().Count(counter); }  // adds one; counts over all runs
    int AmountOf(std::string_view itemId) const;                                                    // 0 if there is no such item

private:
    AnalyticsService& Service() { return analytics_.Service(); }
    Amounts Balance() const;

    AnalyticsFacade& analytics_;
    const Inventory::InventoryFacade& inventory_;
};

}  // namespace Tarnwick::Pellaro::Analytics
