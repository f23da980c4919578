// Every event of the menu, with the names, the order and the types of its parameters, while a player does everything possible.
#include "meta/ads_ladder/ads_ladder_facade.h"
#include "meta/season_pass/season_pass_facade.h"
#include "publisher/ads/ads_facade.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/events/events_installers.h"
#include "publisher/events/words.h"
#include "publisher/sdk/local_mediation_sdk.h"
#include "screens/menu/main_menu_window.h"
#include "screens/rewards/rewards_window.h"
#include "screens/talents/skill_details_window.h"
#include "screens/tutorials/tutorial_facade.h"
#include "tests/publisher/events/heard_events.h"
#include "tests/screens/menu/menu_test.h"
#include "tests/support/winnings.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using BackendModel::MatchResult;
using BackendModel::Rewards::RewardId;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// The game's events pass through the scene "MetaEvents" and the analytics of the scene "Analytics"
// to HeardEvents, which turns them into texts. The tests act through the facades and windows of
// the menu, then compare those texts.
struct GeneralEventsTest : MenuTest {
    GeneralEventsTest() : MenuTest("", {}, true, &AddServices)
    {
        AddPublisherEventsWords();
        // Analytics get a scene of their own, started before "MetaEvents" is loaded. The scene is
        // found again by its name when a test needs the AdsFacade bound here.
        auto& base = world.scenes.Create("Analytics").GetContainer();
        HeardEvents::BindAnalytics(base);
        base.BindModule<Ads::AdsFacade>([](Engine::Container&) {});
        base.Start();
        Wait(world.scenes.Load("MetaEvents"));
        neighbours.areTutorialsDisabled = true;
        // Throws away what the preparation itself has reported, so that each test begins with an
        // empty list.
        Heard();
    }
    // Static, because the base class receives it before this object is complete.
    static void AddServices(Halvene::ServiceClasses& services)
    {
        AddWindows(services);
        Halvene::AddPublisherServices(services);
        HeardEvents::AddTo(services);
        Halvene::Privacy::GrantEverything();
        Dravendt::Vantaplay::RewardWithoutVideos();
    }
    // All events but those that accompany nearly every other one.
    static std::vector<std::string> Heard()
    {
        auto events = HeardEvents::Take();
        // Take() has emptied the list by now, so the events dropped here are lost too. A test that
        // wants to see them must call HeardEvents::Take() instead of Heard().
        std::erase_if(events, [](auto& event) { return event.starts_with("backend_method") || event.starts_with("current_balance"); });
        return events;
    }
    void Win(RewardId id, int amount, std::optional<std::string> what = {}, std::optional<std::string> rarity = {})
    {
        WinRewards(*this, {BackendModel::Rewards::RewardData{id, amount, std::move(what), std::move(rarity)}});
    }
    // Also closes the windows that show the rewards.
    void Buy(Engine::Task<bool> buying)
    {
        // The purchase is already running when it arrives here, and it may stay open until the
        // rewards have been dismissed. Each turn gives the window 120 frames to appear and then
        // hides it; nine turns bound the loop if the purchase never ends, and the check below then
        // reports it.
        for (int times = 0; times < 9 && !buying.IsCompleted(); ++times) {
            Step(120);
            ui.HideWindow<RewardsWindow>();
            Settle();
        }
        EXPECT_TRUE(Wait(buying));
    }
    void PlayMatch(int round, MatchResult result) { Wait(Get<Match::MatchFacade>().HandleMatchResultAsync({round, result, 5, {}})); }
};

