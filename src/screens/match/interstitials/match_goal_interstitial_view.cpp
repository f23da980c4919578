/*
 * Readies the picture for a goal: it picks a background from the scoring team and the type of
 * goal, switches the objects of either team, and names the clip that fits. Nothing plays here; the
 * caller plays the returned clip.
 */
#include "screens/match/interstitials/match_goal_interstitial_view.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::UI {

Engine::Object* MatchGoalInterstitialView::FindBackground(const Ingame::GoalData& goal) const
{
    if (goal.ScoreTeam != TeamId::TeamA) return nullptr;
    switch (goal.GoalType) {
    case Ingame::GoalType::Hattrick:
        return _hattrickBg.Get();
    case Ingame::GoalType::TeamGoal:
        return _teamGoalBg.Get();
    case Ingame::GoalType::Assists:
        return _assistBg.Get();
    case Ingame::GoalType::DefaultGoal:
        return nullptr;
    default:
        Halvene::Log::WarningFormat("Not supporter goalType: {0}", Engine::TextOf(goal.GoalType));
        return nullptr;
    }
}

std::string MatchGoalInterstitialView::Prepare(const Ingame::GoalData& goal)
{
    auto* background = FindBackground(goal);
    // Without a background, none of the three matches, so one left on by an earlier goal goes off
    // too.
    for (auto& other : {_hattrickBg, _teamGoalBg, _assistBg}) other->SetActive(other.Get() == background);
    for (auto& object : _teamAObjects) object->SetActive(goal.ScoreTeam == TeamId::TeamA);
    for (auto& object : _teamBObjects) object->SetActive(goal.ScoreTeam == TeamId::TeamB);
    return background ? _showExtraAnimation : _showAnimation;
}

}  // namespace Tarnwick::Pellaro::UI
