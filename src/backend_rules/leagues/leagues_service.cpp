/*
 * Runs the life cycle of a player's league: entering one, collecting points, finishing with
 * rewards and moving on to the next. A league is either faked, stored whole in the player's own
 * data, or shared, read from and written to documents through SharedLeagues. Both kinds pass
 * through ProcessLeague, which decides whether the league is over and, if so, starts the next one
 * at once. Login repairs the stored data first, and the refresh function and match results then
 * drive the cycle.
 */
#include "backend_rules/leagues/leagues_service.h"

#include "backend_rules/backend_rules.h"
#include "backend_rules/leagues/league_creation.h"
#include "backend_rules/leagues/league_standing.h"

#include <algorithm>
#include <limits>
#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::League {

using BackendModel::MatchResult;
using BackendModel::League::LeagueInstanceUserData;
using BackendModel::League::LeagueResultData;
using BackendModel::League::LeagueStatusData;
using BackendModel::League::RefreshLeagueStatusResponse;
namespace Constants = BackendModel::League::LeagueConstants;

namespace {
// Players whose CurrentLeagueIndex has this value go into shared leagues, all others into faked
// ones. GetLeagueIdAt clamps it to the last league of the table.
constexpr int sharedLeagueIndex = std::numeric_limits<int>::max();
constexpr char fakedLeagueInstance[] = "faked_league";

// An empty instance id counts as no league, just like an absent one.
bool HasLeague(const UserDataResource& userData) { return !userData->LeagueUserData->CurrentLeagueInstanceId.value_or("").empty(); }

LeagueInstanceUserData* FindUser(LeagueData& league, const UserDataResource& userData)
{
    auto& users = league.UsersInLeague;
    // A player who links another account gets another id; they are still the only one in their own league.
    if (userData->LeagueUserData->IsInFakedLeague && users.size() == 1) users.front().UserId = userData.Id;
    // The result points into the league's own vector, so it is valid only until users are added or
    // the league is replaced.
    auto found = std::ranges::find(users, userData.Id, &LeagueInstanceUserData::UserId);
    return found == users.end() ? nullptr : &*found;
}

BackendResponse<> UserIsMissing() { return BackendResponse<>::Fail("User is not present in the league data", 1); }

BackendResponse<> HandleMatchResultInLeague(LeagueData& league, const UserDataResource& userData, MatchResult result)
{
    auto* user = FindUser(league, userData);
    if (!user) return UserIsMissing();
    user->Points += LeaguesService::GetPointsForResult(result);
    // The league holds its own copy of nick and icon, which is brought up to date with each
    // result.
    user->Nick = userData->PlayerUserData->Nick;
    user->AvatarIndex = userData->PlayerUserData->IconIndex;
    return BackendResponse<>::Ok();
}

std::vector<BackendModel::Rewards::RewardData> GetRewardsForPlace(const LeagueBalancingData& balancing, int place)
{
    int placesInTiers = 0;
    // Tiers are counted up from first place. Ranges of 1, 2 and 5 give place 0 the first tier,
    // places 1 and 2 the second and 3 to 7 the third; place 8 gets nothing.
    for (auto& tier : balancing.TimeFinishRewards)
        if (place < (placesInTiers += tier.PlayersRange)) return tier.Rewards;
    return {};
}
}  // namespace

// The registrations keep `this`, so the service has to stay at its address for as long as the
// hooks and functions can be called.
LeaguesService::LeaguesService(BackendRules& rules) : rules_(rules), sharedLeagues_(rules)
{
    rules.hooks.Add(Application::OnLogin::Leagues, {this, &LeaguesService::OnUserLogged});
    rules.functions.Add(Constants::RefreshLeagueStatusMethodName, this, &LeaguesService::RefreshLeagueStatus);
    rules.functions.AddDebug(Constants::Debug_SetLeaguPointsMethodName, this, &LeaguesService::Debug_SetLeaguePoints);
}

int LeaguesService::GetPointsForResult(MatchResult result)
{
    switch (result) {
    case MatchResult::Win:
        return 3;
    case MatchResult::Draw:
        return 1;
    case MatchResult::Lose:
    case MatchResult::Walkover:
        return 0;
    case MatchResult::None:
        break;
    }
    // MatchResult::None is not a result that can be credited, so it throws instead of counting as
    // a defeat.
    throw std::out_of_range("result");
}

void LeaguesService::OnUserLogged(UserDataResource& userData)
{
    // This has to come first, because creating a league needs a CurrentLeagueId that the tables
    // contain.
    KeepToTables(rules_.tables, *userData->LeagueUserData);
    TryHaveUserInLeauge(userData);
}

bool LeaguesService::AreLeaguesUnlocked(const UserDataResource& userData) const
{
    return rules_.tournament.GetCurrentTournamentIndex(userData) > 1;
}

