/*
 * Lists the enabled offers and sends every purchase through one shared path. The public purchase
 * methods check what is particular to their kind of offer, then Purchase takes the payment, asks
 * the backend and starts showing the rewards. The events on the model fire only after that has
 * succeeded. All kinds share isBuying_, so a purchase started while another is running returns
 * false. The last methods pick a special offer's template, background and icon from the settings.
 */
#include "meta/shop/shop_facade.h"

#include "data/records/shop/shop_messages.h"

namespace Tarnwick::Pellaro::Shop {

using namespace BackendModel::Shop;
using Halvene::Log;

namespace {
// Returns pointers into the container, in its order, so the offers must stay where they are while
// a caller holds them. Facade can be a base class of the elements, as with event offers, which are
// handed out as special offers.
template <class Facade, class Offers, class IsWanted> std::vector<Facade*> Choose(Offers& offers, const IsWanted& isWanted)
{
    std::vector<Facade*> chosen;
    for (auto& offer : offers)
        if (offer.IsEnabled() && isWanted(offer)) chosen.push_back(&offer);
    return chosen;
}
auto CanShow = [](auto& offer) { return offer.CanShowInShop(); };
}  // namespace

ShopFacade::ShopFacade(Engine::Container& module, ShopModel& model, ShopOffers& offers, const ShopSettings& settings,
                       ShopLimitedOffersSystem& limitedOffers, StorageFacade& storage, Backend::BackendFacade& backend,
                       Rewards::RewardsFacade& rewards, Tutorial::ITutorials& tutorials, IShopScreens& screens)
    : Kernel(module),
      model_(model),
      offers_(offers),
      settings_(settings),
      limitedOffers_(limitedOffers),
      backend_(backend),
      rewards_(rewards),
      tutorials_(tutorials),
      screens_(screens)
{
    // Setup leaves the model's defaults in place if it is given no save.
    storage.LoadDataToConsumer(ShopModel::SaveKey, model_, model_);
}

bool ShopFacade::IsShopUnlocked() const { return tutorials_.IsTutorialDisabled() || model_.IsShopUnlocked; }

bool ShopFacade::TryOpenShop(ShopGroup group) { return IsShopUnlocked() && screens_.TryOpenShop(group); }

std::vector<ShopOfferFacade*> ShopFacade::GetOffers(ShopGroup group)
{
    return Choose<ShopOfferFacade>(offers_.Regular, [=](auto& offer) { return offer.Group() == group && !offer.IsExtraOffer(); });
}

ShopOfferFacade* ShopFacade::GetExtraOffer(ShopGroup group)
{
    auto extra = Choose<ShopOfferFacade>(offers_.Regular, [=](auto& offer) { return offer.Group() == group && offer.IsExtraOffer(); });
    // If several extra offers of a section are enabled, the first one in the container wins.
    return extra.empty() ? nullptr : extra.front();
}

std::vector<ShopAdvancedOfferFacade*> ShopFacade::GetAdvancedOffers(ShopGroup group)
{
    return Choose<ShopAdvancedOfferFacade>(offers_.Advanced, [=](auto& offer) { return offer.Group() == group; });
}

std::vector<ShopDailyOfferFacade*> ShopFacade::GetDailyOffers() { return Choose<ShopDailyOfferFacade>(offers_.Daily, CanShow); }
std::vector<ShopSpecialOfferFacade*> ShopFacade::GetSpecialOffers() { return Choose<ShopSpecialOfferFacade>(offers_.Special, CanShow); }
std::vector<ShopSpecialOfferFacade*> ShopFacade::GetEventOffers() { return Choose<ShopSpecialOfferFacade>(offers_.Event, CanShow); }

Engine::Task<bool> ShopFacade::PurchaseRegularOffer(ShopOfferFacade& offer)
{
    if (!co_await PurchaseLimited(offer, ShopOfferType::Regular)) co_return false;
    // Fires after HandleProvide, so a listener already sees the lowered count.
    Engine::Guarded([&] { model_.OnRegularShopOfferBought.Fire(offer); });
    co_return true;
}

Engine::Task<bool> ShopFacade::PurchaseDailyOffer(ShopDailyOfferFacade& offer)
{
    if (!co_await PurchaseLimited(offer, ShopOfferType::Daily)) co_return false;
    Engine::Guarded([&] { model_.OnDailyShopOfferBought.Fire(offer); });
    co_return true;
}

Engine::Task<bool> ShopFacade::PurchaseAdvancedOffer(ShopAdvancedOfferFacade& offer, ShopCostType usedCostType)
{
    auto* cost = offer.CostOf(usedCostType);
    // The pause between videos is checked here because the cost itself only knows whether a video
    // is available, not when this offer last gave one.
    if (!cost || (usedCostType == ShopCostType::RewardVideo && !offer.CanWatchRewardVideo())) co_return false;
    if (!co_await Purchase(offer, *cost, ShopOfferType::Advanced)) co_return false;
    Engine::Guarded([&] { model_.OnAdvancedShopOfferBought.Fire(offer, usedCostType); });
    co_return true;
}

Engine::Task<bool> ShopFacade::PurchaseSpecialOffer(ShopSpecialOfferFacade& offer)
{
    // An offer that has run out or was already bought stops here, before any payment.
    if (!offer.CanShowInShop() || !co_await Purchase(offer, offer.DefaultCost(), ShopOfferType::Special)) co_return false;
    Engine::Guarded([&] { model_.OnSpecialShopOfferBought.Fire(offer); });
    co_return true;
}

Engine::Task<bool> ShopFacade::PurchaseLimited(IShopLimitedOfferFacade& offer, ShopOfferType type)
{
    if (offer.IsSoldOut()) {
        Log::Error("This item is sold out! Check for that before trying to buy it.");
        co_return false;
    }
    if (!co_await Purchase(offer, offer.DefaultCost(), type)) co_return false;
    // Only a successful purchase uses up one of the day's: 3 left becomes 2, but stays 3 if the
    // backend refuses.
    offer.HandleProvide();
    co_return true;
}

Engine::Task<bool> ShopFacade::Purchase(IShopOfferFacade& offer, const ShopCost& cost, ShopOfferType type)
{
    if (isBuying_) co_return false;
    // Lives in the coroutine's frame, so it spans both awaits below and ends on each way out.
    Inventory::Ongoing buying(isBuying_);
    // The backend is tested first, so the player doesn't watch a video for a purchase that can't
    // be sent.
    if (!Inventory::CanReach(backend_) || !co_await cost.TryConsumeCostAsync()) co_return false;
    // This comes before the backend's answer, and nothing below takes it back if the purchase then
    // fails.
    offer.HandlePaid(cost);
    // Empty for videos and free offers, which have no counter to lower.
    auto spent = cost.HoldBack();
    auto answer = co_await backend_.CallMethod<PurchaseOfferResponse>(ShopConstants::PurchaseOfferMethodName,
                                                                      PurchaseOfferParameters(offer.Id(), cost.Type(), type),
                                                                      Backend::BackendCallLockUiType::Visible);
    // Released before the answer is judged, so a refused purchase doesn't leave the price showing
    // as paid.
    spent.reset();
    if (!Inventory::Succeeded(answer, backend_)) co_return false;
    // Not awaited: the purchase returns true, and its event fires, without waiting for the view to
    // finish.
    rewards_.ProvideRewardsWithView(*answer.Data->AllRewards, Rewards::RewardSources::Shop, Rewards::AccrualType::Bought).Forget();
    co_return true;
}

bool ShopFacade::IsFreeDailyOfferAvailable() const
{
    // Searches the regular offers, not the drawn daily ones.
    return std::ranges::any_of(offers_.Regular, [](auto& offer) {
        return offer.IsEnabled() && offer.IsExtraOffer() && !offer.IsSoldOut() && offer.DefaultCost().Type() == ShopCostType::Free;
    });
}

std::string ShopFacade::GetSpecialOfferControllerTemplate(const ShopSpecialOfferFacade& offer) const
{
    int rewards = static_cast<int>(offer.Rewards().size());
    // Both values must match exactly: an offer with 3 rewards doesn't get a template made for 4,
    // even in the same layout.
    for (auto& view : settings_.SpecialOfferViewCatalog.SpecialOffers)
        if (view.OfferLayout == offer.OfferLayout() && view.RewardsCount == rewards) return view.Template;
    Log::ErrorFormat("Couldn't find layout for {0}, layout: {1}, rewards: {2}", offer.Id(), offer.OfferLayout(), rewards);
    return "";
}

std::string ShopFacade::GetSpecialOfferBackground(const ShopSpecialOfferFacade& offer) const
{
    auto& catalog = settings_.SpecialOfferViewCatalog;
    // Event offers are passed around as special offers, so only their dynamic type tells which
    // backgrounds apply.
    auto& sets = dynamic_cast<const ShopEventOfferFacade*>(&offer) ? catalog.EventBackgroundTemplates : catalog.SpecialBackgroundTemplates;
    auto found = std::ranges::find(sets, offer.OfferLayout(), &SpecialOfferBackgrounds::OfferLayout);
    if (found == sets.end()) {
        Log::ErrorFormat("Couldn't find a background for {0}, layout: {1}. Returning first currency background.", offer.Id(),
                         offer.OfferLayout());
        // This fallback needs at least one set in the chosen list.
        return sets.at(0).CurrencyBackgroundView;
    }
    // The first reward alone decides, even if a character comes later in the bundle.
    bool isCharacter = BackendModel::Rewards::RewardIdExtensions::IsCharacterReward(offer.FirstReward().RewardId);
    return isCharacter ? found->CharacterItemBackground : found->CurrencyBackgroundView;
}

Engine::Sprite ShopFacade::GetSpecialOfferMainIcon(const ShopSpecialOfferFacade& offer) const
{
    auto& icons = settings_.SpecialOfferViewCatalog.SpecialOfferMainIconsData;
    auto found = std::ranges::find(icons, offer.FirstReward().RewardId, &SpecialOfferMainIconData::RewardId);
    return found == icons.end() ? Engine::Sprite() : found->OfferIcon;
}

}  // namespace Tarnwick::Pellaro::Shop
