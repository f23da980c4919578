/*
 * Moves a cloud of particles and turns it into flat quads. Each update first moves, ages and
 * removes the existing particles, then adds those that bursts and the steady rate call for, and
 * Draw paints what Shown computes. Between frames time_ holds the place within the emission
 * period, and owed_ the fraction of a particle not yet emitted.
 */
#include "engine/graphics/flat/particles.h"

#include "engine/graphics/flat/flat_glyphs.h"
#include "engine/objects/object.h"
#include "engine/time/clock.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include <cmath>

namespace Engine {

void Particles::OnEnabled()
{
    Flat::OnEnabled();
    random_.Seed(static_cast<std::uint64_t>(InstanceId()));  // not the game's random numbers, which must not depend on what is shown
    Restart();
}

void Particles::OnDisabled()
{
    Flat::OnDisabled();
    Clear();
}

void Particles::Restart() { time_ = owed_ = 0; }

Color Particles::PickColor()
{
    if (colorMode == ColorMode::TwoColors) return Mix(color, secondColor, random_.Value());
    // An empty palette falls through to the plain color, so there is no index into nothing.
    if (colorMode == ColorMode::Palette && !palette.empty())
        return palette[static_cast<std::size_t>(random_.Below(0, static_cast<int>(palette.size())))];
    return color;
}

void Particles::Emit(int count)
{
    // An object with a Rect is on a canvas: its particles stay in local coordinates, without
    // rotation or scale. Otherwise the position, direction and size are converted to world space
    // here, once.
    auto& place = GetTransform();
    bool isInWorld = !place.Rect();
    auto turned = isInWorld ? place.WorldRotation() : noRotation;
    float scale = isInWorld ? place.WorldScale().y : 1;
    for (; count > 0; --count) {
        float tilt = glm::radians(random_.Between(0.0f, angle)), turn = random_.Between(0.0f, 6.2831853f);
        // A unit vector, so its factor is the exact speed. A tilt of 0 gives (0, 1, 0), the up
        // axis; 90 degrees lies flat, at whatever turn was picked.
        Vector3 direction{std::sin(tilt) * std::cos(turn), std::cos(tilt), std::sin(tilt) * std::sin(turn)};
        auto start = random_.InsideUnitBall() * radius;
        particles_.push_back({isInWorld ? place.ToWorld(start) : start, turned * direction * random_.Between(speed.x, speed.y), 0,
                              random_.Between(lifetime.x, lifetime.y), random_.Between(size.x, size.y) * scale, PickColor()});
    }
}

void Particles::EmitDue(float from, float to)
{
    for (auto& burst : bursts)
        if (burst.time >= from && burst.time < to) Emit(random_.Below(burst.minCount, burst.maxCount + 1));
    // At a rate of 10 and frames of 0.04 s, 0.4 is owed per frame: the third reaches 1.2, emits
    // one and keeps 0.2.
    owed_ += rate * (std::min(to, duration) - from);
    Emit(static_cast<int>(owed_));
    owed_ -= std::floor(owed_);
}

void Particles::OnUpdate()
{
    auto& clock = Clock::Current();
    float delta = ignoresTimeScale ? clock.UnscaledDelta() : clock.Delta();
    // Without drag the quotient would be 0 / 0; its limit is delta. With a drag of 2 and a delta
    // of 0.5, kept is 0.37 and falling 0.32.
    float kept = std::exp(-drag * delta), falling = drag > 0 ? (1 - kept) / drag : delta;  // they fly equally far at any frame rate
    for (auto& particle : particles_) {
        particle.age += delta;
        auto velocity = particle.velocity * kept - Vector3(0, gravity * falling, 0);
        // The mean of the old and the new velocity, so the new one must not be stored before this.
        particle.position += (particle.velocity + velocity) * (delta / 2);
        particle.velocity = velocity;
    }
    std::erase_if(particles_, [](const Particle& particle) { return particle.age >= particle.lifetime; });

    // After the movement, so that new particles are first shown where they start, at age 0.
    if (isEmitting && time_ < duration) EmitDue(time_, time_ + delta);
    time_ += delta;
    if (isLooping && time_ >= duration) time_ = 0;
}

std::vector<Particles::Look> Particles::Shown() const
{
    std::vector<Look> shown;
    shown.reserve(particles_.size());
    for (auto& particle : particles_) {
        float share = particle.age / particle.lifetime;
        // The size changes evenly, but the opacity stays full for two thirds of the life and then
        // drops to 0: at a share of 5/6 it is half.
        shown.push_back({particle.position, particle.size * glm::mix(1.0f, endSize, share),
                         particle.color.WithAlpha(particle.color.a * std::min(1.0f, (1 - share) * 3))});
    }
    return shown;
}

void Particles::Draw(FlatQuads& quads, const Eye& eye)
{
    for (auto& [position, width, shown] : Shown()) {
        auto right = eye.right * (width / 2), up = eye.up * (width / 2);
        if (sprite) AddEmoji(quads, sprite, position, right, up, shown);
        else AddShape(quads, shape, position, right, up, shown);
    }
}

}  // namespace Engine
