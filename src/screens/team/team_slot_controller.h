#pragma once
#include "engine/animation/animation.h"
#include "meta/characters/team/team_facade.h"
#include "screens/characters/card_figure.h"
#include "screens/characters/character_item_controller.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// A place in the team: the figure on the pitch and, at its feet, the plate with what it gives the team.
class TeamSlotController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, const Team::TeamFacade& team)
    {
        ui_ = &ui;
        team_ = &team;
    }
    void Follow(Engine::Subscriptions& shown);
    void Refresh();

private:
    std::array<Engine::Animation*, 2> Entrance() const  // of the figure and the plate
    {
        return {&_figure->GetObject().Get<Engine::Animation>(), &GetObject().Get<Engine::Animation>()};
    }
    void ShowNewCharacter();
    void OpenDetails(CharacterItemController& plate);

    UiFacade* ui_ = nullptr;
    const Team::TeamFacade* team_ = nullptr;

    Characters::CharacterType _characterType{};
    Engine::Handle<CharacterItemController> _plate;
    Engine::Handle<CardFigure> _figure;

public:
    FIELDS(TeamSlotController, _characterType, _plate, _figure)
};

}  // namespace Tarnwick::Pellaro::UI
