// Draws debug views while an open scene contains a GuiDrawer. Systems register what they draw, and unregister it when they are disposed:
//     GuiDrawer::RegisterOnGizmos({this, &KickTargetSystem::DrawTarget});    void DrawTarget(Gizmos& gizmos)
#pragma once
#include "engine/graphics/flat/flat.h"
#include "toolkit/debug/gizmos.h"

namespace Tarnwick::inline Utilities {

class GuiDrawer : public Engine::Flat {
public:
    // Called once a frame, to draw with functions of Dear ImGui.
    static void RegisterOnGui(Engine::Action<void()> action);
    static void UnRegisterOnGui(const Engine::Action<void()>& action);
    // Called once for each camera that sees the drawer.
    static void RegisterOnGizmos(Gizmos::Drawing action);
    static void UnRegisterOnGizmos(const Gizmos::Drawing& action);

    static bool HasGui();
    static void DrawGui();  // within a frame of ImGui

    void OnEnabled() override;
    void OnDisabled() override;
    void Draw(Engine::FlatQuads& quads, const Engine::Eye& eye) override;
    FIELDS(GuiDrawer)
};

// Shapes for the current frame only: GizmosDrawer::Instance().DrawGizmos([=](Gizmos& gizmos) { gizmos.DrawLine(from, to); });
class GizmosDrawer : public Engine::Flat {
public:
    static GizmosDrawer& Instance();  // outlives the scenes
    void DrawGizmos(Gizmos::Drawing drawAction);
    void Draw(Engine::FlatQuads& quads, const Engine::Eye& eye) override;

private:
    std::vector<Gizmos::Drawing> queue_;
    std::int64_t frame_ = 0;  // the frame that the queue is for
};

}  // namespace Tarnwick::inline Utilities
