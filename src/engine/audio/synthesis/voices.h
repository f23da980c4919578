// Instruments and crowds. Each function returns a mono sound of about full loudness.
#pragma once
#include "engine/audio/synthesis/materials.h"

namespace Engine::Synthesis {

float Frequency(int note);  // 69: the A of 440 Hz

// Notes.
Samples ElectricPiano(int note, float seconds);
Samples Pluck(int note, float seconds);  // a nylon string
Samples Marimba(int note, float seconds);
Samples Bell(int note, float seconds);
Samples Bass(int note, float seconds);
Samples Brass(int note, float seconds);
Samples Mute(int note, float seconds);  // a trumpet muted with a hat: "wah"
Samples Lips(int note, float seconds);  // whistling
Samples Choir(int note, float seconds);
Samples Pad(int note, float seconds);

// Drums.
Samples BassDrum();
Samples Snare();
Samples Shaker(float seconds);
Samples Woodblock(int note);
Samples Surdo(int note);
Samples Tamborim();
Samples Agogo(int note);
Samples Clap(Random& random);
Samples Cymbal(float seconds, float swell);  // seconds until it is loudest

// Many people at once, each with a pitch and a rhythm of their own.
struct Crowd {
    float seconds;
    int people = 20;
    float fromVowel = 0.6f, toVowel = 0.6f;  // 0: "ooh", 1: "aah"
    float fromPitch = 1, toPitch = 1;        // 1: as in talking
    float breath = 0.25f;                    // share of noise
};
Samples Voices(const Crowd& crowd, Random& random);
Samples Talk(float seconds, Random& random);  // one of them says something to a neighbour

}  // namespace Engine::Synthesis
