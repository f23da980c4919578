/*
 * Follows a match from its start to its result and reports each stage to analytics, along with
 * goals, boosts and the end of a cup. Initialize connects the signals; flags of the rules go
 * through TellWhen, which reacts only when they turn true. A match without extra time gives
 * game_start, game_end and game_result, and extra time adds extra_time_start and extra_time_end
 * before the result. DescribeEnd builds the parameters that the three reports of an ending share.
 */
#include "publisher/events/ingame_events.h"

#include "screens/match/summary/match_summary_window.h"

#include <cmath>

namespace Tarnwick::Pellaro::Analytics {

using Engine::TextOf;
using Ingame::GoalData;

namespace {
std::string Lower(std::string name)
{
    // Changes only the letters A to Z and leaves all other characters alone, whatever the locale.
    std::ranges::transform(name, name.begin(), [](char letter) { return letter >= 'A' && letter <= 'Z' ? letter + ('a' - 'A') : letter; });
    return name;
}

// Takes the first element as the earliest goal, so the list has to be in the order of scoring.
std::string TimeOfFirst(const std::vector<GoalData>& goals)
{
    if (goals.empty()) return "-";
    float seconds = goals.front().ScoreMatchTime;
    // Each range includes its lower bound and not its upper one: 9.9 gives "0_10", 10 gives
    // "10_30" and 120 gives "120+".
    return seconds < 10 ? "0_10" : seconds < 30 ? "10_30" : seconds < 60 ? "30_60" : seconds < 120 ? "60_120" : "120+";
}

// 1.237 becomes 123.7, then 124, then 1.24. With the default rounding mode halves go to the even
// neighbour, so 0.125 becomes 0.12.
double ToHundredths(double number) { return std::nearbyint(number * 100) / 100; }

std::string Describe(const Match::MatchDifficulty& difficulty)
{
    return fmt::format("{}_{}_{}", difficulty.RarityBonus, ToHundredths(difficulty.LevelMul), ToHundredths(difficulty.StreakMul));
}
}  // namespace

IngameEvents::IngameEvents(AnalyticsFacade& analytics, UI::UiFacade& ui, const Match::MatchFacade& matches,
                           const Tournament::TournamentFacade& tournaments, const Tournament::IngameTournamentFacade& cup,
                           const Ingame::CurrentMatch& match, Ingame::IngameMatchFacade& rules, Ingame::IngameTeamsFacade& teams)
    : analytics_(analytics),
      ui_(ui),
      matches_(matches),
      tournaments_(tournaments),
      cup_(cup),
      match_(match),
      rules_(rules),
      teams_(teams)
{
}

void IngameEvents::Initialize()
{
    match_.OnEnterToIngame.Subscribe({this, &IngameEvents::TellStart});  // raised for all matches on this pitch but the first
    // The first match on the pitch is reported from this flag, since OnEnterToIngame is not raised
    // for it.
    TellWhen(rules_.IsGameStarted(), &IngameEvents::TellStart);
    TellWhen(rules_.IsRegularTimeFinished(), &IngameEvents::TellRegularTimeEnd);
    TellWhen(rules_.IsExtraTimeStarted(), &IngameEvents::TellExtraTimeStart);
    TellWhen(rules_.IsGameFinished(), &IngameEvents::TellEnd);
    rules_.OnNewGoalData().Subscribe({this, &IngameEvents::TellGoal});
    matches_.MatchResultResponse().Subscribe({this, &IngameEvents::TellResult});
    cup_.OnTournamentFinished().Subscribe({this, &IngameEvents::TellCupEnd});
    // If a window is not there, only its own event is missing; the other subscriptions work
    // without it.
    if (auto* summary = ui_.GetWindow<UI::MatchSummaryWindow>())
        summary->OnExtraTimeProposed().Subscribe({this, &IngameEvents::TellExtraTimeOffer});
    if (auto* boosts = ui_.GetWindow<UI::MatchBoostsWindow>()) boosts->OnBoostSelected().Subscribe({this, &IngameEvents::TellBoost});
}

void IngameEvents::TellWhen(Flag& flag, void (IngameEvents::*tell)())
{
    // The flag also announces its return to false, which is ignored here.
    flag.Subscribe({subscriptions_, [this, tell](const bool& isOn) {
                        if (isOn) (this->*tell)();
                    }});
}

void IngameEvents::TellBegin(const char* event)
{
    Tell(event,
         {{"match_count_id", CurrentMatchNumber()}, {"tournament_index", match_.tournamentIndex}, {"round_index", match_.roundIndex}});
}

void IngameEvents::TellGoal(const GoalData& goal)
{
    // TeamA is the player's side, so a goal of the other team is one the player lost.
    Tell(goal.ScoreTeam == TeamId::TeamA ? "goal_scored" : "goal_lost",
         {{"match_count_id", CurrentMatchNumber()},
          {"hp_player_left", rules_.GetTeamHealth(TeamId::TeamA).CurrentHealth().Value()},
          {"hp_opponent_left", rules_.GetTeamHealth(TeamId::TeamB).CurrentHealth().Value()},
          {"shot_damage", goal.Damage.DealtDamage},
          {"shot_type", TextOf(goal.ShotType)}});
}

void IngameEvents::TellEnd()
{
    // Without extra time the end was already reported as game_end when regular time finished, so
    // nothing is sent here.
    if (rules_.IsExtraTimeStarted().Value()) Tell("extra_time_end", DescribeEnd(CurrentMatchNumber()));
}

// The rules have counted the match by now.
void IngameEvents::TellResult()
{
    // The count now includes this match and so is its number without adding one. With 7 matches
    // played before, it is 8 here, and CurrentMatchNumber gives 7 + 1 = 8 as well, so all reports
    // of a match share one number.
    int matchNumber = matches_.PlayedMatchesCount();
    auto result = DescribeEnd(matchNumber);
    result.emplace_back("bot_index_change", std::to_string(matches_.LastAiIndexChange()));
    result.emplace_back("bot_variant", Describe(matches_.PrevDifficulty()));
    Tell("game_result", result);

    // These details go out as a second event with the same match number, by which the two can be
    // joined.
    auto details = rules_.GetMatchResult().Details;
    Tell("game_result_statistics", {{"match_count_id", matchNumber},
                                    {"number_passes", details.Passes},
                                    {"number_shots", details.ShotAttempts},
                                    {"assists", details.Assists},
                                    {"hattrick_goals", details.HattrickScored},
                                    {"hero_goals", details.HeroGoals},  // always 0
                                    {"kick_outs", details.KickOuts},
                                    {"wall_passes", details.WallPasses},
                                    {"solo_goals", details.SoloGoalsScored},
                                    {"team_goals", details.TeamGoalScored}});
}

// The result is sent as TextOf spells it, while DescribeEnd puts it in lower case.
void IngameEvents::TellCupEnd()
{
    Tell("tournament_end", {{"tournament_index", match_.tournamentIndex},
                            {"tournament_count", tournaments_.PlayedTournaments()},
                            {"round_index", match_.roundIndex},
                            {"result", TextOf(rules_.GetMatchResult().Result)}});
}

void IngameEvents::TellBoost(const UI::BoostSelectData& choice)
{
    Parameters parameters{
        {"round_index", match_.roundIndex}, {"tournament_index", match_.tournamentIndex}, {"selected_boost", TextOf(choice.SelectedBoost)}};
    constexpr std::array names{"booost_to_select_one", "booost_to_select_two", "booost_to_select_three"};  // as analytics spell them
    // The choices are sent only if there are exactly as many as names, which also keeps the index
    // valid for both lists. Otherwise the event still goes out with the selected boost and the
    // position in the cup.
    if (choice.PossibleBoosts.size() == names.size())
        for (std::size_t i = 0; i < names.size(); ++i) parameters.emplace_back(names[i], TextOf(choice.PossibleBoosts[i]));
    else Halvene::Log::Error("Wrong number of possible boosts, event will be sent without possible choices!");
    Tell("boost_selected", parameters);
}

// The number is a parameter because callers get it in different ways, depending on whether the
// rules have counted the match yet.
Parameters IngameEvents::DescribeEnd(int matchNumber)
{
    auto result = rules_.GetMatchResult();
    auto& own = rules_.GetTeamHealth(TeamId::TeamA);
    auto& opponents = rules_.GetTeamHealth(TeamId::TeamB);
    auto& goals = rules_.GoalsData(TeamId::TeamA);
    // The duration is rounded to tens: 96.5 gives 9.65, then 10, and is sent as 100, while 94.2 is
    // sent as 90. Both super_shots and first_goal_scored come from the player's own goals, so a
    // super shot that did not score is not counted.
    return {{"tournament_index", match_.tournamentIndex},
            {"round_index", match_.roundIndex},
            {"result", Lower(TextOf(result.Result))},
            {"match_count_id", matchNumber},
            {"number_passes", result.Details.Passes},
            {"number_shots", result.Details.ShotAttempts},
            {"number_scored_goals", result.Details.ScoredGoals},
            {"bot_id", std::string(match_.data->AiConfigName())},
            {"hp_player_left", own.CurrentHealth().Value()},
            {"hp_opponent_left", opponents.CurrentHealth().Value()},
            {"hp_player_start", own.MaxHealth().Value()},
            {"hp_opponent_start", opponents.MaxHealth().Value()},
            {"base_damage_player", teams_.GetTeam(TeamId::TeamA).GetTeamDamage()},
            {"base_damage_enemy", teams_.GetTeam(TeamId::TeamB).GetTeamDamage()},
            {"first_goal_scored", TimeOfFirst(goals)},
            {"first_goal_lost", TimeOfFirst(rules_.GoalsData(TeamId::TeamB))},
            {"match_duration", static_cast<int>(std::nearbyint(rules_.TotalTimePassed().Value() / 10)) * 10},
            {"super_shots", static_cast<int>(std::ranges::count(goals, Ingame::ShotType::Super, &GoalData::ShotType))}};
}

}  // namespace Tarnwick::Pellaro::Analytics
