// These end the current match with a chosen result, whatever is happening there. They have no effect once it is ending anyway.
#pragma once

namespace Tarnwick::Pellaro::DebugOptions::MatchFinish {

void ForceWin();
void ForceDraw();
void ForceLose();
void ForceKoWin();
void ForceKoLose();
void EndGame();      // with the current result
void SetOppHpTo1();  // the next goal decides

}  // namespace Tarnwick::Pellaro::DebugOptions::MatchFinish
