#include "engine/graphics/solids/solid_painter.h"

#include "engine/graphics/camera.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/frustum.h"
#include "engine/graphics/sun.h"
#include "engine/objects/object.h"

#include <glm/geometric.hpp>
#include <glm/matrix.hpp>
#include <glm/trigonometric.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
// Tells a solid with a line from those around it. All without one share the background's 0; neighbours in the tree never share theirs.
float NumberOf(const Solid& solid)
{
    auto* parent = solid.joinsAbove ? solid.GetObject().Parent() : nullptr;
    auto* above = parent ? parent->FindAbove<Solid>() : nullptr;
    if (above) return NumberOf(*above);
    return solid.line > 0 ? static_cast<float>(solid.InstanceId() % 65535 + 1) : 0;
}

SolidCopy CopyOf(const Solid& solid)
{
    auto rows = glm::transpose(solid.GetTransform().LocalToWorld());
    return {{rows[0], rows[1], rows[2]},
            PackColor(solid.color),
            PackColor(solid.secondColor),
            {NumberOf(solid), solid.line, solid.isLit ? 1.0f : 0.0f, solid.patternSize}};
}

bool IsTransparent(const Solid& solid) { return solid.color.a < 1 || solid.pattern == Pattern::Net; }
}  // namespace

void SolidPainter::Gather(const Camera& camera)
{
    for (auto& [batch, copies] : batches_) copies.clear();
    transparent_.clear();
    auto eye = camera.GetTransform().Position(), forward = camera.GetTransform().Forward();
    Frustum seen(camera.ToClip());
    for (auto* solid : Solid::Active()) {
        auto& mesh = meshes_.Of(solid->FormNumber());
        auto& place = solid->GetTransform().LocalToWorld();
        float scale = std::max({glm::length(place[0]), glm::length(place[1]), glm::length(place[2])});
        if (!camera.Sees(solid->GetObject()) || !seen.Sees(place[3], mesh.Radius() * scale)) continue;
        if (!IsTransparent(*solid)) batches_[{SolidShaders::LookOf(*solid), solid->FormNumber()}].push_back(CopyOf(*solid));
        else if (solid->color.a > 0) transparent_.emplace_back(glm::dot(solid->GetTransform().Position() - eye, forward), solid);
    }
}

void SolidPainter::DrawShadows()
{
    shadows_.Bind();
    shadows_.Clear({});
    if (Sun::Active().empty()) return;
    for (auto& [batch, copies] : batches_) copies.clear();
    for (auto* solid : Solid::Active())
        if (solid->castsShadow && !IsTransparent(*solid)) batches_[{{}, solid->FormNumber()}].push_back(CopyOf(*solid));
    DrawState{.testsDepth = true, .writesDepth = true}.Apply();
    shadowShader_.Use();
    shadowShader_.Set("toClip", Sun::Active().front()->ToShadowMap());
    for (auto& [batch, copies] : batches_) meshes_.Of(batch.second).Draw(copies);
}

void SolidPainter::Use(const SolidShaders::Look& look, const Camera& camera, int height)
{
    auto& shader = shaders_.Find(look);
    shader.Use();
    shader.Set("toClip", camera.ToClip());
    bool isPerspective = camera.projection == Projection::Perspective;
    float halfHeight = isPerspective ? std::tan(glm::radians(camera.fieldOfView) / 2) : camera.orthographicSize;
    shader.Set("pixelsPerMetre", static_cast<float>(height) / 2 / halfHeight);
    shader.Set("shadows", 0);
    auto* sun = Sun::Active().empty() ? nullptr : Sun::Active().front();
    shader.Set("toShadow", sun ? sun->ToShadowMap() : Matrix4(1));
    shader.Set("toSun", sun ? -sun->GetTransform().Forward() : Vector3(0, 1, 0));
    shader.Set("darkness", sun ? Vector2(sun->shade, sun->shadow) : Vector2(0));
    shader.Set("ambient", sun ? sun->ambient : Color{});
}

void SolidPainter::DrawOpaque(const Camera& camera, int height)
{
    Gather(camera);
    shadows_.Content().Bind(0);
    DrawState{.testsDepth = true, .writesDepth = true}.Apply();
    const SolidShaders::Look* used = nullptr;
    for (auto& [batch, copies] : batches_) {
        if (copies.empty()) continue;
        if (!used || *used != batch.first) Use(batch.first, camera, height);
        used = &batch.first;
        meshes_.Of(batch.second).Draw(copies);
    }
}

void SolidPainter::DrawTransparent(const Camera& camera, int height)
{
    if (transparent_.empty()) return;
    std::ranges::sort(transparent_, std::greater{}, &std::pair<float, Solid*>::first);
    shadows_.Content().Bind(0);
    for (auto& [distance, solid] : transparent_) {
        bool isSheet = solid->shape == SolidShape::Plane;
        DrawState{.blend = Blend::Over, .testsDepth = true, .faces = isSheet ? Faces::Both : Faces::Front}.Apply();
        Use(SolidShaders::LookOf(*solid), camera, height);
        auto copy = CopyOf(*solid);
        meshes_.Of(solid->FormNumber()).Draw({&copy, 1});
    }
}

}  // namespace Engine
