/*
 * Declares the kick for a figure without a target, so that a null target still finds a service.
 */
#pragma once
#include "match/character/ingame_character_view.h"
#include "match/character/services/actor_stats_service.h"
#include "match/kicks/character/kick_service.h"
#include "match/kicks/kick_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// A kick straight ahead.
class IngameCharacterKickToNoTargetService : public IIngameCharacterKickService {
public:
    IngameCharacterKickToNoTargetService(IngameCharacterModel& model, IngameCharacterView& view, ActorStatsService& stats,
                                         const AthleteSharedSettings& settings, KickFacade& kicks);

    // Implemented here instead of through IngameCharacterKickServiceBase, whose cast turns null
    // into null and would refuse exactly this case.
    bool IsTargetSupportedByThisService(const KickTarget* target) const override { return !target; }
    bool IsTargetValid(const KickTarget*, Engine::Vector3, Engine::Vector3) const override { return true; }
    void PerformKick() override;

private:
    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    ActorStatsService& stats_;
    // Part of the settings given to the constructor, which must live at least as long as this
    // service.
    const AthleteSharedKickSettings& settings_;
    KickFacade& kicks_;
};

}  // namespace Tarnwick::Pellaro::Ingame
