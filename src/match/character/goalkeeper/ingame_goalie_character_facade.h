// What only goalkeepers do. They are told what to do about a shot when it is kicked, and keep everything else out of their goal.
#pragma once
#include "match/kicks/character/character_kicks.h"
#include "match/pitch/goals/ingame_goals_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalieCharacterFacade : public Engine::IInitializable {
public:
    IngameGoalieCharacterFacade(IngameCharacterModel& model, CharacterKicks& character, IngameGoalsFacade& goals, KickFacade& kicks,
                                MatchSteps& steps, const AthleteSharedSettings& settings);

    IngameGoalFacade& MyGoal() const { return goals_.GetGoalForTeam(model_.TeamData().ID); }
    Ingame::GoalId GoalId() const { return MyGoal().GoalId(); }

    // What to do about the shot that is on its way; null if there is none. Each shot has its own record.
    const SaveShotData* CurrentSaveData() const { return kicks_.TryGetShotToSave(GoalId()); }
    bool HasShotToSave() const { return CurrentSaveData(); }

    float SaveBonus = 0;  // raises the keeper's chance of a save

    void MakeKick(IngameBallFacade& ball, Engine::Vector3 force, float uncontrolableDuration);
    void Show(GoalieMove move);  // the keeper is not idle until it is over

    void Initialize() override;

private:
    void HandleBallInSaveBox(IngameBallFacade& ball);
    Engine::Vector3 GetReflectForce(const IngameBallFacade& ball) const;

    IngameCharacterModel& model_;
    CharacterKicks& character_;
    IngameGoalsFacade& goals_;
    KickFacade& kicks_;
    MatchSteps& steps_;
    const GoalieSettings& settings_;
};

}  // namespace Tarnwick::Pellaro::Ingame
