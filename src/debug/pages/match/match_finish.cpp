/*
 * Ends the current part of the match by first forcing the health of the teams and then the end.
 * All the functions get the match from FindMatch, whose null makes them do nothing.
 */
#include "debug/pages/match/match_finish.h"

#include "match/flow/ingame_match_facade.h"
#include "toolkit/installers/resolve.h"

namespace Tarnwick::Pellaro::DebugOptions::MatchFinish {

namespace {
Ingame::IngameMatchFacade* FindMatch()
{
    auto* match = InjectionExtensions::TryGlobalResolve<Ingame::IngameMatchFacade>();
    return match && !match->IsPartEnding() ? match : nullptr;
}

// Both healths must be in place before the end is forced, or the part would end with the old ones.
void EndWith(int ourHealth, int theirHealth)
{
    auto* match = FindMatch();
    if (!match) return;
    match->ForceTeamHealth(ourHealth, TeamId::TeamA);
    match->ForceTeamHealth(theirHealth, TeamId::TeamB);
    match->ForcePartEnd();
}

// Only the losing team is changed, and the other keeps its health.
void KnockOut(TeamId team)
{
    auto* match = FindMatch();
    if (!match) return;
    match->ForceTeamHealth(0, team);
    match->ForcePartEnd();
}
}  // namespace

void ForceWin() { EndWith(11, 10); }
void ForceDraw() { EndWith(10, 10); }
void ForceLose() { EndWith(10, 11); }
void ForceKoWin() { KnockOut(TeamId::TeamB); }
void ForceKoLose() { KnockOut(TeamId::TeamA); }

void EndGame()
{
    if (auto* match = FindMatch()) match->ForcePartEnd();
}

void SetOppHpTo1()
{
    if (auto* match = FindMatch()) match->ForceTeamHealth(1, TeamId::TeamB);
}

}  // namespace Tarnwick::Pellaro::DebugOptions::MatchFinish
