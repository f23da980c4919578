// The player's energy, an item of the inventory, which is restored over time.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/energy/energy_messages.h"
#include "data/records/general/backend_response.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Energy {

class EnergyService {
public:
    explicit EnergyService(BackendRules& rules);

    Backend::BackendResponse<> HandleEnergyRefill();  // the client shows the video and limits the refills per day

    void HandleEnergyRestoreInTime(UserDataResource& userData);  // must come before anything in the same call reads or spends energy
    void ConsumeEnergyItem(UserDataResource& userData, int amount);

private:
    void MakeSureDataExists(UserDataResource& userData) const;

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Energy
