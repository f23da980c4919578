/*
 * Plays the effects of a goal on the ball, the pitch, the goal, the camera and the figures.
 * PlayGoalEffects is the only entry and returns at once; After schedules each part with this
 * object as the owner of the task.
 */
#pragma once
#include "match/ball/balls_facade.h"
#include "match/camera/camera_facade.h"
#include "match/presentation/ball/shot_settings_catalog.h"
#include "match/presentation/goals/match_goal_flows_settings.h"
#include "match/presentation/pitch/pitch_view.h"
#include "match/records/match_teams.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

// Each part of the show begins some time after the goal. What has not begun when the next goal falls never does.
class IngameGoalEffectsService : public Engine::TaskOwner {
public:
    // Only references are kept, so everything passed in must outlive the service.
    IngameGoalEffectsService(const MatchGoalFlowsSettings& settings, const ShotSettingsCatalog& shots, const BallsFacade& balls,
                             PitchView& pitch, MatchTeams& teams, CameraFacade& camera)
        : settings_(settings),
          shots_(shots),
          balls_(balls),
          pitch_(pitch),
          teams_(teams),
          camera_(camera)
    {
    }

    void PlayGoalEffects(const GoalData& goal, bool showKoEffect);

private:
    // Uses the token that playing_ has at the time of the call, so a new source must be set first.
    void After(float seconds, std::function<void()> show);
    void PlaySound(TeamId scoreTeam);
    void LetFall(TeamId team);

    const MatchGoalFlowsSettings& settings_;
    const ShotSettingsCatalog& shots_;
    const BallsFacade& balls_;
    PitchView& pitch_;
    MatchTeams& teams_;
    CameraFacade& camera_;
    // Replaced at each goal; it covers the parts of the latest one.
    Engine::CancellationSource playing_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
