// Effects of a figure's shots. A super shot is staged first; the ball is kicked when that is over.
#pragma once
#include "match/kicks/super_shot/super_shots_facade.h"
#include "match/show/ball/shot_settings_catalog.h"
#include "match/show/camera/camera_facade.h"
#include "match/show/figures/effects/super_shot_charge_view.h"
#include "match/show/figures/figure_view.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameCharacterShotEffectsPresenter final : public FigureView, public IShotStage {
public:
    void Inject(SuperShotsFacade& superShots, CameraFacade& camera)
    {
        superShots_ = &superShots;
        camera_ = &camera;
    }
    Engine::Task<> ShowShotEffect(ShotData shot) override;
    void OnDestroyed() override;

private:
    void Begin() override;
    void ShowShout(ShotType type, const VfxEffect* shout) const;
    Engine::Task<> Stage();
    static Engine::Task<> UntilGone(Engine::Task<> stage, Engine::Task<> gone);
    void HandleBonus(const float& bonus);
    void HandlePerforming(const bool& isPerforming);
    void SetCharging(bool isCharging);

    std::shared_ptr<ShotSettingsCatalog> _shots;
    Engine::Handle<SuperShotChargeView> _charge;
    CameraShakeData _chargeShake;

    SuperShotsFacade* superShots_ = nullptr;
    CameraFacade* camera_ = nullptr;
    Engine::Handle<SuperShotChargeView> staged_;  // from the shot until time goes on
    Engine::Completion<> gone_;

public:
    FIELDS(IngameCharacterShotEffectsPresenter, _shots, _charge, _chargeShake)
};

}  // namespace Tarnwick::Pellaro::Ingame
