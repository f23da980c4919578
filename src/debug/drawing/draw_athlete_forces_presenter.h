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

// Shows the minds of all figures but the player's hero: above their heads what they are doing, around them the forces on them, and in
// yellow the sum of these.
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
    using Minds = std::vector<const Ingame::AiFacade*>;
    Minds MindsAtWork() const;
    bool IsShown(Engine::Vector3 force) const;
    Engine::Color ColorOf(ForceCase forceCase) const;
    void Draw();
    void DrawForces(const Ingame::AiFacade& mind) const;
    void DrawTasks(const Ingame::AiFacade& mind) const;
    void DrawLegend(const Minds& minds) const;

    const Ingame::IngameCharactersFacade* characters_ = nullptr;
    const Ingame::AiManagementFacade* minds_ = nullptr;
    std::vector<DebugForceColor> _forceColors;
    FloatRange _magnitudesToDisplay{0.3f, 100};
    DebugArrow _arrow;

public:
    FIELDS(DrawAthleteForcesPresenter, _forceColors, _magnitudesToDisplay, _arrow)
};

}  // namespace Tarnwick::Pellaro::DebugDrawing
