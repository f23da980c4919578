// The player's energy, which comes back over time.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "backend_rules/player_state/player_store.h"
#include "data/records/energy/energy_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Energy {

class EnergyService {
public:
    explicit EnergyService(BackendRules& rules);

    Backend::BackendResponse<> HandleEnergyRefill();

    void HandleEnergyRestoreInTime(UserDataResource& userData);
    void ConsumeEnergyItem(UserDataResource& userData, int amount);

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Energy
