/*
 * Declares the listener for rewards, loot boxes, levels, energy and shop offers. The three kinds
 * of offers differ only in how their cost is found, and all end in TellOffer.
 */
#pragma once
#include "meta/economy/energy/energy_facade.h"
#include "meta/match/match_facade.h"
#include "meta/shop/shop_facade.h"
#include "publisher/events/player_reports.h"

namespace Tarnwick::Pellaro::Analytics {

// Reports what the player gets and pays.
class EconomyEvents final : public Engine::TaskOwner {
public:
    EconomyEvents(PlayerReports& reports, const Rewards::RewardsFacade& rewards, const LootBoxes::LootBoxesFacade& lootBoxes,
                  const Player::PlayerFacade& player, const Energy::EnergyFacade& energy, const Match::MatchFacade& matches,
                  const Tournament::TournamentFacade& tournaments, const Shop::ShopFacade& shop);

private:
    void TellReward(const Rewards::ProvidedRewardData& reward);
    void TellLootBox(const std::string& type);
    // Analytics get the level one higher than the property holds it, so a value of 4 is reported
    // as 5.
    void TellLevelUp(const int& level) { reports_.TellLevelUp(level + 1); }
    void TellRestoredEnergy(const int& amount, const std::string& source);
    void TellEnergyForCup();
    void TellRegularOffer(const Shop::ShopOfferFacade& offer) { TellOffer(offer, offer.DefaultCost()); }
    void TellDailyOffer(const Shop::ShopDailyOfferFacade& offer) { TellOffer(offer, offer.DefaultCost()); }
    void TellAdvancedOffer(const Shop::ShopAdvancedOfferFacade& offer, const Shop::ShopCostType& paid)
    {
        // The cost is looked up by the way the player paid, as the default could be another one.
        // The offer must have a cost of that type, since the result is dereferenced unchecked.
        TellOffer(offer, *offer.CostOf(paid));
    }
    void TellOffer(const Shop::IShopOfferFacade& offer, const Shop::ShopCost& cost);

    PlayerReports& reports_;
    const Tournament::TournamentFacade& tournaments_;
    // As of the last match result; a different count at the next one means that a cup has ended.
    int playedCups_;
    int energyCost_;  // of the next cup
};

}  // namespace Tarnwick::Pellaro::Analytics
