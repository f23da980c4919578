// One kind of kick. A figure's current target decides which kind it uses.
#pragma once
#include "match/kicks/targets/kick_target.h"

namespace Tarnwick::Pellaro::Ingame {

struct IIngameCharacterKickService {
    virtual ~IIngameCharacterKickService() = default;
    virtual bool IsTargetSupportedByThisService(const KickTarget* target) const = 0;  // null: a kick straight ahead
    virtual bool IsTargetValid(const KickTarget* target, Engine::Vector3 from, Engine::Vector3 direction) const = 0;  // for supported ones
    virtual void PerformKick() = 0;  // called when the figure has let go of the ball and nobody else has taken it
};

template <class Target> struct IngameCharacterKickServiceBase : IIngameCharacterKickService {
    bool IsTargetSupportedByThisService(const KickTarget* target) const override { return GetCastedTarget(target) != nullptr; }
    static const Target* GetCastedTarget(const KickTarget* target) { return dynamic_cast<const Target*>(target); }
};

}  // namespace Tarnwick::Pellaro::Ingame
