// Plays a piece of music while it is heard, so that only what sounds at the moment takes memory. At its end it goes on at its beginning.
#pragma once
#include "engine/audio/synthesis/band.h"
#include "engine/audio/synthesis/recipe.h"

namespace Engine::Synthesis {

class Performance {
public:
    explicit Performance(const Piece& piece, float fromSecond = 0);  // takes no time, since the first second takes all of it

    // The next second at most; both channels by turns.
    std::vector<std::int16_t> Next(float seconds) { return ForDevice(NextSides(Count(seconds)), piece_.volume); }

private:
    void Begin();
    Sides NextSides(std::size_t samples);
    std::size_t TimeOf(const Stroke& stroke) const { return round_ + Count(stroke.at); }
    void Strike(const Stroke& stroke);

    const Piece& piece_;
    float fromSecond_;
    Band band_;
    std::vector<Stroke> strokes_;
    std::size_t next_ = 0;   // of the strokes
    std::size_t now_ = 0;    // in samples, as the next one
    std::size_t round_ = 0;  // when the piece has begun again
    Mix mix_;                // from now on
    Room room_;
};

}  // namespace Engine::Synthesis
