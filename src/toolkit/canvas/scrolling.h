// Scrolls to items of a vertical list, whichever way it grows and however deeply they are nested. It never scrolls past its ends.
#pragma once
#include "engine/canvas/controls/scroll_view.h"
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

namespace Tarnwick::inline Utilities {

inline void ScrollToTop(Engine::ScrollView& scroll) { scroll.SetNormalizedPosition({0, 1}); }
inline void ScrollToBottom(Engine::ScrollView& scroll) { scroll.SetNormalizedPosition({0, 0}); }

// Moves the item's upper edge to `topOffset` below the upper edge of the visible part.
void SetScrollTo(Engine::ScrollView& scroll, const Engine::RectTransform& item, float topOffset = 0);
Engine::Task<> SetScrollToAsync(Engine::ScrollView& scroll, const Engine::RectTransform& item, float seconds,
                                Engine::CancellationToken token, float topOffset = 0);

// Moves the item's middle to the middle of the visible part.
void SetScrollToMiddle(Engine::ScrollView& scroll, const Engine::RectTransform& item);
// The same after two frames, when the layout has settled, for an item that has just been added.
Engine::Task<> SetScrollToMiddleAsync(Engine::ScrollView& scroll, Engine::Handle<Engine::RectTransform> item,
                                      Engine::CancellationToken token);

}  // namespace Tarnwick::inline Utilities
