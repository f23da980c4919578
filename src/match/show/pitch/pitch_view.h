// The picture of a match's pitch: its goals, debris, shock waves and the gate for the winners. Figures and balls are shown separately.
#pragma once
#include "engine/scenes/scene_installer.h"
#include "match/records/current_match.h"
#include "match/show/goals/ingame_goal_view.h"
#include "match/show/pitch/pitch_damage_effects_presenter.h"
#include "match/show/pitch/pitch_exit_presenter.h"
#include "match/show/pitch/pitch_shock_wave_view.h"

namespace Tarnwick::Pellaro::Ingame {

class PitchView final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override { container.Bind<PitchView>().FromInstance(*this); }
    void Inject(CurrentMatch& match) { match_ = &match; }
    void OnStarted() override;

    IngameGoalView& GetGoalForTeam(TeamId team) const { return team == TeamId::TeamA ? *_ourGoal : *_theirGoal; }  // that it defends
    PitchExitPresenter& Exit() const { return *_exit; }

    void ShowDamage(TeamId team) { _damage->ShowDamage(team, GetGoalForTeam(team).GetTransform().Position()); }
    void ShowShockWave(const GoalData& goal);
    void ShowShockWave(const ShockWaveData& wave, Engine::Vector3 position)
    {
        _shockWave->ShowShockWave(wave, ShockWaveCircleType::Whole, position);
    }
    void ResetGoals();  // repairs them

private:
    void Reset();  // for the next match

    Engine::Handle<IngameGoalView> _ourGoal;
    Engine::Handle<IngameGoalView> _theirGoal;
    Engine::Handle<PitchDamageEffectsPresenter> _damage;
    Engine::Handle<PitchShockWaveView> _shockWave;
    std::shared_ptr<ShockWaveData> _goalWave;
    std::shared_ptr<ShockWaveData> _knockOutWave;
    Engine::Handle<PitchExitPresenter> _exit;
    CurrentMatch* match_ = nullptr;

public:
    FIELDS(PitchView, _ourGoal, _theirGoal, _damage, _shockWave, _goalWave, _knockOutWave, _exit)
};

}  // namespace Tarnwick::Pellaro::Ingame
