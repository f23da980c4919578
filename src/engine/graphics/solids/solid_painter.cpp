#include "engine/graphics/solids/solid_painter.h"

#include "engine/graphics/camera.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/sun.h"
#include "engine/objects/object.h"

#include <glm/geometric.hpp>
#include <glm/matrix.hpp>
#include <glm/trigonometric.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
std::uint32_t Pack(Color color)
{
    std::uint32_t packed = 0;
    int shift = 0;
    for (float part : {color.r, color.g, color.b, color.a}) {
        packed |= static_cast<std::uint32_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f) << shift;
        shift += 8;
    }
    return packed;
}

SolidCopy CopyOf(const Solid& solid)
{
    auto rows = glm::transpose(solid.GetTransform().LocalToWorld());
    // Neighbours in the scene get numbers that lie apart; 0 is the background's.
    auto number = static_cast<float>(solid.InstanceId() * 37 % 255 + 1) / 255;
    float pattern = static_cast<float>(solid.pattern) + 1;
    return {{rows[0], rows[1], rows[2]}, Pack(solid.color), Pack(solid.secondColor),
            {number, solid.line, solid.isLit ? pattern : -pattern, solid.patternSize}};
}

bool IsTransparent(const Solid& solid) { return solid.color.a < 1 || solid.pattern == Pattern::Net; }
}  // namespace

void SolidPainter::Gather(const Camera* camera)
{
    for (auto& copies : copies_) copies.clear();
    transparent_.clear();
    for (auto* solid : Solid::Active()) {
        if (camera ? !camera->Sees(solid->GetObject()) : !solid->castsShadow) continue;
        if (IsTransparent(*solid)) {
            if (!camera || solid->color.a <= 0) continue;
            auto& eye = camera->GetTransform();
            transparent_.emplace_back(glm::dot(solid->GetTransform().Position() - eye.Position(), eye.Forward()), solid);
            continue;
        }
        auto mesh = static_cast<std::size_t>(meshes_.MeshOf(*solid));
        if (copies_.size() <= mesh) copies_.resize(mesh + 1);
        copies_[mesh].push_back(CopyOf(*solid));
    }
}

void SolidPainter::DrawGathered()
{
    for (std::size_t mesh = 0; mesh < copies_.size(); ++mesh) {
        if (copies_[mesh].empty()) continue;
        meshes_.SetCopies(static_cast<int>(mesh), copies_[mesh]);
        meshes_.Draw(static_cast<int>(mesh), 0, static_cast<int>(copies_[mesh].size()));
    }
}

void SolidPainter::DrawShadows()
{
    shadows_.Bind();
    shadows_.Clear({});
    if (Sun::Active().empty()) return;
    Gather(nullptr);
    DrawState{.testsDepth = true, .writesDepth = true}.Apply();
    shadowShader_.Use();
    shadowShader_.Set("toClip", Sun::Active().front()->ToShadowMap());
    DrawGathered();
}

void SolidPainter::Prepare(const Camera& camera)
{
    solidShader_.Use();
    solidShader_.Set("toClip", camera.ToClip());
    bool isPerspective = camera.projection == Projection::Perspective;
    float halfHeight = isPerspective ? std::tan(glm::radians(camera.fieldOfView) / 2) : camera.orthographicSize;
    solidShader_.Set("pixelsPerMetre", camera.TargetSize().y / 2 / halfHeight);
    shadows_.Content().Bind(0);
    solidShader_.Set("shadows", 0);
    auto* sun = Sun::Active().empty() ? nullptr : Sun::Active().front();
    solidShader_.Set("toShadow", sun ? sun->ToShadowMap() : Matrix4(1));
    solidShader_.Set("toSun", sun ? -sun->GetTransform().Forward() : Vector3(0, 1, 0));
    solidShader_.Set("darkness", sun ? Vector2(sun->shade, sun->shadow) : Vector2(0));
    solidShader_.Set("ambient", sun ? sun->ambient : Color{});
}

void SolidPainter::DrawOpaque(const Camera& camera)
{
    Gather(&camera);
    Prepare(camera);
    DrawState{.testsDepth = true, .writesDepth = true}.Apply();
    DrawGathered();
}

void SolidPainter::DrawTransparent(const Camera& camera)
{
    if (transparent_.empty()) return;
    std::ranges::sort(transparent_, std::greater{}, &std::pair<float, Solid*>::first);
    Prepare(camera);
    DrawState{.blend = Blend::Over, .testsDepth = true}.Apply();
    for (auto& [distance, solid] : transparent_) {
        auto copy = CopyOf(*solid);
        int mesh = meshes_.MeshOf(*solid);
        meshes_.SetCopies(mesh, {&copy, 1});
        meshes_.Draw(mesh, 0, 1);
    }
}

}  // namespace Engine
