// Whether a shot scores. That is decided when the ball is kicked; the goalkeeper only acts it out.
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/kicks/records.h"
#include "match/kicks/shots/shooting_settings.h"
#include "match/records/ingame_state.h"
#include "match/records/match_steps.h"
#include "match/records/match_teams.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameCharactersFacade;
class IngameGoalFacade;
class IngameGoalsFacade;
class PitchFacade;

class IngameShotService : public Engine::IInitializable {
public:
    IngameShotService(Engine::Lazy<IngameGoalsFacade> goals, Engine::Lazy<IngameCharactersFacade> characters,
                      Engine::Lazy<IIngameStateFacade> state, PitchFacade& pitch, IngameBoostsFacade& boosts, MatchTeams& teams,
                      MatchSteps& steps, const CurrentMatch& match, const ShootingSettings& settings);
    void Initialize() override;

    bool ShouldSave(const ShotData& shot) const;
    void IncrementChanceAfterFailedShot(const ShotData& shot);  // for the team's next shots, until it scores

    // From 0 to 1; the second function leaves out what helps the shooter.
    float GetShotChance(const ShotData& shot) const;
    float GetShotChanceWithoutExtraChance(const ShotData& shot) const;

private:
    float GetGoalieBonus(const ShotData& shot) const;
    float GetAdditionalShotChance(bool isPlayerTeam) const;
    float GetShortToLongPostAimMultiplier(const ShotData& shot, const IngameGoalFacade& goal) const;
    float GetEnemiesInLineOfShotMultiplier(const ShotData& shot) const;
    void HandleScored(const TeamId& team) { chanceAfterMisses_[team] = 0; }

    Engine::Lazy<IngameGoalsFacade> goals_;
    Engine::Lazy<IngameCharactersFacade> characters_;
    Engine::Lazy<IIngameStateFacade> state_;
    PitchFacade& pitch_;
    IngameBoostsFacade& boosts_;
    MatchTeams& teams_;
    MatchSteps& steps_;
    const CurrentMatch& match_;
    const ShootingSettings& settings_;
    std::map<TeamId, float> chanceAfterMisses_{{TeamId::TeamA, 0}, {TeamId::TeamB, 0}};
};

}  // namespace Tarnwick::Pellaro::Ingame
