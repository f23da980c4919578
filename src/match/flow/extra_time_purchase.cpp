/*
 * Prices extra time and pays for it with a single backend call, whose task is kept so that
 * repeated requests share one result until extra time starts.
 */
#include "match/flow/extra_time_purchase.h"

#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::Ingame {

using BackendModel::Inventory::InventoryConstants::HardCurrencyId;

Inventory::Price ExtraTimePurchase::GetPrice() const
{
    auto& player = backend_.UserData().Value()->MatchUserData;
    // A player without match data has no record of using the free one, so the price is 0 then too.
    bool isFree = !player || !player->ConsumedFreeExtraTime;
    auto* currency = inventory_.TryGetInventoryItem(HardCurrencyId);
    return currency ? currency->ConstructPrice(isFree ? 0 : settings_->ExtraTimeHcPrice) : Inventory::Price();
}

bool ExtraTimePurchase::CanAfford() const { return inventory_.CanBuy(GetPrice()); }

Engine::Task<bool> ExtraTimePurchase::PayAsync()
{
    // The result is read only from a completed task; one still running is handed out again instead
    // of starting a second payment.
    bool hasFailed = payment_ && payment_->IsCompleted() && !payment_->await_resume();
    if (!payment_ || hasFailed) payment_ = CallBackend();
    return *payment_;
}

Engine::Task<bool> ExtraTimePurchase::CallBackend()
{
    if (!CanAfford()) co_return false;
    auto answer = co_await backend_.CallMethod(BackendModel::Match::MatchConstants::StartExtraTimeMethodName,
                                               BackendModel::EmptyParameters(), Backend::BackendCallLockUiType::Silent);
    co_return !answer.IsError;
}

void ExtraTimePurchase::Use(const bool& hasExtraTimeStarted)
{
    // Dropping the kept payment makes the next extra time require its own.
    if (hasExtraTimeStarted) payment_.reset();
}

}  // namespace Tarnwick::Pellaro::Ingame