TEST_F(GeneralEventsTest, ReportChangesOfCards)
{
    // The count in the event grows with each new card, so the order of the wins matters. The same
    // three cards are merged at the end of the test.
    for (auto* id : {"ch_04", "ch_08", "ch_12"}) Win(RewardId::Character, 1, id, "Common");
    EXPECT_THAT(Heard(), ElementsAre("character_unlocked(count: 1, character_id: 'ch_04', team_member_rarity: 'Common')",
                                     "character_unlocked(count: 2, character_id: 'ch_08', team_member_rarity: 'Common')",
                                     "character_unlocked(count: 3, character_id: 'ch_12', team_member_rarity: 'Common')"));
    auto& cards = Get<Characters::CharactersFacade>();
    auto card = [&](const char* id) { return cards.TryGetItem(id, RarityType::Common); };
    Have("SoftCurrency", 100);
    Have("TrainingBookDef", 5);
    EXPECT_TRUE(Wait(cards.TryUpgradeAsync(card("ch_04"), 2)));
    // Uses Take() because the backend call and the balance are part of what is checked. The
    // processing time differs from run to run, so its text is compared only up to the number. The
    // upgrade takes 51 of 100 coins and 2 of 5 books, which leaves the 49 and 3 in the balance.
    EXPECT_THAT(HeardEvents::Take(),
                ElementsAre(HasSubstr("backend_method_processed(method_name: 'CharacterItemUpgrade', processing_time: "),
                            "character_upgrade(character_id: 'ch_04', level_id: 2)",
                            "payment(purchase_id: 'ch_04', purchase_type: 'character_upgrade', amount: 1, "
                            "prices: [(\"SoftCurrency\", 51), (\"TrainingBookDef\", 2)])",
                            "current_balance(balance: [(\"SoftCurrency\", 49), (\"HardCurrency\", 10), (\"SkillTokens\", 0), "
                            "(\"KeyCommon\", 0), (\"KeyRare\", 0), (\"TrainingBookGk\", 0), (\"TrainingBookDef\", 3), "
                            "(\"TrainingBookWingerL\", 0), (\"TrainingBookWingerR\", 1), (\"Energy\", 30)])"));
    // The same card is assigned twice: count rises from 1 to 2, while custom_team_members stays at
    // 1. The cast only keeps the compiler from complaining about the unused variable.
    for (int times : {1, 2}) Get<Team::TeamFacade>().AssignItemToSlot(card("ch_04")), (void)times;
    EXPECT_TRUE(Wait(cards.TryMergeCharacters(card("ch_04"), {card("ch_08"), card("ch_12")})));
    // cards_used is 3 because it includes the card that is kept as well as the two given up for
    // it. The level reached by the upgrade survives the merge.
    EXPECT_THAT(Heard(),
                ElementsAre("character_changed(custom_team_members: 1, count: 1)", "character_changed(custom_team_members: 1, count: 2)",
                            "character_merge(character_id: 'ch_04', character_rarity_old: 'Common', character_rarity_new: 'Rare', "
                            "cards_used: 3, level_id: 2)"));
}

TEST_F(GeneralEventsTest, CountTalentsOfBothKindsTogether)
{
    Change([](UserData& player) { player.PlayerUserData->Level = 4; });
    // The event gives the stored level plus one: 4 is reported as 5. The view_screen event further
    // down gives the stored 4 itself.
    EXPECT_THAT(Heard(), ElementsAre(HasSubstr("level_up(level: 5, balance: ")));
    auto& talents = Get<Talents::TalentsFacade>();
    Have("SoftCurrency", 1000);
    // Exactly enough for three skills at one token each. The four perks cost 0 + 5 + 10 + 10 = 25
    // coins.
    Have("SkillTokens", 3);
    for (int skill = 0; skill < 3; ++skill) EXPECT_TRUE(Wait(talents.TryPurchaseSkillAsync(talents.AllSkills()[skill])));
    for (int perk = 0; perk < 4; ++perk) EXPECT_TRUE(Wait(talents.TryPurchasePerkAsync(talents.AllPerks()[perk])));
    std::vector<std::string> expected;
    // talent_id is not the position in either list: skills 0, 1 and 2 are reported as 3, 8 and 12,
    // and perks 0 to 3 as 0, 1, 2 and 4, so that no number is shared by the two kinds. Only the
    // first row names std::tuple; the other rows convert to the type it sets.
    for (auto [index, type, price, currency] : {std::tuple(3, "skill", 1, "SkillTokens"),
                                                {8, "skill", 1, "SkillTokens"},
                                                {12, "skill", 1, "SkillTokens"},
                                                {0, "perk", 0, ""},
                                                {1, "perk", 5, "SoftCurrency"},
                                                {2, "perk", 10, "SoftCurrency"},
                                                {4, "perk", 10, "SoftCurrency"}}) {
        expected.push_back(fmt::format("talent_bought(talent_id: {}, talent_type: '{}', match_count_id: 0)", index, type));
        // The first perk is free, so it is reported as bought but brings no payment.
        if (price > 0)
            expected.push_back(fmt::format("payment(purchase_id: '{}', purchase_type: '{}', amount: 1, price: {}L, currency: '{}')", index,
                                           type, price, currency));
    }
    EXPECT_EQ(Heard(), expected);

    // Practising the same skill again must be reported again, with both events, and not only the
    // first time.
    for (int times : {1, 2}) {
        SCOPED_TRACE(times);
        ui.ShowWindow<SkillDetailsWindow>({.Skill = &talents.AllSkills()[2]});
        Settle();
        Tap(Part<SkillDetailsWindow>("Panel/Content/Buttons/PracticeButton"));
        Settle();
        EXPECT_THAT(Heard(), ElementsAre("view_screen(player_level: 4, section: 'SkillDetailsWindow')",
                                         "skill_practice(skill_id: 'sliding_tackle')"));
    }
}

