#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "match/show/camera/camera_rig.h"

namespace Tarnwick::Pellaro::Ingame {

// One shake at a time: a stronger one ends the one that runs, others are dropped. Each wait ends with its own shake.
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
