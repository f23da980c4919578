// Ends the match that is played with a result of one's choice, whatever happens there. Nothing changes once it is ending by itself.
#pragma once

namespace Tarnwick::Pellaro::DebugOptions::MatchFinish {

void ForceWin();
void ForceDraw();
void ForceLose();
void ForceKoWin();
void ForceKoLose();
void EndGame();      // as it stands
void SetOppHpTo1();  // the next goal decides

}  // namespace Tarnwick::Pellaro::DebugOptions::MatchFinish