TEST_F(GeneralEventsTest, ReportPurchasesInTheShop)
{
    using namespace BackendModel::Shop;
    for (auto* item : {"HardCurrency", "KeyCommon"}) Have(item, 1000);
    auto& shop = Get<Shop::ShopFacade>();
    Buy(shop.PurchaseRegularOffer(*shop.GetOffers(ShopGroup::ScPacks).front()));
    Buy(shop.PurchaseRegularOffer(*shop.GetExtraOffer(ShopGroup::ScPacks)));  // for a video
    // The pack for hard currency gives an accrual and a payment of 100. The one for a video gives
    // its accrual of 5000 alone, as nothing was paid.
    EXPECT_THAT(Heard(),
                ElementsAre("accrual(currency: 'SoftCurrency', amount: 20000L, source: 'shop', type: 'bought')",
                            "payment(purchase_id: 'sc_pack_0', purchase_type: 'Sc', amount: 20000, price: 100L, currency: 'HardCurrency')",
                            "accrual(currency: 'SoftCurrency', amount: 5000L, source: 'shop', type: 'bought')"));
    auto& chest = *shop.GetAdvancedOffers(ShopGroup::KeyPacks).front();
    for (auto cost : {ShopCostType::RewardVideo, ShopCostType::Hc, ShopCostType::KeyCommon}) Buy(shop.PurchaseAdvancedOffer(chest, cost));
    auto heard = Heard();
    // Only the payments matter here; whatever else the three purchases report is left out.
    std::erase_if(heard, [](auto& event) { return !event.starts_with("payment"); });
    const std::string payment = "payment(purchase_id: 'commonKey_pack', purchase_type: 'LootBox', amount: 1, price: ";
    // Three purchases but two payments, because the one for a video has no price.
    EXPECT_THAT(heard, ElementsAre(payment + "50L, currency: 'HardCurrency')", payment + "1L, currency: 'KeyCommon')"));

    for (auto* type : {"common", "epic"}) Get<LootBoxes::LootBoxesFacade>().FireOpen(type);
    // The number of opened chests runs on across the types. It starts at 1 here, so the three
    // purchases above have not moved it.
    EXPECT_THAT(Heard(), ElementsAre("lootbox_opened(chest_type: 'common', chest_opened_id: 1)",
                                     "lootbox_opened(chest_type: 'epic', chest_opened_id: 2)"));
}

TEST_F(GeneralEventsTest, ReportProgressAndItsRewards)
{
    auto& quests = Get<DailyQuests::DailyQuestsFacade>();
    // Progress rises twice, yet completion may be reported only once.
    for (int progress : {1000, 1001}) Change([=](UserData& player) { player.DailyQuestsUserData->Quests.back().QuestProgress = progress; });
    EXPECT_THAT(Heard(), ElementsAre("daily_quest_complete(quest_id: -6, difficulty: 'Medium')"));
    // The quest is looked up by its id. If it weren't available, nothing would be claimed and the
    // next check would fail.
    for (auto& quest : quests.GetCurrentlyAvailableQuests())
        if (quest->Id() == -6) Wait(quests.ClaimQuestAsync(quest));
    EXPECT_THAT(Heard(), Contains("daily_quest_collected(quest_id: -6, difficulty: 'Medium')"));

    Have("SeasonPoints", 100);
    const std::string season = "season_pass_name: 'Welcome!', season_pass_id: 'seasonPass_0', ";
    EXPECT_THAT(Heard(), ElementsAre("season_pass_step_complete(" + season + "points: 100, step_count: 2)"));
    // In the collected event step_count is the index given here, 0, and not the 2 of the event
    // before.
    Wait(Get<SeasonPass::SeasonPassFacade>().TryCollectRewardAsync(0));
    EXPECT_THAT(Heard(), Contains("season_pass_step_collected(" + season + "step_count: 0, season_pass_type: 'free')"));

    Wait(Get<AdsLadder::AdsLadderFacade>().TryClaimRewardAsync(0));
    EXPECT_THAT(Heard(), ElementsAre("ads_ladder_claim(step_index: 0)"));
    Have("Energy", 0);
    Wait(Get<Energy::EnergyFacade>().TryRefillForRv());
    // Setting the energy to 0 directly brings no accrual; only the 5 from the refill are heard.
    EXPECT_THAT(Heard(), ElementsAre("accrual(currency: 'Energy', amount: 5L, source: 'RvRestore', type: 'bought')"));
    // This facade belongs to the analytics scene, so Get(), which serves the menu, is not used for
    // it.
    auto& ads = world.scenes.Find("Analytics")->GetContainer().Resolve<Ads::AdsFacade>();
    EXPECT_TRUE(Wait(ads.TryPlayRewardedVideoAsync("rv_test", false)));
    EXPECT_THAT(Heard(), Contains("ad_watched(ad_id: 'rv_test')"));
}

