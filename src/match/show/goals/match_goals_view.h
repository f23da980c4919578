/*
 * Passes the events of a match on to its show: a new goal goes to the effects, the start of extra
 * time to the pitch. Inject has to come before OnCreated, which subscribes through match_.
 */
#pragma once
#include "match/flow/ingame_match_facade.h"
#include "match/show/goals/ingame_goal_effects_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Shows the goals that count in a match. Extra time begins with repaired goals.
class MatchGoalsView final : public Engine::Component {
public:
    void Inject(IngameMatchFacade& match, IngameGoalEffectsFacade& effects, PitchView& pitch)
    {
        match_ = &match;
        effects_ = &effects;
        pitch_ = &pitch;
    }
    void OnCreated() override
    {
        match_->OnNewGoalData().Subscribe({this, &MatchGoalsView::Show});
        match_->IsExtraTimeStarted().Subscribe({this, &MatchGoalsView::Repair});
    }

private:
    // The second argument is false once the match is finished, and the show then leaves out the
    // fall of the knocked-out team.
    void Show(const GoalData& goal) { effects_->PlayGoalEffects(goal, !match_->IsGameFinished().Value()); }
    void Repair(const bool& isExtraTimeStarted)
    {
        // Only a value of true repairs the goals.
        if (isExtraTimeStarted) pitch_->ResetGoals();
    }

    IngameMatchFacade* match_ = nullptr;
    IngameGoalEffectsFacade* effects_ = nullptr;
    PitchView* pitch_ = nullptr;

public:
    FIELDS(MatchGoalsView)
};

}  // namespace Tarnwick::Pellaro::Ingame
