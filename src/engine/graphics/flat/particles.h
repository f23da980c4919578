// Small things that fly off, fade and vanish. In the world they don't follow their object once emitted; on a canvas they need a
// ParticleImage beside them.
#pragma once
#include "engine/graphics/flat/flat.h"
#include "engine/look/sprite.h"
#include "engine/values/random.h"

namespace Engine {

enum class ColorMode { Single, TwoColors, Palette };  // one color; any mix of two; one of a list
ENUMERATORS(ColorMode, Single, TwoColors, Palette)

struct Burst {
    float time = 0;  // seconds after emission starts
    int minCount = 10, maxCount = 10;
    FIELDS(Burst, time, minCount, maxCount)
};

class Particles final : public Flat {
public:
    bool isEmitting = true;  // if false, existing particles still go on until they fade
    bool isLooping = true;   // starts again after its duration
    float duration = 1;      // of emission, in seconds
    float rate = 10;         // particles per second
    std::vector<Burst> bursts;

    Vector2 lifetime{0.5f, 1};  // seconds; minimum and maximum, as for speed and size
    Vector2 speed{1, 2};
    Vector2 size{0.1f, 0.2f};
    float endSize = 0;  // as a share of the initial size
    float angle = 25;   // degrees by which their direction may differ from the object's up axis
    float radius = 0;   // of the sphere in which they start
    float gravity = 0;  // downwards, in metres per second squared
    float drag = 0;     // rate at which the speed decays, per second
    bool ignoresTimeScale = false;
    ColorMode colorMode = ColorMode::Single;
    Color color, secondColor;
    std::vector<Color> palette;
    FlatShape shape = FlatShape::Disc;
    Sprite sprite;  // instead of the shape
    FIELDS(Particles, isEmitting, isLooping, duration, rate, bursts, lifetime, speed, size, endSize, angle, radius, gravity, drag,
           ignoresTimeScale, colorMode, color, secondColor, palette, shape, sprite)

    void Emit(int count);
    void Restart();  // restarts emission; existing particles stay
    void Clear() { particles_.clear(); }
    int Count() const { return static_cast<int>(particles_.size()); }
    struct Look {
        Vector3 position;
        float size;
        Color color;
    };
    std::vector<Look> Shown() const;

    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;
    void Draw(FlatQuads& quads, const Eye& eye) override;

private:
    struct Particle {
        Vector3 position, velocity;
        float age, lifetime, size;
        Color color;
    };
    Color PickColor();
    void EmitDue(float from, float to);

    std::vector<Particle> particles_;
    Random random_{1};
    float time_ = 0;  // since emission started
    float owed_ = 0;  // fraction of a particle, left over from the last frame
};

}  // namespace Engine