bool LeaguesService::TryHaveUserInLeauge(UserDataResource& userData)
{
    if (HasLeague(userData)) return true;
    if (!AreLeaguesUnlocked(userData)) return false;
    DefineLeagueForUser(userData);
    return true;
}

// Puts the player into a new league of the kind that their index calls for and returns its status
// with 0 points. On an error from the shared leagues, the player keeps the previous instance id.
BackendResponse<LeagueStatusData> LeaguesService::DefineLeagueForUser(UserDataResource& userData)
{
    auto& player = *userData->LeagueUserData;
    player.IsInFakedLeague = player.CurrentLeagueIndex != sharedLeagueIndex;
    player.FakedLeagueData.reset();
    BackendResponse<LeagueData> league;
    if (player.IsInFakedLeague) {
        league.Data = player.FakedLeagueData = CreateLeague(rules_.tables, userData, rules_.Now());
        player.CurrentLeagueInstanceId = fakedLeagueInstance;
    } else {
        // CurrentLeagueInstanceId still names the previous league here, which the search needs in
        // order not to pick that one again.
        league = sharedLeagues_.DefineRealLeagueForUser(userData);
        if (league.IsError) return league;
    }
    return {BackendResponse<>::Ok(), GetStatus(*league.Data, userData.Id, 0)};
}

LeagueStatusData LeaguesService::GetStatus(const LeagueData& league, const std::string& userId, int points) const
{
    auto entries = GetEntriesFromLeague(rules_.tables, league, rules_.Now());
    auto place = CalculateUserPlaceInLeague(entries, userId);
    // The place and the time left are worked out from the same league data, so the caller only has
    // to supply the points.
    auto ticksLeft = GetLeagueLeftTicks(GetLeagueBalancing(rules_.tables, league.LeagueId), league.StartTimeStamp, rules_.Now());
    return {points, place, league.LeagueId, ticksLeft, std::move(entries)};
}

BackendResponse<RefreshLeagueStatusResponse> LeaguesService::ProcessUserInLeague(UserDataResource& userData)
{
    // Locked leagues are no error: the client gets an empty status.
    if (!TryHaveUserInLeauge(userData)) return {BackendResponse<>::Ok(), Status{LeagueStatusData(), std::nullopt}};
    auto& player = *userData->LeagueUserData;
    // TryHaveUserInLeauge also returns true if defining a league failed. This second attempt then
    // either succeeds or hands the error to the caller.
    if (!HasLeague(userData)) return StartNextLeague(userData, std::nullopt);
    if (player.IsInFakedLeague) return ProcessLeague(userData, player.FakedLeagueData.value());
    auto shared = sharedLeagues_.ReadLeagueData(*player.CurrentLeagueInstanceId);
    if (shared.IsError) return shared;
    // This is a local copy of the shared document, and changes that ProcessLeague makes to it are
    // not written back.
    return ProcessLeague(userData, shared.Data->Data);
}

// For a faked league, `league` refers into the player's own data, which StartNextLeague replaces.
// Neither `league` nor `user` may be used after that call.
BackendResponse<RefreshLeagueStatusResponse> LeaguesService::ProcessLeague(UserDataResource& userData, LeagueData& league)
{
    league.StartTimeStamp = std::min(league.StartTimeStamp, rules_.Now());  // the device's clock may have been ahead
    auto* user = FindUser(league, userData);
    if (!user) return UserIsMissing();
    if (auto result = TryFinishLeagueForUser(userData, league, user->Points)) {
        // The promotion has to precede the start of the next league, which is created from
        // CurrentLeagueId. Without a promotion the player gets a new instance of the same league.
        if (result->PromotionToNextLeague) IncrementLeagueForUser(userData);
        return StartNextLeague(userData, std::move(result));
    }
    return {BackendResponse<>::Ok(), Status{GetStatus(league, userData.Id, user->Points), std::nullopt}};
}

BackendResponse<RefreshLeagueStatusResponse> LeaguesService::StartNextLeague(UserDataResource& userData,
                                                                             std::optional<LeagueResultData> lastResult)
{
    auto league = DefineLeagueForUser(userData);
    if (league.IsError) return league;
    return {BackendResponse<>::Ok(), Status{std::move(league.Data), std::move(lastResult)}};
}

