// The show that follows a goal: the ball bursts, the pitch shakes, and a team that is knocked out falls over. Each part begins some time
// after the goal, and is left out if the next goal or match comes first.
#pragma once
#include "match/ball/balls_facade.h"
#include "match/records/match_teams.h"
#include "match/show/ball/shot_settings_catalog.h"
#include "match/show/camera/camera_facade.h"
#include "match/show/goals/match_goal_flows_settings.h"
#include "match/show/pitch/pitch_view.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalEffectsFacade : public Engine::Kernel {
public:
    IngameGoalEffectsFacade(Engine::Container& module, const MatchGoalFlowsSettings& settings, const ShotSettingsCatalog& shots,
                            const BallsFacade& balls, PitchView& pitch, MatchTeams& teams, CameraFacade& camera, CurrentMatch& match)
        : Kernel(module),
          settings_(settings),
          shots_(shots),
          balls_(balls),
          pitch_(pitch),
          teams_(teams),
          camera_(camera),
          match_(match)
    {
    }

    void PlayGoalEffects(const GoalData& goal, bool showKoEffect);

    void Initialize() override;

private:
    void Stop() { std::exchange(playing_, {}).Cancel(); }
    void After(float seconds, std::function<void()> show);
    void PlaySound(TeamId scoreTeam);
    void LetFall(TeamId team);

    const MatchGoalFlowsSettings& settings_;
    const ShotSettingsCatalog& shots_;
    const BallsFacade& balls_;
    PitchView& pitch_;
    MatchTeams& teams_;
    CameraFacade& camera_;
    CurrentMatch& match_;
    Engine::CancellationSource playing_;
};

}  // namespace Tarnwick::Pellaro::Ingame
