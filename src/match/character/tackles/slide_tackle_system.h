/*
 * Declares the system that lets one figure slide for the ball. Its private methods divide the
 * work: checking whether a tackle may begin, aiming at the holder of the ball, dealing with a
 * figure that is touched, and ending the slide. The figure's state and the services are held by
 * reference, so they must outlive the system; target_ is the one collaborator that it owns.
 */
#pragma once
#include "match/character/tackles/actor_tackle_service.h"
#include "match/character/tackles/tackle_targets_facade.h"
#include "match/character/triggers.h"
#include "match/kicks/character/character_kicks.h"

namespace Tarnwick::Pellaro::Ingame {

// Slides when the figure is told to act without the ball, and takes the ball from any opponent that it touches on its way.
class IngameCharacterSlideTackleSystem : public ICharacterSystem, public Engine::IInitializable {
public:
    IngameCharacterSlideTackleSystem(IngameCharacterFacade& character, IngameCharacterModel& model, IngameCharacterView& view,
                                     IngameCharacterControlService& control, ActorStatsService& stats, ActorTackleService& tackles,
                                     CharacterKicks& characterKicks, IngameCharacterTackleTriggerProxy& trigger,
                                     TackleTargetsFacade& targets, MatchTeams& teams, BallsFacade& balls, KickFacade& kicks,
                                     MatchSteps& steps, const AthleteSharedSettings& settings);
    void Initialize() override;
    void Step(float seconds) override;

private:
    void HandleAction();
    bool CanPerformTackle() const;
    bool IsLoose(const IngameBallFacade& ball) const;
    bool IsTargetAllowed(const TackleTarget& target) const;
    void AimAtBallHolder();
    void EndTackle();
    void TryTackle(IngameCharacterFacade& other);
    Engine::Vector3 GetBallDirection(const IngameBallFacade& ball) const;
    IngameCharacterFacade* FindMateAhead() const;

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    IngameCharacterControlService& control_;
    ActorStatsService& stats_;
    ActorTackleService& tackles_;
    CharacterKicks& characterKicks_;
    IngameCharacterTackleTriggerProxy& trigger_;
    TackleTargetsFacade& targets_;
    MatchTeams& teams_;
    BallsFacade& balls_;
    KickFacade& kicks_;
    MatchSteps& steps_;
    const AthleteSharedTackleSettings& settings_;
    // Held by value, so it dies with this system. TackleTargetsFacade keeps bare pointers and has
    // no way to remove one, so a target registered there must not be moved or destroyed while the
    // list is in use.
    TackleTarget target_;  // by which others can tackle this figure
};

}  // namespace Tarnwick::Pellaro::Ingame
