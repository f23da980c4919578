// The rules of the game: the only code that changes the player's state. Each feature is a service, which the others reach through this
// object; its backend functions are called by name. See docs/building-blocks.md, "A rule".
#pragma once
#include "backend_rules/ads_ladder/ads_ladder_service.h"
#include "backend_rules/application/application_service.h"
#include "backend_rules/application/start_hooks.h"
#include "backend_rules/calls/rule_functions.h"
#include "backend_rules/characters/character_items_service.h"
#include "backend_rules/daily_quests/daily_quests_service.h"
#include "backend_rules/double_rewards/double_rewards_service.h"
#include "backend_rules/energy/energy_service.h"
#include "backend_rules/inventory/inventory_service.h"
#include "backend_rules/leagues/leagues_service.h"
#include "backend_rules/loot_boxes/loot_box_service.h"
#include "backend_rules/match/match_ai_service.h"
#include "backend_rules/match/match_service.h"
#include "backend_rules/player/player_service.h"
#include "backend_rules/player_state/player_state.h"
#include "backend_rules/rewards/rewards_service.h"
#include "backend_rules/season_pass/season_pass_service.h"
#include "backend_rules/shop/shop_service.h"
#include "backend_rules/tables/rule_tables.h"
#include "backend_rules/talents/talents_service.h"
#include "backend_rules/tournament/tournament_service.h"
#include "backend_rules/vanity_items/vanity_items_service.h"

namespace Tarnwick::Pellaro::BackendLogic {

// Owns the services and what they share: the player's state, the tables, the functions by name and
// the start hooks. Members are built in the order of their declaration, and that order matters,
// because service constructors already use this object while it is still being built.
class BackendRules {
public:
    // The league documents are kept as a reference, so a caller that passes its own must keep them
    // alive as long as this object.
    BackendRules(IPlayerStore& players, std::function<Engine::Ticks()> utcNow,
                 League::ILeagueDocuments& sharedLeagues = League::NoLeagueDocuments())
        : state(players),
          leagueDocuments(sharedLeagues),
          utcNow_(std::move(utcNow))
    {
    }
    // A copy would hold services whose references, and functions whose service pointers, still
    // lead to the original object.
    BackendRules(const BackendRules&) = delete;
    BackendRules& operator=(const BackendRules&) = delete;

    // The time comes from the function given to the constructor, so whoever builds the rules
    // controls the clock.
    Engine::Ticks Now() const { return utcNow_(); }

    const PlayerState state;
    League::ILeagueDocuments& leagueDocuments;
    const RuleTables tables;
    // Must stay above the services, as with the hooks: their constructors add entries to both,
    // which have to exist by then.
    RuleFunctions functions;
    Application::StartHooks hooks;

    // From here on, a constructor may keep the reference to this object and register itself, but
    // must not call a service declared further down, which is not built yet.
    Application::ApplicationService application{*this};
    Inventory::InventoryService inventory{*this};
    Rewards::RewardsService rewards{*this};
    Player::PlayerService player{*this};
    LootBoxes::LootBoxService lootBoxes{*this};
    VanityItems::VanityItemsService vanityItems{*this};
    Characters::CharacterItemsService characters{*this};
    Talents::TalentsService talents{*this};
    Match::MatchAiService matchAi{*this};
    Match::MatchService match{*this};
    League::LeaguesService leagues{*this};
    Tournament::TournamentService tournament{*this};
    DailyQuests::DailyQuestsService dailyQuests{*this};
    Energy::EnergyService energy{*this};
    DoubleRewards::DoubleRewardsService doubleRewards{*this};
    Shop::ShopService shop{*this};
    SeasonPass::SeasonPassService seasonPass{*this};
    AdsLadder::AdsLadderService adsLadder{*this};

private:
    // Being the last member, it is set after all services are built, so no service constructor may
    // call Now().
    std::function<Engine::Ticks()> utcNow_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic
