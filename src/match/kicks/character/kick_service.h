// One kind of kick of a figure. The kind follows from what it aims at.
#pragma once
#include "match/kicks/targets/kick_target.h"

namespace Tarnwick::Pellaro::Ingame {

struct IIngameCharacterKickService {
    virtual ~IIngameCharacterKickService() = default;
    virtual bool IsTargetSupportedByThisService(const KickTarget* target) const = 0;  // none: straight ahead
    virtual bool IsTargetValid(const KickTarget* target, Engine::Vector3 from, Engine::Vector3 direction) const = 0;  // one of these
    virtual void PerformKick() = 0;  // the figure has just let go of the ball, which nobody else has
};

template <class Target> struct IngameCharacterKickServiceBase : IIngameCharacterKickService {
    bool IsTargetSupportedByThisService(const KickTarget* target) const override { return GetCastedTarget(target) != nullptr; }
    static const Target* GetCastedTarget(const KickTarget* target) { return dynamic_cast<const Target*>(target); }
};

}  // namespace Tarnwick::Pellaro::Ingame
