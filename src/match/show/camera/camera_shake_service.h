#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "match/show/camera/camera_rig.h"

namespace Tarnwick::Pellaro::Ingame {

// One shake at a time: one of higher priority replaces the one that is running, others are dropped. Each task ends with its own shake.
class CameraShakeService : public Engine::TaskOwner {
public:
    explicit CameraShakeService(CameraRig& rig) : rig_(rig) {}

    Engine::Task<> DoShakeAsync(CameraShakeData shake, Engine::CancellationToken token);

private:
    void Cleanup();

    CameraRig& rig_;
    std::optional<CameraShakeData> current_;
    Engine::CancellationSource shaking_;
};

}  // namespace Tarnwick::Pellaro::Ingame
