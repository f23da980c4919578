// The gestures of a figure that gets the ball, kicks it or is pushed.
#pragma once
#include "match/kicks/kick_facade.h"
#include "match/show/camera/camera_facade.h"
#include "match/show/figures/figure_view.h"

namespace Tarnwick::Pellaro::Ingame {

class KickGestures final : public FigureView {
public:
    void Inject(CameraFacade& camera, KickFacade& kicks)
    {
        camera_ = &camera;
        kicks_ = &kicks;
    }

private:
    void Begin() override;
    void HandleBall(const bool& hasBall);
    void HandleKick(const bool& hasJustKicked);
    void TurnForKick(const IKickData& kick);
    void HandleMoveLock(const CharacterLockMoveData& lock);

    CameraFacade* camera_ = nullptr;
    KickFacade* kicks_ = nullptr;

public:
    FIELDS(KickGestures)
};

// The same for goalkeepers. They use their hands for shots and their feet for everything else; a dive continues regardless.
class GoalieBounceEffectsPresenter final : public FigureView {
private:
    void Begin() override { Model().BallData.JustKickedBall.Subscribe({this, &GoalieBounceEffectsPresenter::HandleKick}); }
    void HandleKick(const bool& hasJustKicked);

    Engine::Handle<VfxEffect> _save;
    Engine::Handle<VfxEffect> _rivalSave;

public:
    FIELDS(GoalieBounceEffectsPresenter, _save, _rivalSave)
};

}  // namespace Tarnwick::Pellaro::Ingame
