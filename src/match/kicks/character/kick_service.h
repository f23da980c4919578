// One kind of kick of a figure. The kind follows from what it aims at.
#pragma once
#include "match/kicks/targets/kick_target.h"

namespace Tarnwick::Pellaro::Ingame {

struct IIngameCharacterKickService {
    virtual ~IIngameCharacterKickService() = default;
    virtual bool IsTargetSupportedByThisService(const KickTarget* target) const = 0;  // none: straight ahead
    virtual bool IsTargetValid(const KickTarget* target, Engine::Vector3 from, Engine::Vector3 direction) const = 0;
    virtual void PerformKick() = 0;  // the figure does not hold the ball any more
};

template <class Target> struct IngameCharacterKickServiceBase : IIngameCharacterKickService {
    bool IsTargetSupportedByThisService(const KickTarget* target) const override { return GetCastedTarget(target) != nullptr; }
    static const Target* GetCastedTarget(const KickTarget* target) { return dynamic_cast<const Target*>(target); }
};

}  // namespace Tarnwick::Pellaro::Ingame
