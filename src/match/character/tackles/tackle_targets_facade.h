// Who can be tackled.
#pragma once
#include "engine/container/kernel.h"
#include "match/kicks/targets/kick_target.h"

namespace Tarnwick::Pellaro::Ingame {

class TackleTarget : public ITarget {
public:
    explicit TackleTarget(IngameCharacterFacade& character) : character_(character) {}
    IngameCharacterFacade& CharacterFacade() const { return character_; }
    bool IsActive() const override;
    Engine::Vector3 Position() const override;

private:
    // A reference, not a copy: the figure has to outlive its target.
    IngameCharacterFacade& character_;
};

class TackleTargetsFacade : public Engine::Kernel {
public:
    using Kernel::Kernel;

    const std::vector<TackleTarget*>& AllTargets() const { return targets_; }
    // Keeps the address and does not look for duplicates: a target registered twice is listed
    // twice. Nothing removes an entry, so the target must live as long as the list is read.
    void RegisterTarget(TackleTarget& target) { targets_.push_back(&target); }

private:
    std::vector<TackleTarget*> targets_;
};

}  // namespace Tarnwick::Pellaro::Ingame
