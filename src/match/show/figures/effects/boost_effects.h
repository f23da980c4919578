// Effects of boosts on a figure.
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/show/figures/figure_view.h"
#include "match/show/pitch/pitch_view.h"

namespace Tarnwick::Pellaro::Ingame {

// A bubble around a steered figure while nobody can take the ball from it.
class ActorInvincibilityPresenter final : public FigureView {
public:
    void OnUpdate() override;

private:
    Engine::Handle<Engine::Animation> _bubble;
    bool isShown_ = false;

public:
    FIELDS(ActorInvincibilityPresenter, _bubble)
};

// Lines that pull a ball caught from afar to the figure's foot.
class ActorMagnetBoostPresenter final : public FigureView {
public:
    void Inject(IngameBoostsFacade& boosts) { boosts_ = &boosts; }
    void OnUpdate() override;

private:
    bool IsPulling() const;

    std::vector<Engine::Handle<Engine::Line>> _lines;
    Engine::Handle<Engine::Object> _onCharacter;
    Engine::Handle<Engine::Object> _onBall;

    IngameBoostsFacade* boosts_ = nullptr;

public:
    FIELDS(ActorMagnetBoostPresenter, _lines, _onCharacter, _onBall)
};

// A shock wave when the figure pushes everybody around it away.
class ActorPushBackBoostPresenter final : public FigureView {
public:
    void Inject(PitchView& pitch) { pitch_ = &pitch; }

private:
    void Begin() override { Model().OnPushBack.Subscribe({this, &ActorPushBackBoostPresenter::Show}); }
    void Show()
    {
        pitch_->ShowShockWave(*_wave, Character().Position());
        ShowBeside(*_effect, Character().Position());
    }

    Engine::Handle<VfxEffect> _effect;
    std::shared_ptr<ShockWaveData> _wave;
    PitchView* pitch_ = nullptr;

public:
    FIELDS(ActorPushBackBoostPresenter, _effect, _wave)
};

// Shown while a boost makes the figure faster: all the time, after it has won the ball, or after it has got up.
class ActorSpeedBoostsPresenter final : public FigureView {
public:
    void OnUpdate() override;

private:
    bool HasMultiplier(std::string_view id) const;

    Engine::Handle<VfxEffect> _speed;
    Engine::Handle<VfxEffect> _kickOut;
    Engine::Handle<VfxEffect> _recovery;
    Engine::Handle<VfxEffect> _kickOutBegins;
    Engine::Handle<VfxEffect> _recoveryBegins;

public:
    FIELDS(ActorSpeedBoostsPresenter, _speed, _kickOut, _recovery, _kickOutBegins, _recoveryBegins)
};

// An effect on both hands of a goalkeeper with the boost for saves.
class IngameGoalieCharacterBoostPresenter final : public FigureView {
public:
    void Inject(IngameBoostsFacade& boosts) { boosts_ = &boosts; }

private:
    void Begin() override;
    void Setup();

    Engine::Handle<Engine::Object> _hand;
    IngameBoostsFacade* boosts_ = nullptr;
    std::vector<Engine::Handle<Engine::Object>> hands_;

public:
    FIELDS(IngameGoalieCharacterBoostPresenter, _hand)
};

}  // namespace Tarnwick::Pellaro::Ingame
