// The game's music.
#pragma once
#include "engine/audio/synthesis/mix.h"

namespace Engine::Synthesis {

// Their lengths in seconds follow from tempo and bars.
inline constexpr float menuThemeSeconds = 32 * 240.0f / 96;
inline constexpr float matchThemeSeconds = 32 * 240.0f / 126;
inline constexpr float winSeconds = 8 * 240.0f / 120;
inline constexpr float loseSeconds = 8 * 240.0f / 80;

void MenuTheme(Mix& mix);
void MatchTheme(Mix& mix);
void Win(Mix& mix);
void Lose(Mix& mix);

}  // namespace Engine::Synthesis
