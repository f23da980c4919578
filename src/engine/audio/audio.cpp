/*
 * Turns a world position into the enabled listener's own axes, by subtracting its position first
 * and then undoing its rotation.
 */
#include "engine/audio/audio.h"

#include "engine/objects/transform.h"

namespace Engine {

void AudioListener::OnEnabled() { Audio::Current().listener_ = this; }

Vector3 Audio::FromListener(Vector3 position) const
{
    if (!listener_) return position;
    auto& transform = listener_->GetTransform();
    return glm::inverse(transform.WorldRotation()) * (position - transform.Position());
}

}  // namespace Engine
