/*
 * Adds the listed components to the known vocabulary in one call; a component left out is not
 * added here.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/objects/camera_sizes.h"
#include "toolkit/objects/rotations.h"

namespace Tarnwick {

void AddToolkitObjectsWords()
{
    Engine::Vocabulary::Known()
        .Add<Rotator, FreezeRotation, KeepIdentityRotation, WorldCameraSizePresenter,
             WorldCameraCopyTargetCameraOrthographicSizePresenter>();
}

}  // namespace Tarnwick
