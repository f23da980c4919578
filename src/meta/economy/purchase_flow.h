// What buying, claiming and refilling have in common. A rule decides; meanwhile the counter already shows the price as paid:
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

// Holds back an amount of what is shown for as long as it lives.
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

// Says that a wish is on its way to the rules, for as long as it lives. Another one is refused meanwhile.
class Ongoing {
public:
    explicit Ongoing(bool& isOn) : isOn_(isOn) { isOn_ = true; }
    Ongoing(const Ongoing&) = delete;
    Ongoing& operator=(const Ongoing&) = delete;
    ~Ongoing() { isOn_ = false; }

private:
    bool& isOn_;
};

// Before he pays with a video, which nobody gives him back. Without connection he is told so.
inline bool CanReach(Backend::BackendFacade& backend)
{
    if (backend.HasConnection().Value()) return true;
    backend.ShowNoConnectionTooltip();
    return false;
}

// A refusal is logged, and the player is told to try again later.
inline bool Succeeded(const Backend::BackendResponse<>& answer, Backend::BackendFacade& backend)
{
    if (!answer.IsError) return true;
    Halvene::Log::Error(answer.Message.value_or("The call has failed."));
    backend.ShowNoConnectionTooltip();
    return false;
}

}  // namespace Tarnwick::Pellaro::Inventory
