// The whole state of one player, a record for each feature. A diff has the same shape: what has not changed is absent.
#pragma once
#include "data/records/ads_ladder/ads_ladder_user_data.h"
#include "data/records/characters/character_items_user_data.h"
#include "data/records/daily_quests/daily_quests_user_data.h"
#include "data/records/energy/energy_user_data.h"
#include "data/records/inventory/inventory_user_data.h"
#include "data/records/league/league_user_data.h"
#include "data/records/loot_boxes/loot_boxes_user_data.h"
#include "data/records/match/match_user_data.h"
#include "data/records/player/player_user_data.h"
#include "data/records/rewards/rewards_user_data.h"
#include "data/records/season_pass/season_pass_user_data.h"
#include "data/records/shop/shop_user_data.h"
#include "data/records/talents/talents_user_data.h"
#include "data/records/tournament/tournament_user_data.h"
#include "data/records/vanity_items/vanity_items_user_data.h"
#include "engine/description/type.h"

namespace Tarnwick::BackendModel::UserData {

// To add a record, declare it here, name it in FIELDS and add it to the comparison in
// UserDataHelper::CreateDiff. If the last step is forgotten, every diff carries a default record
// for it, because each optional starts out present.
struct UserData {
    // The special members are only declared here and are defaulted in the source file, so that
    // including this header does not generate them again in each place.
    UserData();
    // Copies shared pointers as pointers, so the reward bundle in MatchUserData stays common to
    // both states. Use UserDataHelper::CreateCopy for a state that must not follow later changes.
    UserData(const UserData&);
    // Being noexcept lets a std::vector move states when it grows; otherwise it would copy them.
    UserData(UserData&&) noexcept;
    UserData& operator=(const UserData&);
    UserData& operator=(UserData&&) noexcept;
    ~UserData();

    // The types are qualified by their namespaces because each member has the same name as its
    // type.
    std::optional<Player::PlayerUserData> PlayerUserData{std::in_place};
    std::optional<Energy::EnergyUserData> EnergyUserData{std::in_place};
    std::optional<Inventory::InventoryUserData> InventoryUserData{std::in_place};
    std::optional<Talents::TalentsUserData> TalentsUserData{std::in_place};
    std::optional<Characters::CharacterItemsUserData> CharacterItemsUserData{std::in_place};
    // As this starts out present like the others, CreateDiff has to reset it, along with the
    // league record.
    std::optional<LootBoxes::LootBoxesUserData> LootBoxesUserData{std::in_place};  // never in a diff
    std::optional<League::LeagueUserData> LeagueUserData{std::in_place};           // never in a diff
    std::optional<Match::MatchUserData> MatchUserData{std::in_place};
    std::optional<Shop::ShopUserData> ShopUserData{std::in_place};
    std::optional<VanityItems::VanityItemsUserData> VanityItemsUserData{std::in_place};
    std::optional<DailyQuests::DailyQuestsUserData> DailyQuestsUserData{std::in_place};
    std::optional<SeasonPass::SeasonPassUserData> SeasonPassUserData{std::in_place};
    // CreateDiff neither compares nor resets this one, so a diff keeps the default that was built
    // here.
    std::optional<Rewards::RewardsUserData> RewardsUserData{std::in_place};  // always in a diff, empty
    std::optional<Backend::Shared::AdsLadder::AdsLadderUserData> AdsLadderUserData{std::in_place};
    std::optional<Tournament::TournamentUserData> TournamentUserData{std::in_place};

    FIELDS(UserData, PlayerUserData, EnergyUserData, InventoryUserData, TalentsUserData, CharacterItemsUserData, LootBoxesUserData,
           LeagueUserData, MatchUserData, ShopUserData, VanityItemsUserData, DailyQuestsUserData, SeasonPassUserData, RewardsUserData,
           AdsLadderUserData, TournamentUserData)
};

}  // namespace Tarnwick::BackendModel::UserData

// The counterpart of DESCRIBED_HERE in the source file. It stands outside the namespace and
// therefore names the type in full.
DESCRIBED_ELSEWHERE(Tarnwick::BackendModel::UserData::UserData)
