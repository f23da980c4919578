#pragma once
#include "debug/pages/debug_page.h"

#include <memory>

namespace Tarnwick::Pellaro::DebugOptions {

std::vector<std::unique_ptr<DebugOptionGameStateBase>> MakePages();  // all pages, in the order in which they are shown

}  // namespace Tarnwick::Pellaro::DebugOptions
