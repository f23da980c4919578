/*
 * Copies whole player states, works out what differs between two of them and completes states that
 * lack records. A diff is built record by record through each record's own CreateDiff, and
 * unchanged records end up absent.
 */
#include "data/records/player_state/user_data_helper.h"

#include "data/records/player_state/changed_entries.h"
#include "engine/description/copy.h"

namespace Tarnwick::Pellaro::BackendLogic::UserDataHelper {

namespace {
template <BackendModel::IDiffCreator T> std::optional<T> Difference(const std::optional<T>& previous, const std::optional<T>& current)
{
    // A record that has disappeared looks the same as an unchanged one: both are absent from the
    // diff.
    if (!current) return std::nullopt;
    // If there was no earlier record, a default one stands in, so a new record with nothing but
    // defaults may yield no difference.
    return current->CreateDiff(previous ? *previous : T{});
}
}  // namespace

// The deep copy matters for CreateDiff: if both states shared one reward bundle, HaveSameRewards
// would compare it with itself and miss what was added.
UserData CreateCopy(const UserData& userData) { return Engine::DeepCopy(userData); }

UserData CreateDiff(const UserData& previous, const UserData& current)
{
    UserData diff;
    // Takes pointers to members and repeats the assignment for each, so one list of names serves
    // the diff and both states.
    auto compare = [&](auto... records) { ((diff.*records = Difference(previous.*records, current.*records)), ...); };
    compare(&UserData::PlayerUserData, &UserData::EnergyUserData, &UserData::InventoryUserData, &UserData::TalentsUserData,
            &UserData::CharacterItemsUserData, &UserData::MatchUserData, &UserData::ShopUserData, &UserData::VanityItemsUserData,
            &UserData::DailyQuestsUserData, &UserData::SeasonPassUserData, &UserData::AdsLadderUserData, &UserData::TournamentUserData);
    diff.LootBoxesUserData.reset();
    diff.LeagueUserData.reset();
    return diff;
}

void FillAbsentRecords(UserData& userData)
{
    Engine::ForEachField(userData, [](auto&, auto& record) {
        if (!record) record.emplace();
    });
    // Has to follow the loop, which guarantees that the player record exists. The list inside can
    // still be absent, as it is in a diff.
    auto& levels = userData.PlayerUserData->PendingLevelsToReward;
    if (!levels) levels.emplace();
}

}  // namespace Tarnwick::Pellaro::BackendLogic::UserDataHelper
