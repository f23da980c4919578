// What buying, claiming and refilling have in common. While a backend rule decides, the counter already shows the price as paid:
//
//     if (isBuying_) co_return false;
//     Ongoing buying(isBuying_);
//     SpentAmount spent(coins.Quantity(), price.Amount, "shop_currency_cost");
//     auto answer = co_await backend_.CallMethod<PurchaseOfferResponse>(name, parameters, BackendCallLockUiType::Visible);
//     if (!Succeeded(answer, backend_)) co_return false;
//     rewards_.ProvideAllRewards(*answer.Data->AllRewards, RewardSources::Shop, AccrualType::Bought);
#pragma once
#include "backend/backend_facade.h"
#include "framework/log/log.h"
#include "toolkit/quantities/quantity.h"

namespace Tarnwick::Pellaro::Inventory {

// Subtracts an amount from the displayed quantity for as long as it lives.
class SpentAmount {
public:
    SpentAmount(IQuantity& quantity, int amount, const std::string& purpose) : quantity_(quantity), name_(Locks::GetUniqueLock(purpose))
    {
        quantity_.DecreaseVisualValue(amount, name_);
    }
    SpentAmount(const SpentAmount&) = delete;
    SpentAmount& operator=(const SpentAmount&) = delete;
    ~SpentAmount() { quantity_.TryRemoveLock(name_); }

private:
    IQuantity& quantity_;
    const std::string name_;
};

// Marks a request to the backend as in progress for as long as it lives, so that callers can refuse another one.
class Ongoing {
public:
    explicit Ongoing(bool& isOn) : isOn_(isOn) { isOn_ = true; }
    Ongoing(const Ongoing&) = delete;
    Ongoing& operator=(const Ongoing&) = delete;
    ~Ongoing() { isOn_ = false; }

private:
    bool& isOn_;
};

// Check this before the player pays by watching a video, which can't be refunded. Tells the player if there is no connection.
inline bool CanReach(Backend::BackendFacade& backend)
{
    if (backend.HasConnection().Value()) return true;
    backend.ShowNoConnectionTooltip();
    return false;
}

// If the call has failed, logs it and tells the player to check the connection.
inline bool Succeeded(const Backend::BackendResponse<>& answer, Backend::BackendFacade& backend)
{
    if (!answer.IsError) return true;
    Halvene::Log::Error(answer.Message.value_or("The call has failed."));
    backend.ShowNoConnectionTooltip();
    return false;
}

}  // namespace Tarnwick::Pellaro::Inventory
