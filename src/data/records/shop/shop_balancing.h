// The balancing tables of the shop's offers.
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/general/date_time_ticks.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::Pellaro::Game {

enum class GameConditionId { None = 0, TutorialFinished = 41256, ShopSpecialOfferFinished = 62341 };
ENUMERATORS(GameConditionId, None, TutorialFinished, ShopSpecialOfferFinished)

}  // namespace Tarnwick::Pellaro::Game

namespace Tarnwick::BackendModel::Shop {

enum class ShopCostType {
    None = 0,
    Hc = 97813,
    Sc = 71412,
    Iap = 97123,
    Free = 19612,
    RewardVideo = 9081,
    KeyCommon = 51312,
    KeyRare = 63121,
    Undefined = 999999
};
ENUMERATORS(ShopCostType, None, Hc, Sc, Iap, Free, RewardVideo, KeyCommon, KeyRare, Undefined)

enum class ShopGroup {
    None = 0,
    HcPacks = 79012,
    ScPacks = 68912,
    LootBoxes = 81361,
    DailyDeals = 68111,
    KeyPacks = 53151,
    Special1 = 63421,
    Event = 72110
};
ENUMERATORS(ShopGroup, None, HcPacks, ScPacks, LootBoxes, DailyDeals, KeyPacks, Special1, Event)

enum class ShopOfferType { None = 0, Regular = 53141, Advanced = 41321, Special = 89012, Daily = 34178 };
ENUMERATORS(ShopOfferType, None, Regular, Advanced, Special, Daily)

enum class ShopRewardType { None = 0, Sc = 86122, Hc = 90812, LootBox = 90701, Rewards = 73658 };
ENUMERATORS(ShopRewardType, None, Sc, Hc, LootBox, Rewards)

enum class GachaType { None = 0, Bronze = 61351, Gold = 51211 };
ENUMERATORS(GachaType, None, Bronze, Gold)

// What every offer has, whatever its table.
struct IShopOfferBalancingData : BalancingData {
    std::string Id;
    std::string Name;
    bool IsEnabled = false;
    ShopGroup Group{};
    ShopRewardType RewardType{};
    std::vector<Rewards::RewardData> Rewards;
    ShopCostType CostType{};
    int CostAmount = 0;
    FIELDS(IShopOfferBalancingData, Id, Name, IsEnabled, Group, RewardType, Rewards, CostType, CostAmount)
};

struct ShopOfferBalancingData : IShopOfferBalancingData {
    bool IsRvExtra = false;
    int PerDayMax = 0;
    FIELDS_OF(IShopOfferBalancingData, ShopOfferBalancingData, IsRvExtra, PerDayMax)
};

struct ShopAdvancedOfferBalancingData : IShopOfferBalancingData {
    ShopCostType AlternativeCostType{};
    int AlternativeCostAmount = 0;
    int VideoCostCooldown = 0;  // minutes
    FIELDS_OF(IShopOfferBalancingData, ShopAdvancedOfferBalancingData, AlternativeCostType, AlternativeCostAmount, VideoCostCooldown)
};

struct ShopDailyOfferBalancingData : IShopOfferBalancingData {
    int PerDayMax = 0;
    std::string PackGroupId;

    ShopDailyOfferBalancingData() { Group = ShopGroup::DailyDeals; }  // the table has no group
    FIELDS(ShopDailyOfferBalancingData, Id, Name, IsEnabled, CostType, CostAmount, RewardType, Rewards, PerDayMax, PackGroupId)
};

struct ShopSpecialOfferBalancingData : IShopOfferBalancingData {
    std::string IapId;  // the product in the store
    Pellaro::Game::GameConditionId StartConditionId{};
    std::string StartConditionParameter;
    int DurationHours = 0;
    std::string OfferLayout;
    int PopupWeight = 0;
    int VipPointsReward = 0;
    float DisplayPromotionValue = 0;
    std::vector<int> PlayerSegments;
    float CrossedOutPriceMultiplier = 0;
    FIELDS_OF(IShopOfferBalancingData, ShopSpecialOfferBalancingData, IapId, StartConditionId, StartConditionParameter, DurationHours,
              OfferLayout, PopupWeight, VipPointsReward, DisplayPromotionValue, PlayerSegments, CrossedOutPriceMultiplier)
};

struct ShopEventOfferBalancingData : ShopSpecialOfferBalancingData {
    std::optional<DateTimeTicks> StartDateTime;
    FIELDS_OF(ShopSpecialOfferBalancingData, ShopEventOfferBalancingData, StartDateTime)
};

// When the client unlocked a special offer.
struct ShopSpecialOfferUnlockData {
    std::string Id;
    std::optional<DateTimeTicks> UnlockDateTimeTicks;
    FIELDS(ShopSpecialOfferUnlockData, Id, UnlockDateTimeTicks)
};

}  // namespace Tarnwick::BackendModel::Shop
