// The sounds of the pitch, the crowd and the menus.
#pragma once
#include "engine/audio/synthesis/mix.h"

namespace Engine::Synthesis {

void Kick(Mix& mix);
void Pass(Mix& mix);
void Tackle(Mix& mix);
void Whistle(Mix& mix);
void CrowdLoop(Mix& mix);
void Cheer(Mix& mix);
void Groan(Mix& mix);
void Goal(Mix& mix);
void Click(Mix& mix);
void Coins(Mix& mix);
void CardFlip(Mix& mix);
void LevelUp(Mix& mix);

}  // namespace Engine::Synthesis
