/*
 * Starts a sound or particles when the value rises above 0 and ends them on Reset. The base class
 * keeps track of the start, and the derived classes supply Start and End.
 */
#include "presentation/effects/effectors/starting_effectors.h"

#include "engine/objects/object.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene::Effects {

std::unique_ptr<Effector> PlaySoundEffectorData::CreateEffector(Engine::Object&, bool) const
{
    return std::make_unique<PlaySoundEffector>(*this);
}
std::unique_ptr<Effector> PlayParticleEffectorData::CreateEffector(Engine::Object& object, bool) const
{
    return std::make_unique<PlayParticleEffector>(*this, object);
}

void StartingEffector::ProcessPlayForward(float value)
{
    bool hasBegun = value > 0;
    if (hasBegun && !hasStarted_) Start();
    // Back at 0 or below, the effector is ready to start again, but what it started isn't ended
    // here.
    hasStarted_ = hasBegun;
}

void StartingEffector::Reset()
{
    End();
    hasStarted_ = false;
}

void PlaySoundEffector::Start()
{
    if (data_.SoundKey.empty()) return Log::Error("Audio key is not filled");
    auto* audio = Core::Audio();
    source_ = audio ? audio->Play(data_.SoundKey) : nullptr;
}

void PlaySoundEffector::End()
{
    // Emptied first, so a second End does nothing; it is also null if there was no audio to play
    // it.
    if (auto source = std::exchange(source_, nullptr)) source->Stop();
}

void PlayParticleEffector::Start()
{
    auto& path = data_.ParticleSystemSceneObject;
    auto* object = object_ && !path.empty() ? object_->FindChild(path) : object_.Get();
    if (!object) return Log::Error("Particle system object is null");
    // Kept for End, which has nothing to do if the search failed.
    particles_ = object->Find<Engine::Particles>();
    if (!particles_) return Log::Error("Particle system not found in object");
    particles_->isEmitting = true;
    particles_->Restart();
}

void PlayParticleEffector::End()
{
    if (!particles_) return;
    particles_->isEmitting = false;
    particles_->Clear();
}

}  // namespace Halvene::Effects
