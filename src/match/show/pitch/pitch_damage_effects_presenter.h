// The debris on both halves of the pitch. Each arena has its own.
#pragma once
#include "match/show/pitch/team_damage_effects_presenter.h"
#include "meta/characters/team/positions.h"

#include <array>

namespace Tarnwick::Pellaro::Ingame {

class PitchDamageEffectsPresenter final : public Engine::Component {
public:
    void Setup(const std::string& damageEffects);          // the template of the debris, none of which is visible yet
    void ShowDamage(TeamId team, Engine::Vector3 source);  // on the half that the team defends

private:
    std::vector<Engine::Handle<Engine::Object>> _halves;  // ours, theirs

    std::string template_;
    std::array<Engine::Handle<TeamDamageEffectsPresenter>, 2> shown_;

public:
    FIELDS(PitchDamageEffectsPresenter, _halves)
};

}  // namespace Tarnwick::Pellaro::Ingame
