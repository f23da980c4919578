/*
 * Fills a page with actions on the running match: super shots, forced results, remaining time and
 * the opposing team. Each helper looks up its facade when the button is pressed and does nothing
 * if there is none. The two readings at the end list the keys that currently lock the UI.
 */
#include "debug/pages/match/debug_options_ingame.h"

#include "debug/pages/match/match_finish.h"
#include "match/flow/ingame_match_facade.h"
#include "match/kicks/super_shot/super_shots_facade.h"
#include "match/teams/ingame_teams_facade.h"
#include "meta/game/states.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

using namespace Ingame;
using Resolving = InjectionExtensions;

namespace {
// The amount comes from the shot itself, so it suits whatever that team's shot needs.
void MakeSuperShotReady(TeamId team)
{
    auto* shots = Resolving::Resolve<SuperShotsFacade>();
    if (!shots) return;
    auto& shot = shots->GetSuperShotFacadeForTeam(team);
    shot.UpdateProgress(shot.FullAmount());
}

void ForceDurationLeft(int seconds)
{
    if (auto* match = Resolving::Resolve<IngameMatchFacade>()) match->ForceDurationLeft(seconds);
}

// Each member is flipped on its own, so a mixed team stays mixed: with one of three disabled, a
// press enables that one and disables the other two.
void ToggleOpponents()
{
    auto* teams = Resolving::Resolve<IngameTeamsFacade>();
    if (!teams) return;
    for (auto* member : teams->GetTeam(TeamId::TeamB).Members()) member->SetEnable(!member->Enabled());
}

// Every key gets a bar in front, so "a" and "b" give "|a|b", and no keys give an empty text.
std::string Join(const std::vector<std::string>& keys)
{
    std::string text;
    for (auto& key : keys) text += "|" + key;
    return text;
}
// The pointer to member chooses which list of keys is read. Without a UI the text is empty, just
// as it is without locks.
std::string TellLocks(const std::vector<std::string>& (UI::UiFacade::*keys)() const)
{
    auto* ui = Resolving::Resolve<UI::UiFacade>(true);
    return ui ? Join((ui->*keys)()) : "";
}
}  // namespace

DebugOptions_Ingame::DebugOptions_Ingame() : DebugOptionGameStateBase("Ingame", In<Game::MatchGameState>())
{
    Button("MakeSuperShotReady", [] { MakeSuperShotReady(TeamId::TeamA); });
    Button("MakeOppSuperShotReady", [] { MakeSuperShotReady(TeamId::TeamB); });
    // These functions look for the match themselves, so they can be passed on as they are.
    Button("Win", &MatchFinish::ForceWin);
    Button("Draw", &MatchFinish::ForceDraw);
    Button("Lose", &MatchFinish::ForceLose);
    Button("KoLose", &MatchFinish::ForceKoLose);
    Button("KoWin", &MatchFinish::ForceKoWin);
    Button("SetOppHpTo1", &MatchFinish::SetOppHpTo1);
    Button("Set1000SecondsLeft", [] { ForceDurationLeft(1000); });
    Button("Set2SecondsLeft", [] { ForceDurationLeft(2); });
    Button("Toggle TeamB active", &ToggleOpponents);
    Reading("UiLocks", [] { return TellLocks(&UI::UiFacade::LockUiKeys); });
    Reading("UiSilentLocks", [] { return TellLocks(&UI::UiFacade::LockUiSilentKeys); });
}

}  // namespace Tarnwick::Pellaro::DebugOptions
