/*
 * Ties the super shots to the course of a match. A reset ends a shot still being staged and sets
 * up both teams' charges anew, a successful pass adds a point for the team that kicked it, and a
 * halt in play ends the staging. The systems don't know each other; what they share is the
 * SuperShotsFacade.
 */
#pragma once
#include "data/records/general/game_constants.h"
#include "match/kicks/kick_facade.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "match/records/match_restartable.h"

namespace Tarnwick::Pellaro::Ingame {

// Each match begins with uncharged super shots. The opponent has none in the player's first two matches.
class SuperShotsInitializeSystem : public MatchRestartable {
public:
    SuperShotsInitializeSystem(CurrentMatch& match, SuperShotsFacade& shots) : MatchRestartable(match), shots_(shots) {}

private:
    void Reset() override
    {
        // Comes first so that a shot left from the last match gives back time and the characters
        // before the new one is set up.
        shots_.StopPerform();
        bool isAvailable = shots_.IsSuperShotAvailable();
        Setup(TeamId::TeamA, isAvailable);
        // The comparison is strict: were the constant 1, the opponent would go without at 0 and 1
        // played matches and have its super shot from 2 on.
        Setup(TeamId::TeamB, isAvailable && match_.playedMatches > BackendModel::GameConstants::PlayedMatchesAfterOppCanDoSuperShot);
    }
    void Setup(TeamId team, bool isAvailable)
    {
        // This also restores the full amount, which Consume changes during a match.
        shots_.GetSuperShotFacadeForTeam(team).Setup(match_.pointsForSuperShot, match_.superShotRequiredPointsAfterUseMultiplier,
                                                     isAvailable);
    }

    SuperShotsFacade& shots_;
};

class SuperShotsCalculateProgressSystem : public Engine::IInitializable {
public:
    SuperShotsCalculateProgressSystem(SuperShotsFacade& shots, KickFacade& kicks) : shots_(shots), kicks_(kicks) {}
    void Initialize() override { kicks_.SucceedPasses().SubscribeAdd({this, &SuperShotsCalculateProgressSystem::HandlePass}); }

private:
    // If 3 points are needed, the third pass fills the charge and further ones are ignored until
    // it is consumed.
    void HandlePass(const PassData* const& pass) { shots_.GetSuperShotFacadeForTeam(pass->KickTeamId).UpdateProgress(1); }

    SuperShotsFacade& shots_;
    KickFacade& kicks_;
};

// Stops a super shot when play stops, since nobody taps for it any more.
class SuperShotsStopSystem : public Engine::IInitializable {
public:
    SuperShotsStopSystem(SuperShotsFacade& shots, Engine::Lazy<IIngameStateFacade> state) : shots_(shots), state_(state) {}
    void Initialize() override { state_->IsGameInProgress().Subscribe({this, &SuperShotsStopSystem::HandleInProgress}); }

private:
    void HandleInProgress(const bool& isInProgress)
    {
        // A halt with no shot on stage does nothing, as StopPerform then returns at once.
        if (!isInProgress) shots_.StopPerform();
    }

    SuperShotsFacade& shots_;
    Engine::Lazy<IIngameStateFacade> state_;
};

}  // namespace Tarnwick::Pellaro::Ingame
