/*
 * In each physics step, finds the active colliders that overlap the object's own and compares them
 * with those of the step before, which met_ keeps: new ones enter, known ones stay, and lost ones
 * exit.
 */
#include "toolkit/collisions/collisions_2d.h"

#include <glm/common.hpp>
#include <glm/vector_relational.hpp>

#include <algorithm>

namespace Tarnwick::Bantra::Gameplay {

using Engine::Handle;
using Engine::Vector2;

bool Collider2D::Overlaps(const Collider2D& other) const
{
    Vector2 distance = GetTransform().Position() - other.GetTransform().Position();
    auto reach = _size * Vector2(GetTransform().WorldScale()) + other._size * Vector2(other.GetTransform().WorldScale());
    // Doubled distance is compared with the sum of the full sizes: two unscaled squares of size 1
    // overlap when their centres are less than 1 apart on both axes. Touching edges don't count.
    return glm::all(glm::lessThan(glm::abs(distance) * 2.0f, reach));
}

void Collision2DCaller::OnFixedUpdate()
{
    auto* own = GetObject().Find<Collider2D>();
    if (!own || !_proxy) return;
    std::vector<Handle<Collider2D>> meets;
    for (auto* other : Collider2D::Active())
        if (other != own && own->Overlaps(*other)) meets.emplace_back(other);
    // The loops below run on local lists, so a handler that disables this component, and thereby
    // clears met_, doesn't disturb them.
    auto before = std::exchange(met_, meets);

    auto tell = [&](const Handle<Collider2D>& other, auto& signal) {
        if (other && _proxy) signal.Raise({*other, _collisionTag});
    };
    for (auto& other : meets)
        tell(other, std::ranges::find(before, other) == before.end() ? _proxy->TriggerEnter2D : _proxy->TriggerStay2D);
    for (auto& other : before)
        if (std::ranges::find(meets, other) == meets.end()) tell(other, _proxy->TriggerExit2D);
}

}  // namespace Tarnwick::Bantra::Gameplay
