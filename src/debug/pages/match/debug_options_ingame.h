#pragma once
#include "debug/pages/debug_page.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Result, time and super shots of the current match.
class DebugOptions_Ingame final : public DebugOptionGameStateBase {
public:
    DebugOptions_Ingame();
};

}  // namespace Tarnwick::Pellaro::DebugOptions
