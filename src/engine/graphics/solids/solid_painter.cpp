/*
 * Sorts the visible solids and draws them in batches. BeginFrame lists all active solids once a
 * frame, with bounding spheres that every view tests. For each camera, Gather fills the batches of
 * opaque solids and the list of transparent ones, and redraws the shadow map if another sun needs
 * it. DrawOpaque and DrawTransparent then draw what the last Gather left, so they must follow it
 * before another camera is gathered.
 */
#include "engine/graphics/solids/solid_painter.h"

#include "engine/graphics/camera.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/frustum.h"
#include "engine/graphics/stage.h"
#include "engine/graphics/sun.h"
#include "engine/objects/object.h"

#include <glm/geometric.hpp>
#include <glm/matrix.hpp>
#include <glm/trigonometric.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
// Tells a solid with a line from those around it. Those without a line share the background's 0; neighbours in the tree share a number only
// if they are joined.
float NumberOf(const Solid& solid)
{
    // Climbs from joined solid to joined solid up to the first that isn't joined and takes its
    // number, even if that is 0.
    auto* parent = solid.joinsAbove ? solid.GetObject().Parent() : nullptr;
    auto* above = parent ? parent->FindAbove<Solid>() : nullptr;
    if (above) return NumberOf(*above);
    // The 1 that is added keeps 0 free for solids without a line: id 65535 gives 1, not 0.
    return solid.line > 0 ? static_cast<float>(solid.InstanceId() % 65535 + 1) : 0;
}

SolidCopy CopyOf(const Solid& solid)
{
    // GLM stores columns, the copy holds rows. The fourth row is left out, as it is 0, 0, 0, 1 for
    // a matrix that only places things.
    auto rows = glm::transpose(solid.GetTransform().LocalToWorld());
    return {{rows[0], rows[1], rows[2]},
            PackColor(solid.color),
            PackColor(solid.secondColor),
            {NumberOf(solid), solid.line, solid.isLit ? 1.0f : 0.0f, solid.patternSize}};
}

bool IsMirrored(const SolidCopy& copy)
{
    // The sign of the determinant: a scale of -1 on one axis mirrors, on two axes it is only a
    // turn.
    return glm::dot(glm::cross(Vector3(copy.place[0]), Vector3(copy.place[1])), Vector3(copy.place[2])) < 0;
}

// A net counts even in a solid color, because one sees through its gaps.
bool IsTransparent(const Solid& solid) { return solid.color.a < 1 || solid.pattern == Pattern::Net; }

// The sun where the camera is: a stage's figures don't turn blue because it is night behind their window.
const Sun* SunAt(const Camera& camera)
{
    // Null outside of any stage, which then matches only suns that are outside as well.
    auto* stage = camera.GetObject().FindAbove<Stage>();
    auto isHere = [stage](Sun* sun) { return sun->GetObject().FindAbove<Stage>() == stage; };
    auto sun = std::ranges::find_if(Sun::Active(), isHere);
    return sun == Sun::Active().end() ? nullptr : *sun;
}
}  // namespace

void SolidPainter::BeginFrame()
{
    placed_.clear();
    for (auto* solid : Solid::Active()) {
        auto& place = solid->GetTransform().LocalToWorld();
        // The longest axis, so that the sphere still holds a solid with uneven scale: 1 by 3 by 1
        // gives 3.
        float scale = std::max({glm::length(place[0]), glm::length(place[1]), glm::length(place[2])});
        int form = solid->FormNumber();
        placed_.push_back({solid, form, place[3], meshes_.Of(form).Radius() * scale});
    }
    // Makes the first camera that needs shadows draw them anew, as solids may have moved since the
    // last frame.
    shadowing_ = nullptr;
}

template <class Visit> void SolidPainter::ForEachWithin(const Matrix4& toClip, Visit visit)
{
    Frustum space(toClip);
    for (auto& one : placed_)
        if (space.Sees(one.middle, one.radius)) visit(*one.solid, one.form);
}

void SolidPainter::DrawShadows(const Matrix4& toClip)
{
    // Emptied but not removed, so the lists keep their memory from frame to frame. That is why
    // empty ones are skipped below.
    for (auto& [form, copies] : casting_) copies.clear();
    // Tested against the sun's view, not the camera's: a solid outside the picture can still throw
    // its shadow into it.
    ForEachWithin(toClip, [&](Solid& solid, int form) {
        if (solid.castsShadow && !IsTransparent(solid)) casting_[form].push_back(CopyOf(solid));
    });
    shadows_.Bind();
    shadows_.Clear({});
    shadowShader_.Use();
    shadowShader_.Set("toClip", toClip);
    for (auto& [form, copies] : casting_)
        if (!copies.empty()) DrawOpaque(meshes_.ForShadowOf(form), copies);
}

