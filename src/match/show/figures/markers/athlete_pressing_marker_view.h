// The area in front of a figure that is about to take the ball from somebody, and how close it is to succeeding.
#pragma once
#include "engine/graphics/solids/solid.h"
#include "match/character/ingame_characters_facade.h"
#include "match/show/figures/figure_view.h"

namespace Tarnwick::Pellaro::Ingame {

class AthletePressingMarkerView final : public FigureView {
public:
    void Inject(IngameCharactersFacade& characters) { settings_ = &characters.AthleteSharedSettings().PressingSettings; }
    void OnUpdate() override;

private:
    void Begin() override;

    struct Colors {
        Engine::Color progress, targeting;
        FIELDS(Colors, progress, targeting)
    };

    Engine::Handle<Engine::Solid> _cone;
    Engine::Handle<Engine::Solid> _progress;
    Colors _player;
    Colors _enemy;
    Engine::Color _lookingForTarget;

    const AthleteSharedPressingSettings* settings_ = nullptr;

public:
    FIELDS(AthletePressingMarkerView, _cone, _progress, _player, _enemy, _lookingForTarget)
};

}  // namespace Tarnwick::Pellaro::Ingame
