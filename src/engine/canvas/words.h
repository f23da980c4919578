// What templates may say about canvases: their components, and `rect`.
//
//     rect: fill                                         # the whole parent; the default
//     rect: { left: 40, top: 220, width: 560, height: 190 }
//     rect: { top: 0, height: 92 }                       # as wide as the parent
//     rect: { width: 300, x: 20 }                        # in the middle, 20 to the right of it
//
// Distances are measured inwards from the parent's edges. On a copy of a template, everything that is not given here stays as it was.
#pragma once

namespace Engine {

void AddCanvasWords();

}  // namespace Engine
