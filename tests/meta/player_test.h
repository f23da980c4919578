// A player who wins things by the rules, with everything that tells him of it.
#pragma once
#include "meta/characters/cards/characters_installer.h"
#include "meta/characters/rarity/rarity_installer.h"
#include "meta/characters/team/team_installer.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "meta/economy/loot_boxes/loot_boxes_installer.h"
#include "meta/economy/rewards/rewards_installer.h"
#include "meta/game/data/data_installer.h"
#include "meta/match/match_installer.h"
#include "meta/outfits/outfits_installer.h"
#include "meta/player/hero/club_installer.h"
#include "meta/player/hero/hero_installer.h"
#include "meta/player/profile/player_installer.h"
#include "meta/player/talents/talents_installer.h"
#include "meta/tournament/tournament_installer.h"
#include "meta/words.h"
#include "tests/meta/collection_test.h"

struct PlayerTest : CollectionTest {
    PlayerTest() { Start(); }

    void Start()  // also for the next run
    {
        using namespace Tarnwick::Pellaro;
        AddMetaWords();
        Install<BalancingInstaller>();
        Install<DataInstaller>();
        Install<Inventory::InventoryInstaller>();
        Install<Rarity::RarityInstaller>();
        Install<LootBoxes::LootBoxesInstaller>();
        Install<Outfits::OutfitsInstaller>();
        Install<Characters::CharactersInstaller>();
        Install<Rewards::RewardsInstaller>();
        Install<Player::PlayerInstaller>();
        Install<Match::MatchInstaller>();
        Install<Tournament::TournamentInstaller>();
        Install<Talents::TalentsInstaller>();
        Install<Hero::HeroInstaller>();
        Install<Club::ClubInstaller>();
        Install<Team::TeamInstaller>();
        Begin();
    }

    // What he has, and what the counters show of it
    using Amounts = std::map<std::string, int>;
    Amounts Has()
    {
        return Read([](const Tarnwick::IQuantity& quantity) { return quantity.QtyValue(); });
    }
    Amounts Sees()
    {
        return Read([](const Tarnwick::IQuantity& quantity) { return quantity.VisualQty().Value(); });
    }

private:
    Amounts Read(int (*amountOf)(const Tarnwick::IQuantity&))
    {
        auto& inventory = Get<Tarnwick::Pellaro::Inventory::InventoryFacade>();
        Amounts amounts;
        for (auto& [id, item] : inventory.AllItems()) amounts[id] = amountOf(inventory.TryGetInventoryItem(id)->Quantity());
        return amounts;
    }
};
