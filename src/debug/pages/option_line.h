#pragma once
#include "debug/pages/debug_option.h"

namespace Tarnwick::Pellaro::DebugOptions {

void DrawOption(const DebugOption& option);  // within a window of Dear ImGui; an error of the option stands there, or is logged

}  // namespace Tarnwick::Pellaro::DebugOptions
