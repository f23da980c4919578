/*
 * Creates the debug pages and hands their ownership to the caller. The order of the types in
 * MakePages is the order of the result, so a new page needs its include here and a place in that
 * list.
 */
#include "debug/pages/pages.h"

#include "debug/pages/debug_options_flows.h"
#include "debug/pages/match/debug_options_actor.h"
#include "debug/pages/match/debug_options_ai.h"
#include "debug/pages/match/debug_options_boosts.h"
#include "debug/pages/match/debug_options_ingame.h"
#include "debug/pages/match/debug_options_ingame_entry.h"
#include "debug/pages/menu/debug_options_menu_ui.h"
#include "debug/pages/menu/debug_options_notifications.h"
#include "debug/pages/menu/debug_options_scheduled_tasks.h"
#include "debug/pages/player/debug_options_characters.h"
#include "debug/pages/player/debug_options_inventory.h"
#include "debug/pages/player/debug_options_league.h"
#include "debug/pages/player/debug_options_outfits.h"
#include "debug/pages/player/debug_options_player.h"
#include "debug/pages/player/debug_options_rewards.h"
#include "debug/pages/player/debug_options_talents.h"
#include "debug/pages/player/debug_options_tournament.h"
#include "debug/pages/player/debug_options_tutorial.h"

namespace Tarnwick::Pellaro::DebugOptions {

namespace {
// Each type must be default constructible and derive from DebugOptionGameStateBase.
template <class... Page> std::vector<std::unique_ptr<DebugOptionGameStateBase>> Make()
{
    // Filled step by step, because a braced list would have to copy the unique_ptrs. The fold over
    // the comma runs from left to right, which keeps the order of the types.
    std::vector<std::unique_ptr<DebugOptionGameStateBase>> pages;
    (pages.push_back(std::make_unique<Page>()), ...);
    return pages;
}
}  // namespace

std::vector<std::unique_ptr<DebugOptionGameStateBase>> MakePages()
{
    // DebugOptions_Player becomes the first element and DebugOptions_Flows the last.
    return Make<DebugOptions_Player, DebugOptions_Inventory, DebugOptions_Rewards, DebugOptions_Characters, DebugOptions_Talents,
                DebugOptions_Outfits, DebugOptions_League, DebugOptions_MenuUi, DebugOptions_ScheduledTasks, DebugOptions_Notifications,
                DebugOptions_IngameEntry, DebugOptions_Tournament, DebugOptions_Tutorial, DebugOptions_Ingame, DebugOptions_Boosts,
                DebugOptions_Ai, DebugOptions_Actor, DebugOptions_Flows>();
}

}  // namespace Tarnwick::Pellaro::DebugOptions
