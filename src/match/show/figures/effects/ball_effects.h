// Effects of what a figure does with its feet: running, taking the ball and passing it.
#pragma once
#include "engine/graphics/flat/sprites.h"
#include "match/kicks/kick_facade.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "match/show/figures/figure_view.h"
#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::Ingame {

// Reads the model in each frame instead of subscribing, so the dust follows IsMoving without
// events.
class IngameCharacterMoveEffectsPresenter final : public FigureView {
public:
    void OnUpdate() override { ShowWhile(Model().IsMoving.Value(), *_dust); }

private:
    Engine::Handle<VfxEffect> _dust;

public:
    FIELDS(IngameCharacterMoveEffectsPresenter, _dust)
};

// Combines a lasting sign with a short effect: the object is on while the figure has the ball, and
// the effect is started by an event when it takes the ball over.
class IngameCharacterBallControlPresenter final : public FigureView {
public:
    void OnUpdate() override { _hasBall->SetActive(Model().BallData.HasBall.Value()); }

private:
    void Begin() override;
    void HandleBall(const bool& hasBall)
    {
        if (hasBall) ShowTakeOver();
    }
    // A lock with this one id counts as a takeover too; other locks are ignored.
    void HandleMoveLock(const CharacterLockMoveData& lock)
    {
        if (lock.Id == IngameConstants::KickOutMoveLockName) ShowTakeOver();
    }
    // Nobody waits for the effect, so the event handlers return without waiting for its end.
    void ShowTakeOver() { (IsOurs() ? _takeOver : _rivalTakeOver)->ShowAsync().Forget(); }

    Engine::Handle<Engine::Object> _hasBall;
    Engine::Handle<VfxEffect> _takeOver;
    Engine::Handle<VfxEffect> _rivalTakeOver;

public:
    FIELDS(IngameCharacterBallControlPresenter, _hasBall, _takeOver, _rivalTakeOver)
};

class IngameCharacterPassEffectsPresenter final : public FigureView {
public:
    void Inject(KickFacade& kicks) { kicks_ = &kicks; }

private:
    void Begin() override { kicks_->OnPass().Subscribe({this, &IngameCharacterPassEffectsPresenter::Show}); }
    void Show(const PassData& pass)
    {
        // Passes of other figures arrive here too, so the kicker's id is compared. The place is
        // read at the moment of the pass, from the body as it is drawn then.
        if (pass.KickCharacterId == Character().ActorId()) ShowBeside(*_effect, Body().KickPosition());
    }

    Engine::Handle<VfxEffect> _effect;
    // Begin uses it, so Inject has to run before.
    KickFacade* kicks_ = nullptr;

public:
    FIELDS(IngameCharacterPassEffectsPresenter, _effect)
};

// Shown when the figure has received a pass that charges our super shot.
class IngameCharacterSuperShotGainPresenter final : public FigureView {
public:
    // Both are needed: superShots_ in Begin to find the team's charge, kicks_ at each change to
    // find who received the last pass.
    void Inject(KickFacade& kicks, SuperShotsFacade& superShots)
    {
        kicks_ = &kicks;
        superShots_ = &superShots;
    }

private:
    void Begin() override;
    // A change from 3 to 5 shows "+2".
    void Show(const int& progress, const int& before);

    Engine::Handle<VfxEffect> _effect;
    Engine::Handle<Engine::WorldText> _text;
    KickFacade* kicks_ = nullptr;
    SuperShotsFacade* superShots_ = nullptr;

public:
    FIELDS(IngameCharacterSuperShotGainPresenter, _effect, _text)
};

// Shown while the figure's next shot is a super shot.
class AthleteSuperShotPresenter final : public FigureView {
public:
    void Inject(SuperShotsFacade& superShots) { superShots_ = &superShots; }
    void OnUpdate() override
    {
        // Readiness is the team's, so IsSelected narrows it to the selected figure. Both are read
        // in each frame, so the sign moves along when the selection changes and goes out when the
        // super shot is no longer ready.
        _ready->SetActive(Model().IsSelected.Value() && superShots_->IsSuperShotReadyForTeam(Character().TeamData().ID));
    }

private:
    Engine::Handle<Engine::Object> _ready;
    SuperShotsFacade* superShots_ = nullptr;

public:
    FIELDS(AthleteSuperShotPresenter, _ready)
};

}  // namespace Tarnwick::Pellaro::Ingame
