/*
 * Binds what the match camera is made of: the rig and both settings objects as instances from its
 * fields, the shake service and the follow system as plain types. CameraFacade and ICameraBaseSize
 * go to the base class as template arguments.
 */
#pragma once
#include "match/show/camera/camera_facade.h"
#include "match/show/camera/camera_follow_player_and_ball_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class CameraInstaller : public SceneInstaller<CameraFacade, ICameraBaseSize> {
    void Install(Engine::Container& module) override
    {
        module.Bind<CameraRig>().FromInstance(*_rig);
        module.Bind<CameraSettings>().FromInstance(_settings);
        module.Bind<CameraShakeSettings>().FromInstance(_shakes);
        module.Bind<CameraShakeService>();
        module.Bind<CameraFollowPlayerAndBallSystem>();
    }

    Engine::Handle<CameraRig> _rig;
    std::shared_ptr<CameraSettings> _settings;
    std::shared_ptr<CameraShakeSettings> _shakes;

public:
    FIELDS_OF(SceneInstaller, CameraInstaller, _rig, _settings, _shakes)
};

}  // namespace Tarnwick::Pellaro::Ingame
