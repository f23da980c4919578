#pragma once
#include "debug/drawing/debug_arrow.h"
#include "engine/objects/component.h"
#include "match_ai/minds/ai_management_facade.h"

namespace Tarnwick::Pellaro::DebugDrawing {

struct DebugForceColor {
    Ingame::BoidForceCase _forceCase{};
    Engine::Color _color;
    FIELDS(DebugForceColor, _forceCase, _color)
};

// Shows what goes on in the figures that nobody steers: over their heads what they are doing, around them the forces that draw or drive
// them, and in yellow where these lead together.
class DrawAthleteForcesPresenter final : public Engine::Component {
public:
    void Inject(const Ingame::IngameCharactersFacade& characters, const Ingame::AiManagementFacade& minds)
    {
        characters_ = &characters;
        minds_ = &minds;
    }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    using ForceCase = Ingame::BoidForceCase;
    std::vector<const Ingame::AiFacade*> MindsAtWork() const;
    bool IsShown(Engine::Vector3 force) const;
    Engine::Color ColorOf(ForceCase forceCase) const;
    void DrawForces(Gizmos& gizmos);
    void DrawForces(Gizmos& gizmos, const Ingame::AiFacade& mind) const;
    void DrawTexts();
    void DrawLegend() const;

    const Ingame::IngameCharactersFacade* characters_ = nullptr;
    const Ingame::AiManagementFacade* minds_ = nullptr;
    std::vector<DebugForceColor> _forceColors;
    FloatRange _magnitudesToDisplay{0.3f, 100};
    DebugArrow _arrow;

public:
    FIELDS(DrawAthleteForcesPresenter, _forceColors, _magnitudesToDisplay, _arrow)
};

}  // namespace Tarnwick::Pellaro::DebugDrawing
