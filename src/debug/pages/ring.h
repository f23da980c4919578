#pragma once
#include <iterator>

namespace Tarnwick::Pellaro::DebugOptions {

// The element after (`step` is 1) or before (-1) another one, where the first follows the last. For `end`, it is the first or the last.
template <class Iterator> Iterator NextInRing(Iterator begin, Iterator end, Iterator current, int step)
{
    if (step > 0) return current == end || std::next(current) == end ? begin : std::next(current);
    return std::prev(current == begin ? end : current);
}

}  // namespace Tarnwick::Pellaro::DebugOptions
