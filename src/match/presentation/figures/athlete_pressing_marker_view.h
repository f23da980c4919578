// The field before whoever is about to take the ball off somebody, and how near he is to it.
#pragma once
#include "engine/graphics/solids/solid.h"
#include "match/character/ingame_characters_facade.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

class AthletePressingMarkerView final : public Engine::Component {
public:
    void Inject(IngameCharactersFacade& characters) { settings_ = &characters.AthleteSharedSettings().PressingSettings; }
    void OnCreated() override;
    void OnUpdate() override;

private:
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
    const IngameCharacterFacade* character_ = nullptr;

public:
    FIELDS(AthletePressingMarkerView, _cone, _progress, _player, _enemy, _lookingForTarget)
};

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