std::optional<LeagueResultData> LeaguesService::TryFinishLeagueForUser(UserDataResource& userData, const LeagueData& league, int points)
{
    auto& balancing = GetLeagueBalancing(rules_.tables, league.LeagueId);
    // Enough points end the league for this player at once, whatever time is left.
    bool isFastPromotion = points >= balancing.PointsForPromotion;
    if (!isFastPromotion && rules_.Now() < CalculateLeagueEnd(balancing, league.StartTimeStamp)) return std::nullopt;

    int place = CalculateUserPlaceInLeague(GetEntriesFromLeague(rules_.tables, league, rules_.Now()), userData.Id);
    // The fraction is cut off: a share of 0.25 of 30 players gives 7, so places 0 to 6 are
    // promoted.
    int promotedPlayers = static_cast<int>(balancing.PromotedPlayersCountNormalized * static_cast<float>(balancing.MaxPlayers));
    auto given = std::make_shared<BackendModel::Rewards::AllRewardsData>();
    // Fast promotion has rewards of its own, which replace those for the place.
    auto rewards = isFastPromotion ? balancing.FastPromotionRewards : GetRewardsForPlace(balancing, place);
    if (!rewards.empty()) rules_.rewards.ProvideRewards(userData, rewards, given, true);

    auto& player = *userData->LeagueUserData;
    player.LastFinishedLeagueId = league.LeagueId;
    player.LastFinishedLeaguePlace = place;
    player.LastFinishedLeaguePoints = points;
    // `given` is set even if there were no rewards, so the result always carries an object.
    return LeagueResultData{league.LeagueId, place, points, isFastPromotion || place < promotedPlayers, isFastPromotion, given};
}

void LeaguesService::IncrementLeagueForUser(UserDataResource& userData)
{
    auto& player = *userData->LeagueUserData;
    // Not counting on from the shared index keeps the int from overflowing and the player in
    // shared leagues.
    if (player.CurrentLeagueIndex != sharedLeagueIndex) ++player.CurrentLeagueIndex;
    // At the end of the table the index may keep rising while the id stays that of the last
    // league.
    player.CurrentLeagueId = GetLeagueIdAt(rules_.tables, player.CurrentLeagueIndex);
}

BackendResponse<RefreshLeagueStatusResponse> LeaguesService::RefreshLeagueStatus()
{
    BackendResponse<Status> status;
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) -> BackendResponse<> {
        // The status is kept outside the lambda because the state call only passes on success or
        // failure. Its data is read below only after the error check, since a failed status may
        // have none.
        status = ProcessUserInLeague(userData);
        return status;
    });
    if (answer.IsError) return answer;
    return {answer, std::move(*status.Data)};
}

void LeaguesService::HandleMatchResultInFakedLeague(UserDataResource& userData, MatchResult result)
{
    auto& player = *userData->LeagueUserData;
    // This adds points but does not end the league; that happens at the next ProcessUserInLeague.
    // A player without a faked league is skipped silently.
    if (HasLeague(userData) && player.IsInFakedLeague) HandleMatchResultInLeague(player.FakedLeagueData.value(), userData, result);
}

BackendResponse<RefreshLeagueStatusResponse> LeaguesService::HandleMatchResult(UserDataResource& userData, MatchResult result)
{
    // Only shared leagues are credited here. Points for a faked one have to be added beforehand
    // with HandleMatchResultInFakedLeague.
    if (!userData->LeagueUserData->IsInFakedLeague) {
        if (!HasLeague(userData)) return BackendResponse<>::Fail("User does not have an league instance", 1);
        auto league = sharedLeagues_.ReadLeagueData(*userData->LeagueUserData->CurrentLeagueInstanceId);
        BackendResponse<> answer = league;
        if (!answer.IsError) answer = HandleMatchResultInLeague(league.Data->Data, userData, result);
        // The write has to come before ProcessUserInLeague, which reads the document again and
        // would otherwise judge the league by the old points.
        if (!answer.IsError) answer = sharedLeagues_.WriteLeagueData(*league.Data);
        if (answer.IsError) return BackendResponse<>::Fail(answer.Message.value_or(""), 1);
    }
    return ProcessUserInLeague(userData);
}

BackendResponse<> LeaguesService::Debug_SetLeaguePoints(const BackendModel::League::SetLeaguePointsParameters& parameters)
{
    return rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) { return SetLeaguePoints(userData, parameters.Amount); });
}

BackendResponse<> LeaguesService::SetLeaguePoints(UserDataResource& userData, int amount)
{
    // This ends a league that is over and moves the player on, so that the points go to the league
    // that they are in afterwards.
    if (auto answer = ProcessUserInLeague(userData); answer.IsError) return answer;
    if (!HasLeague(userData)) return BackendResponse<>::Fail("Player doesn't have a league", 1);
    if (userData->LeagueUserData->IsInFakedLeague) return BackendResponse<>::Fail("Player is in fake league", 1);
    auto league = sharedLeagues_.ReadLeagueData(*userData->LeagueUserData->CurrentLeagueInstanceId);
    if (league.IsError) return league;
    auto* user = FindUser(league.Data->Data, userData);
    if (!user) return UserIsMissing();
    user->Points = amount;
    // The inventory holds the league points too, so both are set to the same amount.
    rules_.inventory.SetAmount(userData, BackendModel::Inventory::InventoryConstants::LeaguePointsId, amount);
    return sharedLeagues_.WriteLeagueData(*league.Data);
}

}  // namespace Tarnwick::Pellaro::BackendLogic::League
