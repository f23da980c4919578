// The instruments and raw materials of the game's own sounds. Each gives one mono sound of about full loudness.
#pragma once
#include "engine/values/random.h"

#include <vector>

namespace Engine::Synthesis {

inline constexpr int sampleRate = 44100;
using Samples = std::vector<float>;

float Frequency(int note);  // 69: the A of 440 Hz

// Notes.
Samples ElectricPiano(int note, float seconds);
Samples Pluck(int note, float seconds);  // a nylon string
Samples Marimba(int note, float seconds);
Samples Bell(int note, float seconds);
Samples Bass(int note, float seconds);
Samples Brass(int note, float seconds);
Samples Pad(int note, float seconds);

// Drums.
Samples BassDrum();
Samples Snare();
Samples Shaker(float seconds);
Samples Woodblock(int note);
Samples Surdo(int note);

// Materials.
Samples Noise(float seconds, Random& random);
enum class Keep { Low, Middle, High };
void Filter(Samples& samples, Keep keep, float hertz, float resonance = 0.7f);
void Fade(Samples& samples, float attackSeconds, float releaseSeconds);
void Decay(Samples& samples, float halfLifeSeconds);
void Add(Samples& sum, const Samples& other, float volume, float atSeconds = 0);  // makes room for it

// Many people at once: their vowel lies between "ooh" (0) and "aah" (1), their voices move from one pitch to the other.
struct Crowd {
    float seconds;
    int people = 40;
    float vowel = 0.6f;
    float fromPitch = 1;  // 1: the pitch of talk
    float toPitch = 1;
    float breath = 0.5f;  // share of noise
};
Samples Voices(const Crowd& crowd, Random& random);

}  // namespace Engine::Synthesis
