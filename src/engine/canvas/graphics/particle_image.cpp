/*
 * Shows the particles of its object on a canvas by rebuilding its quads from them. OnLateUpdate
 * marks the shape as changed while there are particles, and Draw then builds each one around the
 * origin, from a sprite or a simple shape, and moves it into place.
 */
#include "engine/canvas/graphics/particle_image.h"

#include "engine/canvas/graphics/sprite_quads.h"
#include "engine/graphics/flat/particles.h"

#include <span>

namespace Engine {

namespace {
void AddShape(FlatShape shape, const Rect& area, Color color, Quads& quads)
{
    float size = area.width;
    ShapeStyle style{color, color};
    if (shape != FlatShape::Square) style.radius = size / 2;
    if (shape == FlatShape::Ring) style.thickness = size / 8;
    if (shape == FlatShape::Glow) style.softness = size / 2;
    quads.push_back(ShapeQuad(area, style));
}
}  // namespace

void ParticleImage::OnLateUpdate()
{
    auto* particles = GetObject().Find<Particles>();
    bool hasSome = particles && particles->Count() > 0;
    // One more change after the last particle is gone clears its quads.
    if (std::exchange(isShown_, hasSome) || hasSome) ShapeChanged();
}

void ParticleImage::Draw(Quads& quads, float pixelsPerUnit)
{
    auto* particles = GetObject().Find<Particles>();
    // Also rules out a division by zero in the scaling below.
    if (!particles || particles->size.y <= 0) return;
    float size = particles->size.y;  // all are drawn at this size and then scaled, since the atlas keeps each size of a glyph
    Rect area{-size / 2, -size / 2, size, size};
    for (auto& particle : particles->Shown()) {
        auto first = quads.size();
        if (particles->sprite) AddSprite(*particles->sprite.Data(), area, particle.color * color, pixelsPerUnit, quads);
        else AddShape(particles->shape, area, particle.color * color, quads);
        // Scales only the quads of this particle: with a common size of 40, one of size 10 gets a
        // factor of 0.25.
        for (auto& quad : std::span(quads).subspan(first))
            for (auto& corner : quad) corner.position = particle.position + corner.position * (particle.size / size);
    }
}

}  // namespace Engine
