#include "match/flow/extra_time_purchase.h"

#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::Ingame {

using BackendModel::Inventory::InventoryConstants::HardCurrencyId;

Inventory::Price ExtraTimePurchase::GetPrice() const
{
    auto& player = backend_.UserData().Value()->MatchUserData;
    bool isFree = !player || !player->ConsumedFreeExtraTime;
    auto* currency = inventory_.TryGetInventoryItem(HardCurrencyId);
    return currency ? currency->ConstructPrice(isFree ? 0 : settings_->ExtraTimeHcPrice) : Inventory::Price();
}

bool ExtraTimePurchase::CanAfford() const { return inventory_.CanBuy(GetPrice()); }

Engine::Task<bool> ExtraTimePurchase::PayAsync()
{
    if (isPaying_ || !CanAfford()) co_return false;
    isPaying_ = true;
    auto answer = co_await backend_.CallMethod(BackendModel::Match::MatchConstants::StartExtraTimeMethodName,
                                               BackendModel::EmptyParameters(), Backend::BackendCallLockUiType::Silent);
    isPaying_ = false;
    co_return !answer.IsError;
}

}  // namespace Tarnwick::Pellaro::Ingame
