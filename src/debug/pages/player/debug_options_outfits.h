#pragma once
#include "debug/pages/player/player_page.h"
#include "meta/outfits/outfits_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Shows and unlocks pieces of clothing, one at a time.
class DebugOptions_Outfits final : public PlayerPage {
public:
    DebugOptions_Outfits();

private:
    const Outfits::OutfitsFacade* Find(bool silent = false);  // null without a player; else there is a current piece
    void Browse(int step);
    Engine::Task<> SetUnlocked();

    std::string currentId_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
