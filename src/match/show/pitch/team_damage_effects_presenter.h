// The debris on a team's half: more with each goal against it.
#pragma once
#include "match/show/pitch/team_damage_element_presenter.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::Ingame {

// Elements appear in the order of the list, so that order decides which places fill first. Once
// all are shown, further damage changes nothing until Clear.
class TeamDamageEffectsPresenter final : public Engine::Component {
public:
    // With five elements, the first two calls show two each, the third shows the last one and a
    // fourth none.
    void ShowDamage(Engine::Vector3 source)
    {
        int left = ElementsToShowPerDamage;
        for (auto& element : _elements) {
            if (left == 0 || element->IsShown()) continue;
            // Each piece draws its own duration, so that a pair rarely lands together.
            element->Show(source, _elementFlyDurationRange.GetRandom(), *_landingEffect);
            --left;
        }
    }
    void Clear()
    {
        for (auto& element : _elements) element->Hide();
    }

private:
    static constexpr int ElementsToShowPerDamage = 2;

    std::vector<Engine::Handle<TeamDamageElementPresenter>> _elements;
    FloatRange _elementFlyDurationRange{0.1f, 0.6f};  // seconds
    Engine::Handle<VfxEffect> _landingEffect;

public:
    FIELDS(TeamDamageEffectsPresenter, _elements, _elementFlyDurationRange, _landingEffect)
};

}  // namespace Tarnwick::Pellaro::Ingame
