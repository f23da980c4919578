#pragma once
#include "engine/objects/object.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::UI {

// Marks a place on the screen that shows how much of something the player has. Rewards fly there while it is active. When one lands, it
// plays its clip `Gain`, if it has one.
//
//     RewardTargetController: { _ids: [KeyCommon, KeyRare] }  # items of the inventory, arenas, Character or Outfit
class RewardTargetController final : public Engine::Component {
public:
    const std::vector<std::string>& Ids() const { return _ids; }
    void HandleFlyEnd();

private:
    std::vector<std::string> _ids;
    AudioOptional _landing{"token_lands"};
    double nextSound_ = 0;

public:
    FIELDS(RewardTargetController, _ids, _landing)
};

}  // namespace Tarnwick::Pellaro::UI
