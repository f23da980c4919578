/*
 * Turns gains, purchases and the energy spent on cups into accruals and payments for analytics.
 * Most handlers pass on what their signal brings, but the energy for a cup has no signal of its
 * own here. It is inferred at each match result by comparing the number of played cups with the
 * number remembered from before.
 */
#include "publisher/events/economy_events.h"

namespace Tarnwick::Pellaro::Analytics {

using namespace BackendModel::Inventory::InventoryConstants;

// The count of cups and the energy cost are read here as a starting point, so the first match
// result already has something to be compared with.
EconomyEvents::EconomyEvents(PlayerReports& reports, const Rewards::RewardsFacade& rewards, const LootBoxes::LootBoxesFacade& lootBoxes,
                             const Player::PlayerFacade& player, const Energy::EnergyFacade& energy, const Match::MatchFacade& matches,
                             const Tournament::TournamentFacade& tournaments, const Shop::ShopFacade& shop)
    : reports_(reports),
      tournaments_(tournaments),
      playedCups_(tournaments.PlayedTournaments()),
      energyCost_(tournaments.GetTournamentToPlayBalancing().EnergyCost)
{
    rewards.OnRewardProvided().Subscribe({this, &EconomyEvents::TellReward});
    lootBoxes.OnLootBoxOpen().Subscribe({this, &EconomyEvents::TellLootBox});
    player.Level().Qty().Subscribe({this, &EconomyEvents::TellLevelUp});
    energy.OnEnergyRestored().Subscribe({this, &EconomyEvents::TellRestoredEnergy});
    matches.MatchResultResponse().Subscribe({this, &EconomyEvents::TellEnergyForCup});
    shop.OnRegularShopOfferBought().Subscribe({this, &EconomyEvents::TellRegularOffer});
    shop.OnDailyShopOfferBought().Subscribe({this, &EconomyEvents::TellDailyOffer});
    shop.OnAdvancedShopOfferBought().Subscribe({this, &EconomyEvents::TellAdvancedOffer});
}

// Energy is left out here and reported by TellRestoredEnergy when it is restored; experience shows
// up through TellLevelUp instead.
void EconomyEvents::TellReward(const Rewards::ProvidedRewardData& reward)
{
    constexpr std::string_view untold[] = {PlayerExpId, EnergyId, LeaguePointsId, ArenaWinTokenId};
    if (std::ranges::find(untold, reward.ItemId) == std::end(untold))
        reports_.TellAccrual(reward.ItemId, reward.Amount, reward.Source, reward.AccrualType);
}

void EconomyEvents::TellLootBox(const std::string& type)
{
    reports_.Tell("lootbox_opened", {{"chest_type", type}, {"chest_opened_id", reports_.Count(&AnalyticsModel::ChestsOpenedCount)}});
}

void EconomyEvents::TellRestoredEnergy(const int& amount, const std::string& source)
{
    reports_.TellAccrual(EnergyId, amount, source, AccrualType::Bought);
}

// The rules deduct the energy with the result of a cup's last match.
void EconomyEvents::TellEnergyForCup()
{
    int playedCups = tournaments_.PlayedTournaments();
    // The cost is renewed at every match result, but the payment uses the one remembered before
    // it, as the balancing may by now be that of the next cup. With 4 cups remembered, a result
    // that leaves the count at 4 reports nothing; one that makes it 5 reports the old cost and
    // remembers 5.
    int cost = std::exchange(energyCost_, tournaments_.GetTournamentToPlayBalancing().EnergyCost);
    if (std::exchange(playedCups_, playedCups) != playedCups) reports_.TellPayment("energy", "play_match", 1, {{EnergyId, cost}});
}

// Offers that are free or cost a video are not reported as payments.
void EconomyEvents::TellOffer(const Shop::IShopOfferFacade& offer, const Shop::ShopCost& cost)
{
    auto price = cost.GetPrice();
    if (price.IsValid())
        reports_.TellPayment(offer.Id(), Engine::TextOf(offer.RewardType()), offer.SumAmount(), {{price.ItemId, price.Amount}});
}

}  // namespace Tarnwick::Pellaro::Analytics
