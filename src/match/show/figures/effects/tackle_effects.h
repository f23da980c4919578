// Effects of what a figure suffers or does to others: slides, tackles, ice, and shots that hit it.
#pragma once
#include "match/character/ingame_characters_facade.h"
#include "match/show/camera/camera_facade.h"
#include "match/show/figures/figure_view.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameCharacterTackleEffectPresenter final : public FigureView {
private:
    void Begin() override;
    void HandleSlide(const bool& isSliding)
    {
        if (isSliding) _slide->ShowAsync(true).Forget();
    }
    void HandleSuccess()
    {
        if (IsOurs()) ShowBeside(*_won, Character().Position());
    }

    Engine::Handle<VfxEffect> _slide;
    Engine::Handle<VfxEffect> _won;  // only for the player's team

public:
    FIELDS(IngameCharacterTackleEffectPresenter, _slide, _won)
};

// Shown when the figure has been tackled.
class IngameCharacterPressingEffectPresenter final : public FigureView {
public:
    void Inject(IngameCharactersFacade& characters, CameraFacade& camera)
    {
        settings_ = &characters.AthleteSharedSettings().PressingSettings;
        camera_ = &camera;
    }

private:
    void Begin() override;
    void HandleStun(const CharacterStunData& stun);
    void HandleRecovery(const bool& hasStun)
    {
        if (!hasStun) _dizzy->StopEmit();
    }

    Engine::Handle<VfxEffect> _localHero;
    Engine::Handle<VfxEffect> _others;
    Engine::Handle<VfxEffect> _dizzy;  // while a boost keeps the figure down for longer
    const AthleteSharedPressingSettings* settings_ = nullptr;
    CameraFacade* camera_ = nullptr;

public:
    FIELDS(IngameCharacterPressingEffectPresenter, _localHero, _others, _dizzy)
};

// A block of ice around a frozen figure.
class FrozenCharacterPresenter final : public FigureView {
private:
    void Begin() override { Model().Stuns.CountObservable().Subscribe({this, &FrozenCharacterPresenter::Refresh}); }
    void Refresh();

    Engine::Handle<VfxEffect> _ice;
    Engine::Handle<VfxEffect> shown_;

public:
    FIELDS(FrozenCharacterPresenter, _ice)
};

class ActorShotBouncePresenter final : public FigureView {
private:
    void Begin() override { Model().OnShotBounce.Subscribe({this, &ActorShotBouncePresenter::Show}); }
    void Show() { ShowBeside(*_effect, Character().Position()); }

    Engine::Handle<VfxEffect> _effect;

public:
    FIELDS(ActorShotBouncePresenter, _effect)
};

}  // namespace Tarnwick::Pellaro::Ingame
