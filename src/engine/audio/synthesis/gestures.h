// What several sounds are made of.
#pragma once
#include "engine/audio/synthesis/mix.h"
#include "engine/audio/synthesis/voices.h"

namespace Engine::Synthesis {

void AddThud(Mix& mix, float at, float volume);  // a body on grass, a chest on the floor
// Air, grass, paper or a net that something brushes past, from one side to the other.
void AddRush(Mix& mix, float at, float seconds, float fromHertz, float toHertz, float volume, float fromPan = 0, float toPan = 0);
void AddCrowd(Mix& mix, const Crowd& crowd, float at, float attack, float release, float volume, std::uint64_t seed);  // stands all around
void AddShouts(Mix& mix, float from, float seconds, int count, float volume, std::uint64_t seed);  // some can be told from the rest
void AddClaps(Mix& mix, float from, float seconds, int count, float volume, std::uint64_t seed);
Samples Slide(float fromNote, float toNote, float seconds);  // without a step between

// The game is known by four notes: all its music begins with them, and so does what is worth a fanfare.
void AddFanfare(Mix& mix, float at, float sixteenth, float volume);

}  // namespace Engine::Synthesis
