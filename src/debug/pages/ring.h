#pragma once
#include <iterator>

namespace Tarnwick::Pellaro::DebugOptions {

// The neighbour of an element, before the first the last and the other way round; of `end`, the first or the last. `step` is 1 or -1.
template <class Iterator> Iterator NextInRing(Iterator begin, Iterator end, Iterator current, int step)
{
    if (step > 0) return current == end || std::next(current) == end ? begin : std::next(current);
    return std::prev(current == begin ? end : current);
}

}  // namespace Tarnwick::Pellaro::DebugOptions
