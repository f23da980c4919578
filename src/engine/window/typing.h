#pragma once
#include "engine/values/rect.h"

namespace Engine {

// Tells the system where the player types, in pixels. Input methods show their suggestions there, and devices without keys show a keyboard.
void BeginTyping(Rect caret);
void EndTyping();  // input methods drop what they have not finished

}  // namespace Engine
