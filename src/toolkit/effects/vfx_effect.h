// A visual effect made of particles, trails, objects and further effects. Its template lists them; code shows it for a time or until it
// is stopped.
#pragma once
#include "engine/animation/animation.h"
#include "engine/graphics/flat/lines.h"
#include "engine/graphics/flat/particles.h"
#include "engine/objects/object.h"

namespace Tarnwick::inline Utilities {

class VfxEffect : public Engine::Component {
public:
    void Show();
    // Shows the effect for `duration` seconds (below 0: its own duration), until cancelled or until the next ShowAsync; the task then ends.
    // The effect runs even if nobody awaits it.
    Engine::Task<> ShowAsync(bool useStopEmit = false, float duration = -1, Engine::CancellationToken token = {});
    void Stop();      // at once
    void StopEmit();  // existing particles and trails fade out
    bool IsShown() const { return isShown_; }
    void TriggerBurst(int particlesCount = 0);  // from each of its particle systems that has bursts; 0: as many as in the first of them

    VfxEffect& SetParticlesColor(Engine::Color color, bool forceToSingleColorMode = false);
    VfxEffect& SetParticlesTwoColors(Engine::Color least, Engine::Color most, bool force = false);
    VfxEffect& SetSpritesAlpha(float alpha);
    VfxEffect& SetPosition(Engine::Vector3 position);
    VfxEffect& SetForward(Engine::Vector3 forward);
    VfxEffect& SetParent(Engine::Object* parent, Engine::Placement placement);
    VfxEffect& SetFollowTransform(Engine::Object& toFollow);  // until the effect is disabled
    void SetActive(bool active) { GetObject().SetActive(active); }
    VfxEffect& Duplicate() const;

    void OnCreated() override { Prepare(); }
    void OnEnabled() override;
    void OnUpdate() override;
    void OnDisabled() override { followed_ = nullptr; }
    void OnDestroyed() override;

private:
    static Engine::Task<> ShowFor(Engine::Handle<VfxEffect> effect, bool useStopEmit, float seconds, Engine::CancellationToken token);
    void Prepare();
    void SetPartsActive(bool active);
    void SetEmitting(bool emits);

    bool _playOnEnable = false;
    float _defaultDuration = 3;  // seconds of real time
    std::vector<Engine::Handle<Engine::Particles>> _particleSystems;
    std::vector<Engine::Handle<Engine::Trail>> _trails;
    std::vector<Engine::Handle<Engine::Object>> _objects;
    std::vector<Engine::Handle<VfxEffect>> _effects;
    Engine::Handle<Engine::Animation> _animation;
    std::string _animationName;

    bool isShown_ = false;
    bool isDestroyed_ = false;
    Engine::CancellationSource showing_;
    Engine::Handle<Engine::Object> followed_;

public:
    FIELDS(VfxEffect, _playOnEnable, _defaultDuration, _particleSystems, _trails, _objects, _effects, _animation, _animationName)
};

}  // namespace Tarnwick::inline Utilities
