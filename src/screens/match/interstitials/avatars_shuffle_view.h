#pragma once
#include "engine/animation/animation.h"
#include "engine/flows/latest_flow.h"
#include "meta/outfits/photo.h"

namespace Tarnwick::Pellaro::UI {

// Faces that fly past during the search for an opponent.
class AvatarsShuffleView final : public Engine::Component {
public:
    void OnEnabled() override { shuffling_.Start(this, &AvatarsShuffleView::Shuffle); }
    void OnDisabled() override { shuffling_.End(); }

private:
    Engine::Task<> Shuffle();

    Engine::LatestFlow shuffling_;
    std::size_t lastIndex_ = 0;

    std::vector<Outfits::OutfitPartsData> _avatars;
    Engine::Handle<Outfits::Photo> _avatarOne, _avatarTwo;  // the second follows the first
    Engine::Handle<Engine::Animation> _animation;
    std::string _shuffleAnimation;

public:
    FIELDS(AvatarsShuffleView, _avatars, _avatarOne, _avatarTwo, _animation, _shuffleAnimation)
};

}  // namespace Tarnwick::Pellaro::UI
