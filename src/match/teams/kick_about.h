// A game without rules for the teams of a LineUp: a ball, and a finger that steers whoever of the first team holds it, gets it or is
// nearest to it.
#pragma once
#include "engine/objects/component_class.h"
#include "match/character/ingame_character_facade.h"
#include "match/kicks/kick_facade.h"
#include "toolkit/input/input_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class KickAbout final : public Engine::Component {
public:
    void Inject(MatchTeams& teams, BallsFacade& balls, KickFacade& kicks, MatchSteps& steps, InputFacade& input);
    void OnCreated() override;

private:
    void Step(float seconds);
    void Select(MatchTeam& team, IngameCharacterFacade* selected);

    MatchTeams* teams_ = nullptr;
    BallsFacade* balls_ = nullptr;
    KickFacade* kicks_ = nullptr;
    MatchSteps* steps_ = nullptr;
    InputFacade* input_ = nullptr;

public:
    FIELDS(KickAbout)
};

}  // namespace Tarnwick::Pellaro::Ingame
