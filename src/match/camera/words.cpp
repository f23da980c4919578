/*
 * Adds the camera installer and the camera rig to the engine's shared vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "match/camera/camera_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchCameraWords() { Engine::Vocabulary::Known().Add<Ingame::CameraInstaller, Ingame::CameraRig>(); }

}  // namespace Tarnwick::Pellaro
