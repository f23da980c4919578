// What designers have set up for the shop.
#pragma once
#include "data/records/rewards/reward_id.h"
#include "engine/look/sprite.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Shop {

using BackendModel::Rewards::RewardId;

struct ShopOfferSettings {
    std::string Id;  // of the offer
    Engine::Sprite Background;
    Engine::Sprite Icon;
    FIELDS(ShopOfferSettings, Id, Background, Icon)
};

// The views of special offers are templates, given by their paths. An offer's layout selects the ones that it uses.
struct SpecialOfferTemplate {
    std::string OfferLayout;
    int RewardsCount = 0;  // how many it has room for
    std::string Template;
    FIELDS(SpecialOfferTemplate, OfferLayout, RewardsCount, Template)
};
struct SpecialOfferBackgrounds {
    std::string OfferLayout;
    std::string CharacterItemBackground;  // when the first reward is a character
    std::string CurrencyBackgroundView;
    FIELDS(SpecialOfferBackgrounds, OfferLayout, CharacterItemBackground, CurrencyBackgroundView)
};
struct SpecialOfferMainIconData {
    Shop::RewardId RewardId{};
    Engine::Sprite OfferIcon;
    FIELDS(SpecialOfferMainIconData, RewardId, OfferIcon)
};
struct ShopSpecialOfferViewCatalog {
    std::vector<SpecialOfferTemplate> SpecialOffers;
    std::vector<SpecialOfferMainIconData> SpecialOfferMainIconsData;
    std::vector<SpecialOfferBackgrounds> SpecialBackgroundTemplates;
    std::vector<SpecialOfferBackgrounds> EventBackgroundTemplates;
    FIELDS(ShopSpecialOfferViewCatalog, SpecialOffers, SpecialOfferMainIconsData, SpecialBackgroundTemplates, EventBackgroundTemplates)
};

struct ShopSettings {
    std::vector<ShopOfferSettings> OffersCatalog;
    int VideoDailyRewardsToShow = 0;  // deals per day that are paid with a video,
    int ScDailyRewardsToShow = 0;     // with coins
    int HcDailyRewardsToShow = 0;     // and with diamonds
    ShopSpecialOfferViewCatalog SpecialOfferViewCatalog;
    FIELDS(ShopSettings, OffersCatalog, VideoDailyRewardsToShow, ScDailyRewardsToShow, HcDailyRewardsToShow, SpecialOfferViewCatalog)
};

}  // namespace Tarnwick::Pellaro::Shop