TEST_F(GeneralEventsTest, CountTheStepsOfANewPlayer)
{
    Get<Tutorial::TutorialFacade>().FireTutorialStepCompleted({12});
    EXPECT_THAT(Heard(), ElementsAre("tutorial_step(step: 12)"));
    Change([](UserData& player) { player.MatchUserData->PlayedMatchesCount = -1; });  // the player has just finished the lessons
    auto& cup = Get<Tournament::IngameTournamentFacade>();
    std::string steps;
    for (int played = 0; played < 8; ++played) {
        SCOPED_TRACE(played);
        // The third cup is lost in its first round and all others are won to the end, so both ways
        // of finishing are covered.
        bool isWon = played != 2;
        cup.StartTournament();
        for (int round = 0; round < (isWon ? cup.CountRounds() : 1); ++round)
            PlayMatch(round, isWon ? MatchResult::Win : MatchResult::Lose);
        cup.FinishTournament();
        auto heard = Heard();
        // The first 20 characters are "tutorial_step(step: ", so step 22 adds "22)" to the text.
        for (auto& event : heard)
            if (event.starts_with("tutorial_step")) steps += event.substr(20);
        // A lost cup is played again: cups 2 and 3 both have index 2, and from then on the index
        // is one behind the count, so the last one has index 6 and count 7.
        EXPECT_THAT(heard,
                    Contains(fmt::format("tournament_start(tournament_index: {}, tournament_count: {})", played - (played > 2), played)));
        EXPECT_THAT(heard, Contains(HasSubstr("purchase_id: 'energy'")).Times(1)) << "the cup is paid once, in whichever round it ends";
        constexpr auto payment = "payment(purchase_id: 'energy', purchase_type: 'play_match', amount: 1, price: {}L, currency: 'Energy')";
        // The price follows the index of the cup: 1 for index 0, 2 for indexes 1 and 2, and 3 from
        // index 3 on. Because of the lost cup the price 2 is paid three times.
        EXPECT_THAT(heard, Contains(fmt::format(payment, played == 0 ? 1 : played < 4 ? 2 : 3))) << "not what the next cup costs";
    }
    // One text for all eight cups fixes the order of the steps and also that none of them comes
    // twice.
    EXPECT_EQ(steps, "8)22)16)10)17)18)23)24)28)29)33)34)35)36)37)38)-2)");
}

TEST_F(GeneralEventsTest, ReportNothingAfterTheyHaveEnded)
{
    // The window opens while events are still reported, so the scene is unloaded with a window on
    // the screen.
    ui.ShowWindow<SkillDetailsWindow>({.Skill = &Get<Talents::TalentsFacade>().AllSkills()[2]});
    Wait(world.scenes.Unload("MetaEvents"));
    // Drops what was reported up to the unloading; from here on the list must stay empty.
    Heard();
    Settle();
    Win(RewardId::Character, 1, "ch_04", "Common");
    Get<Tournament::IngameTournamentFacade>().StartTournament();
    Get<LootBoxes::LootBoxesFacade>().FireOpen("common");
    PlayMatch(0, MatchResult::Win);
    // Cards, cups and chests are all reported in the tests above, so silence here is due to the
    // unloaded scene. Take() is stricter than Heard(): not even a balance or a backend call may
    // come through.
    EXPECT_THAT(HeardEvents::Take(), IsEmpty());
}

}  // namespace
