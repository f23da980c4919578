#pragma once
#include "meta/economy/inventory/inventory_facade.h"
#include "meta/game/balancing/balancing_facade.h"
#include "meta/player/profile/player_model.h"

namespace Tarnwick::Pellaro::Player {

// Decides what the experience bar shows: the progress to the next level or, until a level-up has been shown, at most a nearly full bar.
class SetupPlayerExperienceSystem : public Engine::IInitializable {
public:
    SetupPlayerExperienceSystem(PlayerModel& model, const BalancingFacade& balancing, const Inventory::InventoryFacade& inventory)
        : model_(model),
          balancing_(balancing.GetBalancing<PlayerBalancingProvider>()),
          inventory_(inventory)
    {
    }
    void Initialize() override;

private:
    void Show();
    int GetExpForLevelUp(int level) const;  // the last row also applies to all higher levels

    PlayerModel& model_;
    const PlayerBalancingProvider balancing_;
    const Inventory::InventoryFacade& inventory_;
    const IQuantity* experience_ = nullptr;
};

}  // namespace Tarnwick::Pellaro::Player
