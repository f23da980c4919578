// Building blocks for sounds.
#pragma once
#include "engine/audio/synthesis/mix.h"
#include "engine/audio/synthesis/voices.h"

namespace Engine::Synthesis {

void AddThud(Mix& mix, float at, float volume);  // a body on grass, a chest on the floor
// The rush of air, grass, paper or a net as something brushes past, from one side to the other.
void AddRush(Mix& mix, float at, float seconds, float fromHertz, float toHertz, float volume, float fromPan = 0, float toPan = 0);
void AddCrowd(Mix& mix, const Crowd& crowd, float at, float attack, float release, float volume, std::uint64_t seed);  // from all sides
void AddShouts(Mix& mix, float from, float seconds, int count, float volume, std::uint64_t seed);  // single voices that stand out
void AddClaps(Mix& mix, float from, float seconds, int count, float volume, std::uint64_t seed);
Samples Slide(float fromNote, float toNote, float seconds);  // a continuous glide

// The game's signature is four notes: all its music begins with them, and so does everything worth a fanfare.
void AddFanfare(Mix& mix, float at, float sixteenth, float volume);

}  // namespace Engine::Synthesis
