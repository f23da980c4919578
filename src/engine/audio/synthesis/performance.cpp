/*
 * Plays a piece by moving a window over its strokes. Strokes that start inside the window join the
 * mix at their distance from now_; then the window's samples are cut off, given the room's echo
 * and returned. The strokes must be in order of time, as the loop stops at the first later one.
 */
#include "engine/audio/synthesis/performance.h"

namespace Engine::Synthesis {

namespace {
constexpr float longestStep = 1, longestNote = 4;  // seconds
}  // namespace

Performance::Performance(const Piece& piece, float fromSecond)
    : piece_(piece),
      fromSecond_(fromSecond),
      band_(piece.beatsPerMinute, piece.swing),
      mix_(longestStep + longestNote, false),
      room_(piece.room)
{
}

void Performance::Begin()
{
    piece_.write(band_);
    // Must be filled before NextSides runs below, which would otherwise call Begin again.
    strokes_ = band_.Strokes();
    auto from = Count(fromSecond_);
    now_ = Count(fromSecond_ - longestNote);
    while (next_ < strokes_.size() && TimeOf(strokes_[next_]) < now_) ++next_;
    while (now_ < from) NextSides(std::min(from - now_, Count(longestStep)));  // earlier notes may still ring
}

void Performance::Strike(const Stroke& stroke)
{
    float at = (static_cast<float>(TimeOf(stroke) - now_) + 0.5f) / sampleRate;
    mix_.Add(stroke.drum ? *stroke.drum : stroke.instrument(stroke.note, stroke.seconds), at, stroke.place);
}

Sides Performance::NextSides(std::size_t samples)
{
    bool begins = strokes_.empty();
    if (begins) Begin();
    while (true) {
        // The strokes keep their times within the piece; only round_ moves. With 32 bars at 96
        // beats per minute, each repetition adds 80 seconds.
        if (next_ == strokes_.size()) next_ = 0, round_ += Count(piece_.Seconds());
        if (TimeOf(strokes_[next_]) >= now_ + samples) break;
        Strike(strokes_[next_++]);
    }
    now_ += samples;
    auto heard = mix_.Cut(samples);
    room_.Ring(heard);
    if (begins)  // avoids a click when it starts in the middle of a note
        for (auto* side : {&heard.left, &heard.right}) Fade(*side, 0.005f, 0);
    return heard;
}

}  // namespace Engine::Synthesis
