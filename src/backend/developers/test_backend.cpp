/*
 * Opens a fixed loot box through the debug function and writes the outcome to the console.
 */
#include "backend/developers/test_backend.h"

#include "data/records/loot_boxes/loot_boxes_messages.h"
#include "engine/log/console.h"

namespace Tarnwick::Backend {

Engine::Task<> TestBackend::OpenLootBoxAsync()
{
    using namespace Tarnwick::BackendModel::LootBoxes;
    auto answer = co_await backend_->CallMethod<LootBoxOpenResponse>(
        LootBoxesConstants::OpenLootBox_Debug, OpenLootBoxParameters("shop_small_pack"), BackendCallLockUiType::Silent);
    // Shows the error message or, after a success, only the number of plain rewards, not the
    // rewards themselves.
    Engine::Console::Info(answer.IsError ? answer.Message.value_or("") : std::to_string(answer.Data->AllRewards->PlainRewards.size()));
}

}  // namespace Tarnwick::Backend
