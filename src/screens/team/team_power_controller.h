#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/characters/team/team_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// Two levels of power fill a star. Stars count from 0; the lowest level fills half of the first one.
float FillOfStar(int star, int teamPowerLevel);

// The team's power, and the stars that it is worth.
class TeamWindowPowerController final : public Engine::Component {
public:
    void Inject(const Team::TeamFacade& team) { team_ = &team; }
    void Follow(Engine::Subscriptions& shown)
    {
        team_->TeamPower().Subscribe({shown, this, &TeamWindowPowerController::SetupTeamPower}, withCall);
    }

private:
    void SetupTeamPower(int teamPower);

    const Team::TeamFacade* team_ = nullptr;

    Engine::Handle<Halvene::UI::Label> _powerValueText;
    std::vector<Engine::Handle<Engine::Image>> _stars;

public:
    FIELDS(TeamWindowPowerController, _powerValueText, _stars)
};

}  // namespace Tarnwick::Pellaro::UI
