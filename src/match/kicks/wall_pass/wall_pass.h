// Passes that bounce off a wall.
#pragma once
#include "match/kicks/character/character_kicks.h"
#include "match/kicks/wall_pass/wall_pass_target.h"

namespace Tarnwick::Pellaro::Ingame {

// Plays the pass stored in the figure's current kick target. It keeps references only, so all that
// it is built with must outlive it.
class AthleteWallPassService : public IngameCharacterKickServiceBase<WallPassTarget> {
public:
    AthleteWallPassService(IngameCharacterModel& model, ActorStatsService& stats, const AthleteSharedSettings& settings, KickFacade& kicks)
        : model_(model),
          stats_(stats),
          settings_(settings.WallPassSettings),
          kicks_(kicks)
    {
    }
    bool IsTargetValid(const KickTarget* target, Engine::Vector3 from, Engine::Vector3 direction) const override;
    void PerformKick() override;

private:
    IngameCharacterModel& model_;
    ActorStatsService& stats_;
    const AthleteWallPassSettings& settings_;
    KickFacade& kicks_;
};

// Looks in each step for a teammate that a pass off the wall in front of the figure would reach.
class AthleteWallPassPlaceTargetSystem : public ICharacterSystem {
public:
    AthleteWallPassPlaceTargetSystem(IngameCharacterModel& model, IngameCharacterView& view, ActorStatsService& stats,
                                     const AthleteSharedSettings& settings, PitchFacade& pitch, CharacterKicks& kicks,
                                     KickTargetsFacade& targets, WallPassTarget& target);
    // Ignores the time: the target is worked out afresh in each step, and only the last receiver
    // matters to the next one.
    void Step(float seconds) override;

private:
    // Empty if the ray meets nothing within the settings' distance, or meets a net.
    std::optional<Physics::Hit> FindWall(Engine::Vector3 from, Engine::Vector3 direction) const;
    // Takes the wall in the facing direction but casts again from the ball, so it may still leave
    // the target inactive.
    void Place(IngameCharacterFacade& receiver, const Physics::Hit& wall);

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    ActorStatsService& stats_;
    const AthleteWallPassSettings& settings_;
    PitchFacade& pitch_;
    CharacterKicks& kicks_;
    // Owned elsewhere; the constructor registers it as a kick target.
    WallPassTarget& target_;
};

}  // namespace Tarnwick::Pellaro::Ingame
