// Effectors that start something once per run, as soon as their span begins.
#pragma once
#include "engine/graphics/flat/particles.h"
#include "framework/neighbours/audio.h"
#include "presentation/effects/effect_data.h"
#include "presentation/effects/effectors/effector.h"

namespace Halvene::Effects {

// An empty key is reported as an error when the sound should start, and nothing plays.
struct PlaySoundEffectorData final : EffectorData {
    std::string SoundKey;
    FIELDS_OF(EffectorData, PlaySoundEffectorData, SoundKey)
    std::unique_ptr<Effector> CreateEffector(Engine::Object& object, bool isTransition) const override;
};

struct PlayParticleEffectorData final : EffectorData {
    std::string ParticleSystemSceneObject;  // path of the particles' object below the effect's object; empty: that object itself
    FIELDS_OF(EffectorData, PlayParticleEffectorData, ParticleSystemSceneObject)
    std::unique_ptr<Effector> CreateEffector(Engine::Object& object, bool isTransition) const override;
};

// Turns a series of values into one Start per run: 0, 0.1, 0.2 starts once, at 0.1. Derived
// classes only say what starting and ending mean.
class StartingEffector : public Effector {
public:
    void ProcessPlayForward(float value) final;
    // Not mirrored: the inherited 1 - value would turn 0 into 1 and start at once, before the span
    // begins.
    void ProcessPlayReversed(float value) final { ProcessPlayForward(value); }
    void Reset() final;
    // Passing true holds back the start until a value of 0 or less has come by.
    void SetStarted(bool hasStarted) final { hasStarted_ = hasStarted; }

private:
    virtual void Start() = 0;
    // Also called if Start never ran or failed, so it must cope with having nothing to end.
    virtual void End() = 0;
    bool hasStarted_ = false;
};

class PlaySoundEffector final : public StartingEffector {
public:
    explicit PlaySoundEffector(const PlaySoundEffectorData& data) : data_(data) {}

private:
    void Start() override;
    void End() override;
    const PlaySoundEffectorData& data_;
    std::shared_ptr<Audio::ICoreAudioSource> source_;
};

class PlayParticleEffector final : public StartingEffector {
public:
    PlayParticleEffector(const PlayParticleEffectorData& data, Engine::Object& object) : data_(data), object_(object) {}

private:
    void Start() override;
    void End() override;
    const PlayParticleEffectorData& data_;
    Engine::Handle<Engine::Object> object_;
    Engine::Handle<Engine::Particles> particles_;
};

}  // namespace Halvene::Effects
