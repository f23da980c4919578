#include "debug/pages/pages.h"

#include "debug/pages/match/debug_options_actor.h"
#include "debug/pages/match/debug_options_ai.h"
#include "debug/pages/match/debug_options_boosts.h"
#include "debug/pages/match/debug_options_ingame.h"
#include "debug/pages/match/debug_options_ingame_entry.h"

namespace Tarnwick::Pellaro::DebugOptions {

namespace {
template <class... Page> std::vector<std::unique_ptr<DebugOptionGameStateBase>> Make()
{
    std::vector<std::unique_ptr<DebugOptionGameStateBase>> pages;
    (pages.push_back(std::make_unique<Page>()), ...);
    return pages;
}
}  // namespace

std::vector<std::unique_ptr<DebugOptionGameStateBase>> MakePages()
{
    return Make<DebugOptions_IngameEntry, DebugOptions_Ingame, DebugOptions_Boosts, DebugOptions_Ai, DebugOptions_Actor>();
}

}  // namespace Tarnwick::Pellaro::DebugOptions
