// Synthesizes a piece of music while it plays, so that only the current moment takes memory. At its end, it starts again.
#pragma once
#include "engine/audio/synthesis/band.h"
#include "engine/audio/synthesis/recipe.h"

namespace Engine::Synthesis {

class Performance {
public:
    explicit Performance(const Piece& piece, float fromSecond = 0);  // cheap: the first call of Next prepares everything

    // At most the next second; both channels, interleaved.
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
    std::size_t next_ = 0;   // index of the next stroke
    std::size_t now_ = 0;    // in samples, as is the following
    std::size_t round_ = 0;  // when the piece last started
    Mix mix_;                // from now on
    Room room_;
};

}  // namespace Engine::Synthesis
