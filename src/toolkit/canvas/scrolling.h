// Brings parts of a vertical list into view, whichever way it grows and however deep in its content they stand. The list stops at its ends.
#pragma once
#include "engine/canvas/controls/scroll_view.h"
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

namespace Tarnwick::inline Utilities {

inline void ScrollToTop(Engine::ScrollView& scroll) { scroll.SetNormalizedPosition({0, 1}); }
inline void ScrollToBottom(Engine::ScrollView& scroll) { scroll.SetNormalizedPosition({0, 0}); }

// The item's upper edge comes that far below the upper edge of what is visible.
void SetScrollTo(Engine::ScrollView& scroll, const Engine::RectTransform& item, float topOffset = 0);
Engine::Task<> SetScrollToAsync(Engine::ScrollView& scroll, const Engine::RectTransform& item, float seconds,
                                Engine::CancellationToken token, float topOffset = 0);

// Its middle comes to the middle of what is visible.
void SetScrollToMiddle(Engine::ScrollView& scroll, const Engine::RectTransform& item);
// The same in two frames, for an item that has just been added: until then the layout has settled.
Engine::Task<> SetScrollToMiddleAsync(Engine::ScrollView& scroll, Engine::Handle<Engine::RectTransform> item,
                                      Engine::CancellationToken token);

}  // namespace Tarnwick::inline Utilities
