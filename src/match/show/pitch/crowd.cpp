/*
 * Fills a stand with people and makes them hop. OnCreated places them and keeps their seats and
 * rhythms in people_, from which OnUpdate works out their heights by the clock.
 */
#include "match/show/pitch/crowd.h"

#include "engine/graphics/solids/paints.h"
#include "engine/templates/instantiate.h"
#include "engine/time/clock.h"
#include "engine/values/random.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

namespace Tarnwick::Pellaro::Ingame {

using namespace Engine;

void Crowd::OnCreated()
{
    if (!_fan) return;
    Random random(7);  // the same people every time
    auto pick = [&](const std::vector<Color>& colors) {
        return colors[static_cast<std::size_t>(random.Below(0, static_cast<int>(colors.size())))];
    };
    for (int row = 0; row < _rows; ++row)
        for (int seat = 0; seat < _seats; ++seat) {
            auto& person = Instantiate(*_fan, &GetObject());
            // Centres the row and moves odd and even rows a quarter of a seat apart from the
            // middle: with 30 seats, seat 0 is at -14.75 in row 0 and at -14.25 in row 1.
            float shift = static_cast<float>(seat) - static_cast<float>(_seats - 1) / 2 + (row % 2 ? 0.25f : -0.25f);
            auto place = Vector3(shift, row, row) * _step;
            person.GetTransform().SetLocalPosition(place);
            if (auto* paints = person.Find<Paints>(); paints && !_shirts.empty() && !_skins.empty()) {
                // All draws come from one generator, so adding or dropping one changes everybody
                // after it.
                paints->Set("shirt", pick(_shirts));
                paints->Set("skin", pick(_skins));
            }
            person.SetActive(true);
            people_.push_back({person, place, random.Value()});
        }
}

void Crowd::OnUpdate()
{
    auto now = static_cast<float>(Clock::Current().Now());
    for (auto& person : people_) {
        // Everybody's turn comes round again and again: whole hops, about two a second, and then a rest.
        float rate = 0.1f + person.rhythm * 0.1f, turn = std::fmod(person.rhythm * 17 + now * rate, 1.0f);
        // A rhythm of 0.5 gives a rate of 0.15, and 2.2 * 0.1 / 0.15 rounds to 1 hop. A whole
        // number brings the sine back to 0 at the end, so nobody drops into the seat with a jerk.
        float hops = std::max(1.0f, std::round(2.2f * _excitement / rate));
        float height = turn < _excitement ? std::abs(std::sin(turn / _excitement * hops * std::numbers::pi_v<float>)) * 0.35f : 0;
        // Stores the new height and compares the old one with it, so people at rest are not moved
        // again.
        if (std::exchange(person.height, height) == height || !person.object) continue;
        person.object->GetTransform().SetLocalPosition(person.seat + Vector3(0, height, 0));
    }
}

}  // namespace Tarnwick::Pellaro::Ingame
