/*
 * Recognises a drag through a configured sequence of screen corners. The constructor parses the
 * sequence once; Follow then turns the pointer's position into a corner, frame by frame, and
 * compares the latest corners entered with the sequence. Its state lasts between frames, and a new
 * press clears it.
 */
#include "publisher/testers/corner_gesture.h"

#include "framework/log/log.h"

#include <algorithm>
#include <utility>

namespace Dravendt::Vantaplay {

namespace {
constexpr float cornerSize = 0.2f;  // of the screen's width and height

ScreenCorner CornerNamed(std::string_view name)
{
    if (name.size() != 2) return ScreenCorner::None;
    bool isTop = name[0] == 'T' || name[0] == 'U', isBottom = name[0] == 'B' || name[0] == 'D';
    if (name[1] == 'L') return isTop ? ScreenCorner::TopLeft : isBottom ? ScreenCorner::BottomLeft : ScreenCorner::None;
    if (name[1] == 'R') return isTop ? ScreenCorner::TopRight : isBottom ? ScreenCorner::BottomRight : ScreenCorner::None;
    return ScreenCorner::None;
}

std::vector<ScreenCorner> ReadSequence(std::string text)
{
    for (auto& letter : text)
        if (letter >= 'a' && letter <= 'z') letter -= 'a' - 'A';
    std::vector<ScreenCorner> sequence;
    // "TL;BR" gives "TL", drops three characters, then gives "BR"; min stops the removal at the
    // end, where no semicolon follows. A final semicolon adds no entry, but an empty name between
    // two semicolons becomes None.
    for (std::string_view rest = text; !rest.empty();) {
        auto name = rest.substr(0, rest.find(';'));
        rest.remove_prefix(std::min(name.size() + 1, rest.size()));
        sequence.push_back(CornerNamed(name));
    }
    // One bad name rejects the whole sequence, and Follow can never complete an empty one.
    if (!std::ranges::count(sequence, ScreenCorner::None)) return sequence;
    Halvene::Log::Error("Sequence is invalid. Not possible to unlock screen with this sequence.");
    return {};
}

ScreenCorner CornerAt(Engine::Vector2 point, Engine::Vector2 screen)
{
    // Here y grows upwards. On a screen of 1000 by 2000, inner is (200, 400) and outer (800,
    // 1600), so (100, 1700) is top left.
    auto inner = screen * cornerSize, outer = screen - inner;
    bool isTop = point.y >= outer.y, isBottom = point.y <= inner.y;
    if (point.x <= inner.x && isTop) return ScreenCorner::TopLeft;
    if (point.x <= inner.x && isBottom) return ScreenCorner::BottomLeft;
    if (point.x >= outer.x && isTop) return ScreenCorner::TopRight;
    if (point.x >= outer.x && isBottom) return ScreenCorner::BottomRight;
    return ScreenCorner::None;
}
}  // namespace

CornerGesture::CornerGesture(std::string_view sequence) : sequence_(ReadSequence(std::string(sequence))) {}

bool CornerGesture::Follow(const Engine::Pointer& pointer, Engine::Vector2 screen)
{
    if (sequence_.empty()) return false;
    if (pointer.wentDown) {
        input_.clear();
        lastCorner_ = ScreenCorner::None;
    }
    auto corner = pointer.isHeld ? CornerAt(pointer.position, screen) : lastCorner_;
    // Resting in a corner counts once. None is stored too, so leaving a corner and coming back
    // counts again.
    if (std::exchange(lastCorner_, corner) == corner || corner == ScreenCorner::None) return false;
    input_.push_back(corner);
    // Keeps only the newest corners: for TL;BR, the drag BL, TL, BR ends as TL, BR and matches.
    if (input_.size() > sequence_.size()) input_.erase(input_.begin());
    if (input_ != sequence_) return false;
    input_.clear();
    return true;
}

}  // namespace Dravendt::Vantaplay
