#pragma once
#include "engine/container/kernel.h"
#include "match/kicks/targets/kick_target.h"

namespace Tarnwick::Pellaro::Ingame {

class KickTargetsFacade : public Engine::Kernel {
public:
    using Kernel::Kernel;

    const std::vector<KickTarget*>& AllTargets() const { return targets_; }  // of equally good ones, the first is chosen
    void RegisterTarget(KickTarget& target);                                 // once for each target
    void UnregisterTarget(KickTarget& target) { std::erase(targets_, &target); }

private:
    std::vector<KickTarget*> targets_;
};

}  // namespace Tarnwick::Pellaro::Ingame
