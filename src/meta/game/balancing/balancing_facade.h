#pragma once
#include "engine/container/kernel.h"
#include "framework/core/core.h"
#include "framework/json/json.h"
#include "meta/game/balancing/balancing_provider.h"

namespace Tarnwick::Pellaro {

struct BalancingModel {
    bool DidApplyConfigDiffPatch = false;
};

// Gives access to the balancing tables.
class BalancingFacade : public Engine::Kernel {
public:
    BalancingFacade(Engine::Container& module, const BalancingModel& model) : Kernel(module), model_(model) {}

    // Falls back to the packaged table if patches have removed it or made it unreadable.
    template <class Provider> Provider GetBalancing() const
    {
        using Node = std::remove_const_t<typename decltype(Provider::node)::element_type>;
        auto& config = Halvene::Core::Config();
        auto table = config.GetPropertyTree(Provider::Key);
        auto node = table && table->ContainsPropertyTreeKey("_data") ? config.DeserializePropertyTree<Node>(table) : nullptr;
        return {{node ? node : Halvene::Serialization::Json::DeserializeFromString<Node>(PackagedTable(Provider::Key))}};
    }
    bool DidApplyConfigDiffPatch() const { return model_.DidApplyConfigDiffPatch; }  // also true if the backend had none

private:
    static std::string PackagedTable(std::string_view key);

    const BalancingModel& model_;
};

}  // namespace Tarnwick::Pellaro
