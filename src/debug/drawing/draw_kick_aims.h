#pragma once
#include "engine/objects/component.h"
#include "match/character/ingame_characters_facade.h"
#include "match/kicks/kick_facade.h"
#include "toolkit/debug/gizmos.h"

namespace Tarnwick::Pellaro::DebugDrawing {

// Shows where the figures would kick: a red line from the one with the ball to its target, at its feet the chance of a shot, and the areas
// in which selected figures look for a target.
class DrawKickAims final : public Engine::Component {
public:
    void Inject(const Ingame::IngameCharactersFacade& characters, const Ingame::KickFacade& kicks)
    {
        characters_ = &characters;
        kicks_ = &kicks;
    }
    void OnEnabled() override;
    void OnDisabled() override;

    std::optional<float> GetShotChance(const Ingame::IngameCharacterFacade& character) const;  // 0 to 1; empty unless it aims at a goal

private:
    void DrawAims(Gizmos& gizmos);
    void DrawSearchArea(Gizmos& gizmos, const Ingame::IngameCharacterFacade& character) const;
    void DrawChances();

    const Ingame::IngameCharactersFacade* characters_ = nullptr;
    const Ingame::KickFacade* kicks_ = nullptr;

public:
    FIELDS(DrawKickAims)
};

}  // namespace Tarnwick::Pellaro::DebugDrawing
