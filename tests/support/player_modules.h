// Everything that a player owns and can do between matches, without screens.
#pragma once
#include "meta/characters/cards/characters_installer.h"
#include "meta/characters/rarity/rarity_installer.h"
#include "meta/characters/team/team_installer.h"
#include "meta/economy/inventory/inventory_installer.h"
#include "meta/economy/loot_boxes/loot_boxes_installer.h"
#include "meta/economy/rewards/rewards_installer.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/game/data/data_installer.h"
#include "meta/match/match_installer.h"
#include "meta/outfits/outfits_installer.h"
#include "meta/player/hero/club_installer.h"
#include "meta/player/hero/hero_installer.h"
#include "meta/player/profile/player_installer.h"
#include "meta/player/talents/talents_installer.h"
#include "meta/tournament/tournament_installer.h"
#include "tests/support/game_test.h"

inline void InstallPlayer(GameTest& test)
{
    using namespace Tarnwick::Pellaro;
    test.Install<BalancingInstaller>();
    test.Install<DataInstaller>();
    test.Install<Inventory::InventoryInstaller>();
    test.Install<Rarity::RarityInstaller>();
    test.Install<LootBoxes::LootBoxesInstaller>();
    test.Install<Outfits::OutfitsInstaller>();
    test.Install<Characters::CharactersInstaller>();
    test.Install<Rewards::RewardsInstaller>();
    test.Install<Player::PlayerInstaller>();
    test.Install<Match::MatchInstaller>();
    test.Install<Tournament::TournamentInstaller>();
    test.Install<Talents::TalentsInstaller>();
    test.Install<Hero::HeroInstaller>();
    test.Install<Club::ClubInstaller>();
    test.Install<Team::TeamInstaller>();
    // Comes after the last Install, so that the modules are started together with the others'
    // bindings already in place.
    test.Begin();
}
