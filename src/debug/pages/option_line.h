#pragma once
#include "debug/pages/debug_option.h"

namespace Tarnwick::Pellaro::DebugOptions {

void DrawOption(const DebugOption& option);  // within a window of Dear ImGui; errors are shown there or logged

}  // namespace Tarnwick::Pellaro::DebugOptions