void SolidPainter::DrawOpaque(SolidMesh& mesh, std::span<const SolidCopy> copies)
{
    // Mirroring turns the corners round, so front faces would be taken for back faces. One such
    // copy makes the whole batch show both.
    bool showsBack = !mesh.IsClosed() || std::ranges::any_of(copies, IsMirrored);
    DrawState{.testsDepth = true, .writesDepth = true, .faces = showsBack ? Faces::Both : Faces::Front}.Apply();
    mesh.Draw(copies);
}

bool SolidPainter::Gather(const Camera& camera)
{
    for (auto& [batch, copies] : batches_) copies.clear();
    transparent_.clear();
    bool hasOpaque = false, showsShadows = false;
    auto eye = camera.GetTransform().Position(), forward = camera.GetTransform().Forward();
    ForEachWithin(camera.ToClip(), [&](Solid& solid, int form) {
        if (!camera.Sees(solid.GetObject())) return;
        showsShadows = showsShadows || solid.receivesShadow;
        if (!IsTransparent(solid)) {
            batches_[{SolidShaders::LookOf(solid), form}].push_back(CopyOf(solid));
            // Solids with alpha 0 land in neither list. The others are listed with their distance
            // along the view for sorting.
            hasOpaque = true;
        } else if (solid.color.a > 0) transparent_.emplace_back(glm::dot(solid.GetTransform().Position() - eye, forward), &solid);
    });
    auto* sun = showsShadows ? SunAt(camera) : nullptr;
    // Cameras that share a sun use one map per frame. Drawing it binds another target, so Gather
    // has to come before the scene's own surfaces are bound.
    if (sun && std::exchange(shadowing_, sun) != sun) DrawShadows(sun->ToShadowMap());
    return hasOpaque || !transparent_.empty();
}

void SolidPainter::Use(const SolidShaders::Look& look, const Camera& camera, int height)
{
    auto& shader = shaders_.Find(look);
    shader.Use();
    shader.Set("toClip", camera.ToClip());
    bool isPerspective = camera.projection == Projection::Perspective;
    // For perspective this is half the height seen at a distance of 1 metre: 90 degrees and 1080
    // pixels give 540 pixels per metre. An orthographic size of 5 gives 108 at any distance.
    float halfHeight = isPerspective ? std::tan(glm::radians(camera.fieldOfView) / 2) : camera.orthographicSize;
    shader.Set("pixelsPerMetre", static_cast<float>(height) / 2 / halfHeight);
    shader.Set("shadows", 0);
    auto* own = SunAt(camera);
    // Without a sun of its own, a camera borrows the direction and shade of the first one, but no
    // shadow or ambient color, since Gather draws no map for it.
    auto* sun = own || Sun::Active().empty() ? own : Sun::Active().front();
    shader.Set("toShadow", sun ? sun->ToShadowMap() : Matrix4(1));
    shader.Set("toSun", sun ? -sun->GetTransform().Forward() : Vector3(0, 1, 0));
    shader.Set("darkness", sun ? Vector2(sun->shade, own ? sun->shadow : 0) : Vector2(0));
    shader.Set("ambient", own ? own->ambient : Color{});
}

void SolidPainter::DrawOpaque(const Camera& camera, int height)
{
    shadows_.Content().Bind(0);
    const SolidShaders::Look* used = nullptr;
    for (auto& [batch, copies] : batches_) {
        if (copies.empty()) continue;
        // Consecutive batches with the same look share one setup of the shader.
        if (!used || *used != batch.first) Use(batch.first, camera, height);
        used = &batch.first;
        DrawOpaque(meshes_.Of(batch.second), copies);
    }
}

void SolidPainter::DrawTransparent(const Camera& camera, int height)
{
    if (transparent_.empty()) return;
    // Farthest first, so that nearer solids are blended over those behind them. This order is also
    // why they are drawn one by one.
    std::ranges::sort(transparent_, std::greater{}, &std::pair<float, Solid*>::first);
    shadows_.Content().Bind(0);
    for (auto& [distance, solid] : transparent_) {
        auto copy = CopyOf(*solid);
        // Only the outside is drawn, or a solid's far side would show through its near one. On a
        // mirrored solid, the outside is what counts as the back.
        auto outside = IsMirrored(copy) ? Faces::Back : Faces::Front;
        bool isSheet = solid->shape == SolidShape::Plane;
        DrawState{.blend = Blend::Over, .testsDepth = true, .faces = isSheet ? Faces::Both : outside}.Apply();
        Use(SolidShaders::LookOf(*solid), camera, height);
        meshes_.Of(solid->FormNumber()).Draw({&copy, 1});
    }
}

}  // namespace Engine
