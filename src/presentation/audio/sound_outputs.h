// The outputs of sounds: a pool of the engine's audio sources, each reused when its sound is over.
#pragma once
#include "engine/audio/audio_source.h"
#include "framework/objects/object_pool.h"

namespace Halvene::Audio {

using SoundOutput = Engine::Handle<Engine::AudioSource>;

// For sounds with a position: each source has an object of its own, which is put below the one that the sound comes from.
class AudioSceneObjectPool final : public BaseObjectPool<SoundOutput> {
public:
    AudioSceneObjectPool() : root_(Engine::Scenes::Current().Lasting().Add("AudioSceneObjectPoolRoot")) {}
    AudioSceneObjectPool(const AudioSceneObjectPool&) = delete;
    AudioSceneObjectPool& operator=(const AudioSceneObjectPool&) = delete;
    ~AudioSceneObjectPool() override
    {
        if (root_) root_->Destroy();
    }

private:
    SoundOutput CreateElement() override { return root_->AddChild("Sound").Add<Engine::AudioSource>(); }
    void DestroyElement(const SoundOutput& output) override
    {
        if (output) output->GetObject().Destroy();
    }
    void OnObjectReturned(const SoundOutput& output) override
    {
        if (!output) return;
        output->GetObject().SetParent(root_.Get());
        output->GetTransform().SetLocalPosition({});
    }
    Engine::Handle<Engine::Object> root_;
};

class SoundOutputs {
public:
    SoundOutputs(int count, int placedCount)
    {
        everywhere_.Populate(count);
        placed_.Populate(placedCount);
    }

    SoundOutput Take(Engine::Object* place)
    {
        if (!place) return everywhere_.Get();
        auto output = placed_.Get();
        output->GetObject().SetParent(place);
        output->GetTransform().SetLocalPosition({});
        return output;
    }
    void GiveBack(const SoundOutput& output)  // even if it was destroyed with its place
    {
        everywhere_.Release(output);
        placed_.Release(output);
    }

private:
    ComponentObjectPool<Engine::AudioSource> everywhere_;
    AudioSceneObjectPool placed_;
};

}  // namespace Halvene::Audio
