// What a ball leaves behind: a trail that tells what kind of kick it was, puffs where it hits a wall, and a blast when it bursts in the
// goal.
#pragma once
#include "match/kicks/kick_facade.h"
#include "match/show/ball/shot_settings_catalog.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameBallEffectsView final : public Engine::Component {
public:
    void Inject(KickFacade& kicks) { kicks_ = &kicks; }
    void Show(IngameBallFacade& ball);
    void Hide();  // effects that are still visible fade out
    void ShowBounce(Engine::Vector3 place);

private:
    void HandleKick(const KickData& kick);
    void HandlePass(const PassData& pass);
    void HandleShot(const ShotData& shot);
    void HandleOwner(const bool& hasOwner);
    void HandleGoal(const GoalData& goal);
    void SetTrail(VfxEffect* kind);  // null: none
    VfxEffect& CopyOf(VfxEffect& effect);

    Engine::Handle<Engine::Object> _picture;  // which trails follow
    Engine::Handle<VfxEffect> _defaultTrail;
    Engine::Handle<VfxEffect> _bounceEffect;
    std::shared_ptr<ShotSettingsCatalog> _shots;

    KickFacade* kicks_ = nullptr;
    Engine::Handle<IngameBallFacade> ball_;
    Engine::Subscriptions shown_;
    Engine::Handle<VfxEffect> trail_;
    std::map<VfxEffect*, Engine::Handle<VfxEffect>> copies_;  // siblings of this object, which are reused

public:
    FIELDS(IngameBallEffectsView, _picture, _defaultTrail, _bounceEffect, _shots)
};

}  // namespace Tarnwick::Pellaro::Ingame
