// Puts a scene or a template from assets/ where it can be looked at.
#pragma once
#include <string>

namespace App {

// A template with a rectangle stands on a canvas, any other one in the sun before a camera, with what developers draw
// over it. Raises an error when there is no such thing.
void Show(const std::string& name);

}  // namespace App
