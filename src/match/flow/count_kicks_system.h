/*
 * Fills the match statistics by listening to KickFacade. Passes and shots are recorded when they
 * join the collections of succeeded passes and finished shots, whereas kicks are recorded on their
 * own event. The system writes only to the model's IngameStats and never changes the kicks.
 */
#pragma once
#include "match/flow/ingame_match_model.h"
#include "match/kicks/kick_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class MatchCountKicksSystem : public Engine::IInitializable {
public:
    MatchCountKicksSystem(IngameMatchModel& model, const KickFacade& kicks) : stats_(model.IngameStats), kicks_(kicks) {}
    void Initialize() override
    {
        kicks_.SucceedPasses().SubscribeAdd({this, &MatchCountKicksSystem::CountPass});
        kicks_.FinishedShots().SubscribeAdd({this, &MatchCountKicksSystem::CountShot});
        kicks_.OnKick().Subscribe({this, &MatchCountKicksSystem::CountKick});
    }

private:
    void CountPass(const PassData* const& pass)
    {
        stats_.CompletedPasses.Add(*pass);
        // A wall pass goes into both records, so adding the two counts together would count it
        // twice.
        if (pass->IsWallPass) stats_.CompletedWallPasses.Add(*pass);
    }
    void CountShot(const ShotData* const& shot) { stats_.CompletedShots.Add(*shot); }
    void CountKick(const KickData& kick) { stats_.KickOuts.Add(kick); }

    IngameStats& stats_;
    const KickFacade& kicks_;
};

}  // namespace Tarnwick::Pellaro::Ingame
