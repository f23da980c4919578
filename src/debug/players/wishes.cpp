/*
 * Finds the one object that is worth tapping next in a window. FindWish picks a finder by the
 * window's key, and the finder searches the objects below the window and returns one or null.
 * Nothing is tapped here: ScriptedPlayer does that and asks again later, so a longer action such
 * as a merge grows out of single answers, each based on what the window shows by then.
 */
#include "debug/players/wishes.h"

#include "debug/players/screen_finger.h"
#include "engine/canvas/controls/button.h"
#include "engine/scenes/scenes.h"
#include "meta/characters/team/team_facade.h"
#include "meta/game/rewarded_videos.h"
#include "screens/characters/character_item_controller.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/views/indicator_view.h"
#include "screens/daily_quests/daily_quest_controller.h"
#include "screens/season_pass/season_pass_reward_controller.h"
#include "screens/shop/tiles/shop_daily_offer_controller.h"
#include "screens/shop/tiles/shop_rv_extra_offer_controller.h"

#include <algorithm>

namespace Tarnwick::Pellaro {

using Engine::Object;

namespace {

// Takes the first component of type T that has a button and passes the test. The button below the
// component is preferred, and one above it is the fallback, as for a dot that sits on a button. A
// component without a button is skipped before its test runs.
template <class T, class Test> Object* FindButton(const Object& window, Test isWished)
{
    for (auto* component : window.FindAllBelow<T>()) {
        auto* button = component->GetObject().template FindBelow<Engine::Button>();
        if (!button) button = component->GetObject().template FindAbove<Engine::Button>();
        if (button && isWished(*component)) return &button->GetObject();
    }
    return nullptr;
}

Object* FindDot(const Object& window)
{
    return FindButton<UI::IndicatorView>(window, [](auto& dot) { return dot.IsShowing(); });
}

Object* FindAffordable(const Object& window)
{
    return FindButton<UI::PriceButtonController>(window, [](auto& button) { return button.IsInteractable(); });
}

// Null unless the path exists, its controller can be interacted with and the object is active, so
// callers can go straight to a fallback.
Object* FindActive(const Object& window, std::string_view path)
{
    auto* button = window.FindChild(path);
    auto* controller = button ? button->Find<ButtonController>() : nullptr;
    return controller && controller->IsInteractable() && button->IsActive() ? button : nullptr;
}

bool IsShown(const Engine::Component& tile, std::string_view part)
{
    auto* object = tile.GetObject().FindChild(part);
    return object && object->IsActive();
}

template <class T> T& OfPlayer() { return Engine::Scenes::Current().Find("Meta")->GetContainer().Resolve<T>(); }

bool HasVideo() { return OfPlayer<Ads::IRewardedVideos>().IsRewardedVideoAvailable("rv_wish"); }
Object* FindForVideo(const Object& window, std::string_view path) { return HasVideo() ? FindActive(window, path) : nullptr; }

// First today's affordable deals, then what costs a video, then chests. The player never buys diamonds.
Object* FindInShop(const Object& shop)
{
    auto canPay = [](auto& deal) { return !deal.Offer().IsSoldOut() && deal.Offer().DefaultCost().CanBeConsumed(); };
    if (auto* deal = FindButton<UI::ShopDailyOfferController>(shop, canPay)) return deal;
    bool hasVideo = HasVideo();
    auto isReady = [=](auto& offer) { return hasVideo && IsShown(offer, "ActiveBackground"); };
    if (auto* extra = FindButton<UI::ShopRvExtraOfferController>(shop, isReady)) return extra;
    auto costsVideo = [](auto& button) { return button.GetObject().Name() == "VideoPriceButton"; };
    auto* video = hasVideo ? FindButton<ButtonController>(shop, costsVideo) : nullptr;
    if (video) return video;
    // Video buttons are left out by name, because one of them could otherwise be picked while no
    // video is available.
    return FindButton<UI::PriceButtonController>(shop, [&](auto& button) { return button.IsInteractable() && !costsVideo(button); });
}

// An empty tile or a card already in the team does not count. Otherwise the slot for the card's
// type decides: an empty slot takes the card, and a filled one takes it if the team rates it as
// better.
bool BelongsIntoTeam(const UI::CharacterItemController& tile)
{
    auto& card = tile.ItemFacade().Value();
    auto& team = OfPlayer<Team::TeamFacade>();
    if (!card || team.IsCharacterItemAssignedInTeam(*card)) return false;
    auto present = team.TryGetCharacterItemForTeamSlot(card->CharacterType());
    return !present || team.IsItemBetterToEquip(present, card);
}

Object* FindInTeam(const Object& window)
{
    auto* better = FindButton<UI::CharacterItemController>(window, BelongsIntoTeam);
    return better ? better : FindDot(window);
}

// Applies the same test as FindInTeam, so a card that was opened for the team gets equipped. As
// long as the card passes it, an upgrade is not considered, even if the equip button is inactive.
Object* FindForCard(const Object& window)
{
    auto* card = window.FindBelow<UI::CharacterItemController>();
    if (card && BelongsIntoTeam(*card)) return FindActive(window, "Panel/Content/Buttons/EquipButton");
    return FindActive(window, "Panel/Content/Buttons/UpgradeButton");
}

// Picks the first card that can be merged, starting at the top of the list, and looks further down for matching ones.
Object* FindToMerge(const Object& window)
{
    if (auto* merge = FindActive(window, "Cards/Sheet/MergeButton")) return merge;
    auto tiles = window.FindChild("Cards/Sheet")->FindAllBelow<UI::CharacterItemController>();
    if (tiles.empty()) return nullptr;
    auto& top = tiles.front()->GetObject();
    bool hasPicked = window.FindChild("SlotsRoot")->IsActive();
    // With nothing picked and the top out of view, the search starts over there:
    // ScriptedPlayer::Tap drags the returned tile into view.
    if (!hasPicked && ScreenFinger::ListThatHides(top)) return &top;
    auto canBePicked = [](auto* tile) { return !tile->IsSetLocked() && !tile->IsSetInUse(); };
    auto pick = std::ranges::find_if(tiles, canBePicked);
    if (pick != tiles.end()) return &(*pick)->GetObject();
    // No tile can be picked. After a first pick, the last tile is returned so that the list
    // scrolls down to it. Before one, null lets the player leave by the close button.
    return hasPicked ? &tiles.back()->GetObject() : nullptr;
}

Object* FindToLearn(const Object& window)
{
    auto* price = FindAffordable(window);
    return price ? price : FindDot(window);
}

Object* FindDoneQuest(const Object& window)
{
    auto* done = FindButton<UI::DailyQuestController>(window, [](auto& row) { return row.Quest() && row.Quest()->IsCompleted(); });
    return done ? done : FindForVideo(window, "Screen/Refill/Buttons/AdButton");
}

// Dots on tabs lead to dots further inside.
Object* FindNewOutfit(const Object& wardrobe)
{
    Object* innermost = nullptr;
    // The test refuses every dot, so FindButton goes through the whole list and its result is
    // dropped. The last showing dot wins: with one on a tab and a later one on an item, the item's
    // button is returned. This relies on inner dots coming after outer ones.
    FindButton<UI::IndicatorView>(wardrobe, [&](auto& dot) {
        if (dot.IsShowing()) innermost = &dot.GetObject().template FindAbove<Engine::Button>()->GetObject();
        return false;
    });
    return innermost;
}

Object* FindReachedStep(const Object& window)
{
    return FindButton<UI::SeasonPassRewardController>(window, [](auto& step) { return IsShown(step, "Tile/ReadyToCollect"); });
}

// For diamonds, or else for a video.
Object* FindExtraTime(const Object& offer)
{
    auto* pay = FindActive(offer, "Panel/Buttons/Pay");
    return pay ? pay : FindForVideo(offer, "Panel/Buttons/Video");
}

// Closes the ad once the reward is earned.
Object* FindWatched(const Object& ad)
{
    // While the promise is shown this gives null, and as the table of ways on in ScriptedPlayer
    // has no row for AdWindow, the player waits.
    return ad.FindChild("SafeArea/Promise")->IsActive() ? nullptr : ad.FindChild("SafeArea/CloseButton");
}

constexpr std::pair<std::string_view, Object* (*)(const Object&)> wishes[] = {
    {"ShopWindow", FindInShop},
    {"TeamWindow", FindInTeam},
    {"TalentsWindow", FindToLearn},
    {"DailyQuestsWindow", FindDoneQuest},
    {"CharacterDetailsWindow", FindForCard},
    {"CharacterCustomizationWindow", FindNewOutfit},
    {"CharactersMergeWindow", FindToMerge},
    {"SkillDetailsWindow", FindAffordable},
    {"SeasonPassWindow", FindReachedStep},
    {"AdsLadderWindow", [](const Object& window) { return FindForVideo(window, "Panel/Content/ClaimButton"); }},
    {"ExtraTimePropositionPopupWindow", FindExtraTime},
    {"AdWindow", FindWatched},
    {"EnergyRefillWindow", [](const Object& window) { return FindForVideo(window, "Panel/Content/Buttons/ConfirmButton"); }},
};

}  // namespace

// A window without a row gives null, just like one with nothing to gain, so the caller goes on to
// its next choice in both cases.
Object* FindWish(const Halvene::UI::Window& window)
{
    auto wish = std::ranges::find(wishes, window.Key(), [](auto& entry) { return entry.first; });
    return wish == std::end(wishes) ? nullptr : wish->second(window.GetObject());
}

}  // namespace Tarnwick::Pellaro
