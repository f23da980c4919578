// What is seen of a player who gets the ball, kicks it or is pushed.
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

// The same of a goalkeeper. He has his hands for shots and his feet for everything else; in a dive he goes on with that.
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
