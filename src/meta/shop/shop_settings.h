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

// The views of special offers are templates, named by their paths. An offer says by its layout which of them it takes.
struct SpecialOfferTemplate {
    std::string OfferLayout;
    int RewardsCount = 0;  // for which it has places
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
    int VideoDailyRewardsToShow = 0;  // each day, of the deals for a video,
    int ScDailyRewardsToShow = 0;     // for coins
    int HcDailyRewardsToShow = 0;     // and for diamonds
    ShopSpecialOfferViewCatalog SpecialOfferViewCatalog;
    FIELDS(ShopSettings, OffersCatalog, VideoDailyRewardsToShow, ScDailyRewardsToShow, HcDailyRewardsToShow, SpecialOfferViewCatalog)
};

}  // namespace Tarnwick::Pellaro::Shop
