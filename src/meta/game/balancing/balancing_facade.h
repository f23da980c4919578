#pragma once
#include "engine/container/kernel.h"
#include "framework/core/core.h"
#include "meta/game/balancing/balancing_provider.h"

namespace Tarnwick::Pellaro {

struct BalancingModel {
    bool DidApplyConfigDiffPatch = false;
};

// The game's door to its balancing tables.
class BalancingFacade : public Engine::Kernel {
public:
    BalancingFacade(Engine::Container& module, const BalancingModel& model) : Kernel(module), model_(model) {}

    // A missing or unreadable table is logged and empty.
    template <class Provider> Provider GetBalancing() const
    {
        using Node = std::remove_const_t<typename decltype(Provider::node)::element_type>;
        return {{Halvene::Core::Config().GetDeserializedPropertyTree<Node>(Provider::Key)}};
    }
    bool DidApplyConfigDiffPatch() const { return model_.DidApplyConfigDiffPatch; }  // also when the backend had none

private:
    const BalancingModel& model_;
};

}  // namespace Tarnwick::Pellaro
