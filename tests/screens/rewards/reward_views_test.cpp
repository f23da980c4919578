/*
 * Builds the views of rewards through the facade and checks what a player would see on them. One
 * table runs through the kinds of reward in five forms: simple, special offer, season pass, token
 * and card. Views come from pools, so several tests release or destroy one in the middle of its
 * work and expect a fresh look afterwards and no task left waiting. The last test drives a slot of
 * the season track through its states by calling Setup() on the same object again and again.
 */
#include "engine/canvas/canvas_group.h"
#include "screens/rewards/reward_card_controller.h"
#include "screens/rewards/reward_token_controller.h"
#include "screens/season_pass/season_pass_reward_controller.h"
#include "tests/screens/rewards/reward_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using BackendModel::Rewards::RewardData;
using testing::HasSubstr;

namespace {

struct RewardViewsTest : RewardTest {
    Rewards::RewardsFacade& rewards = Get<Rewards::RewardsFacade>();

    // All visible texts, and the names of all pictures.
    static std::string Look(const Engine::Object& view)
    {
        // The pose is set at time 0 without playing the clip, so the texts can be read at once and
        // no frames have to pass. A view without an Idle clip is read as it stands.
        if (auto* clips = view.Find<Engine::Animation>(); clips && clips->Has("Idle")) clips->Pose("Idle", 0);  // the card faces the player
        std::string look;
        for (auto* label : view.FindAllBelow<Halvene::UI::Label>())
            if (label->GetObject().IsActive()) look += label->Shown() + " ";
        for (auto* image : view.FindAllBelow<Engine::Image>()) look += image->GetSprite().Name() + " ";
        return look;
    }
    // The facade may return null for kinds that have no token, so this is for rewards that have
    // one. The token goes below the canvas with its local placement kept.
    RewardTokenController& Token(const RewardData& data)
    {
        auto& token = *rewards.GetRewardTokenInstance(*rewards.GetRewardFromData(data))->Find<RewardTokenController>();
        token.GetObject().SetParent(&canvas, Engine::Placement::KeepLocal);
        return token;
    }
    // Likewise for kinds that have a card. It gets no parent here, since ShowAsync() is given the
    // canvas.
    RewardCardController& Card(const RewardData& data)
    {
        return *rewards.GetRewardCardInstance(*rewards.GetRewardFromData(data))->Find<RewardCardController>();
    }
};

TEST_F(RewardViewsTest, ShowEveryKindInEverySize)
{
    // The two flags tell which of the larger forms exist. The simple, special offer and season
    // pass views are expected for each kind in the table.
    struct Case {
        RewardData reward;
        const char *amount, *picture;
        bool hasToken, hasCard;
    };
    const Case cases[] = {
        {{RewardId::CurrencySc, 500, {}, {}}, "500", "coin", true, true},
        {{RewardId::ChestKeyRare, 1, {}, {}}, "1", "key", true, true},
        {{RewardId::CurrencyEnergy, 5, {}, {}}, "5", "energy", true, true},
        {{RewardId::TrainingBookGoalie, 7, {}, {}}, "7", "book-keeper", true, true},
        {{RewardId::TrainingBookRandom, 3, {}, {}}, "3", "books", false, false},
        {{RewardId::LootBoxEpic, 2, {}, {}}, "2", "EpicChest", true, false},
        {{RewardId::Character, 1, "ch_05", "Platinum2"}, "1", "CardPlatinum", true, true},
        {{RewardId::CharacterRandom, 1, "Rare", {}}, "1", "CardRare", false, false},
        {{RewardId::CharacterAtPosition, 1, "Defender", "Epic"}, "1", "PositionDefender", false, false},
        {{RewardId::VanityItem, 1, "headwear_e_07", {}}, "", "OutfitEpic", true, true},
        {{RewardId::CurrencyHc, 25, {}, {}}, "25", "gem", true, true},
    };
    for (int round = 0; round < 2; ++round)  // the second round reuses the views of the first
        for (auto& [data, amount, picture, hasToken, hasCard] : cases) {
            SCOPED_TRACE(picture);
            auto reward = rewards.GetRewardFromData(data);
            // Remembers how many complaints there were, so that those caused by the five calls
            // below can be counted alone.
            auto told = complaints.size();
            std::pair<Engine::Object*, bool> views[] = {{rewards.GetRewardSimpleInstance(data), true},
                                                        {rewards.GetRewardSpecialOfferInstance(*reward), true},
                                                        {rewards.GetRewardSeasonPassInstance(data), true},
                                                        {rewards.GetRewardTokenInstance(*reward), hasToken},
                                                        {rewards.GetRewardCardInstance(*reward), hasCard}};
            // One complaint is expected for each form that does not exist: two for the random
            // training books, one for the epic chest, none for coins.
            EXPECT_EQ(complaints.size() - told, !hasToken + !hasCard);
            // Drops the expected complaints again, which leaves the list as it was before this
            // case.
            complaints.resize(told);
            for (auto [view, isExpected] : views) {
                // A null where a view is expected stops the test here, before Look() would follow
                // the pointer.
                ASSERT_EQ(view != nullptr, isExpected);
                if (!view) continue;
                EXPECT_THAT(Look(*view), testing::AllOf(HasSubstr(amount), HasSubstr(picture)));
                // Gives the view back to its pool. Without this the second round would get new
                // objects and say nothing about reuse.
                pools.ReleaseObject(*view);
            }
        }
    // An id without any view gives null and one complaint instead of an exception, so data the
    // client does not know cannot stop a screen.
    EXPECT_FALSE(rewards.GetRewardSimpleInstance({RewardId{5}, 1, {}, {}})) << "of a later version";
    EXPECT_THAT(std::exchange(complaints, {}), testing::SizeIs(1));
}

TEST_F(RewardViewsTest, AreResetWhenTheyAreReused)
{
    // Everything a screen may change on a view is changed here: the amount is hidden, and the
    // anchors, position and scale are moved away from their defaults.
    auto& view = *rewards.GetRewardSimpleInstance({RewardId::CurrencySc, 500, {}, {}})->Find<RewardView>();
    view.SetParent(canvas);
    view.HideAmount();
    view.GetTransform().Rect()->SetAnchors({0, 1}, {0, 1});
    view.GetTransform().Rect()->SetAnchoredPosition({300, 20});
    view.GetTransform().SetLocalScale(Engine::Vector3(2.45f));
    pools.ReleaseObject(view.GetObject());
    // The gems must arrive in the very object that showed the coins. If the pool handed out
    // another one, the checks below would pass without proving any reset.
    ASSERT_EQ(rewards.GetRewardSimpleInstance({RewardId::CurrencyHc, 25, {}, {}}), &view.GetObject());
    view.SetParent(canvas);
    EXPECT_TRUE(view.GetObject().FindChild("Amount")->IsActive());
    EXPECT_EQ(view.GetTransform().LocalScale(), Engine::Vector3(1));
    EXPECT_EQ(view.GetTransform().LocalPosition(), Engine::Vector3(0));
    EXPECT_EQ(view.RewardId(), RewardId::CurrencyHc);
}

TEST_F(RewardViewsTest, PopUpAsTokens)
{
    auto& token = Token({RewardId::CurrencySc, 500, {}, {}});
    auto size = [&] { return token.GetObject().FindChild("Body")->GetTransform().LocalScale().x; };
    auto amount = [&] { return TextOf(token, "Body/Amount"); };
    // Both calls run in this order within one declaration. The second takes over the token and has
    // to complete the task of the first, or whoever awaits that one would hang.
    auto first = token.ShowWithDelay(0.45f), second = token.ShowWithDelay(0.45f, true);
    Step(20);
    EXPECT_TRUE(first.IsCompleted()) << "the second has ended it";
    EXPECT_EQ(size(), 0);
    EXPECT_EQ(amount(), "0");
    // After 48 frames in all the body has its full size, and the counting follows. Around frame 72
    // the amount is about half of 500, with 220 to 280 accepted, and by frame 112 it has arrived.
    Step(28);
    EXPECT_EQ(size(), 1);
    Step(24);
    EXPECT_NEAR(std::stoi(amount()), 250, 30);
    Step(40);
    EXPECT_TRUE(second.IsCompleted());
    EXPECT_EQ(amount(), "500");

    // The old amount has to stay until the delay is over. Twelve frames later the new one is there
    // and the body is still enlarged, so the release below hits the token in the middle of its
    // bounce.
    auto doubled = token.PlayAmountUpdateWithDelayAsync(0.15f, 1000);
    EXPECT_EQ(amount(), "500");
    Step(12);
    EXPECT_EQ(amount(), "1000");
    EXPECT_GT(size(), 1);
    pools.ReleaseObject(token.GetObject());
    Step(2);
    EXPECT_TRUE(doubled.IsCompleted()) << "its caller must not wait for ever";
    // The size is back at 1 after the release, so the next user of the pooled token does not
    // inherit the bounce.
    EXPECT_EQ(size(), 1);

    auto& outfit = Token({RewardId::VanityItem, 1, "headwear_e_07", {}});
    EXPECT_EQ(outfit.RewardId(), RewardId::None) << "each piece has a token of its own";
    auto shown = outfit.ShowWithDelay(0);
    // Destroys the object instead of releasing it. From here on only the task may be touched,
    // since the reference to the token is no longer valid.
    outfit.GetObject().Destroy();
    Step(3);
    EXPECT_TRUE(shown.IsCompleted());
}

// The rarity picks the clip: Legendary1 plays ShowLegendary. A skip is no failure, so the task
// completes normally and the card goes straight to Idle with its face showing.
TEST_F(RewardViewsTest, ComeAsCardsThatCanBeSkipped)
{
    auto& card = Card({RewardId::Character, 1, "ch_05", "Legendary1"});
    EXPECT_EQ(TextOf(card, "Above/Rarity") + ", " + TextOf(card, "Below/Name"), "Legendary 1, Luisa");
    auto& clips = *card.GetObject().Find<Engine::Animation>();
    Engine::CancellationSource skip;
    auto shown = card.ShowAsync(canvas, skip.Token());
    Step(30);
    EXPECT_FALSE(shown.IsCompleted());
    EXPECT_TRUE(clips.IsPlaying("ShowLegendary"));
    skip.Cancel();
    Step(2);
    EXPECT_TRUE(shown.IsCompleted() && clips.IsPlaying("Idle"));
    EXPECT_TRUE(card.GetObject().FindChild("Place/Body/Face")->IsActive());

    auto hidden = card.HideAsync({});
    Step(20);
    EXPECT_TRUE(hidden.IsCompleted());
    // Hiding is not the end of a card. The summary shows it once more, so it has to become fully
    // opaque again.
    card.ShowSummaryIdle();
    Step(30);
    EXPECT_EQ(card.GetObject().Find<Engine::CanvasGroup>()->Alpha(), 1);

    auto& closed = Card({RewardId::CurrencySc, 500, {}, {}});
    shown = closed.ShowAsync(canvas, {});
    Step(5);
    // Deactivating the parent stops the show halfway, and the task must end all the same. The
    // canvas stays inactive for the second showing, where the card itself is destroyed at once.
    canvas.SetActive(false);
    Step(2);
    EXPECT_TRUE(shown.IsCompleted());
    shown = closed.ShowAsync(canvas, {});
    closed.GetObject().Destroy();
    Step(2);
    EXPECT_TRUE(shown.IsCompleted());
}

TEST_F(RewardViewsTest, StandOnTheTrackOfASeason)
{
    // The first three flags go in, the last two are expected. A slot is ready when there are
    // enough points and it is not claimed. It is dark when it is claimed, or when it is out of
    // reach and not the next one.
    struct Case {
        bool hasEnough, isClaimed, isNext;
        bool isReady, isDark;
    };
    auto& slot = Add<SeasonPassRewardController>("Season/BigSlot");
    auto isSeen = [&](const char* path) { return slot.GetObject().FindChild(path)->IsActive(); };
    auto& clips = *slot.GetObject().Find<Engine::Animation>();
    int tapped = -1;
    for (auto& [hasEnough, isClaimed, isNext, isReady, isDark] : std::initializer_list<Case>{{true, false, false, true, false},
                                                                                             {true, true, false, false, true},
                                                                                             {false, false, true, false, false},
                                                                                             {false, false, false, false, true}}) {
        // The same slot is set up four times, so each row also checks that nothing of the row
        // before remains. IsFree simply takes the value of isNext, which shows the label in the
        // third row alone.
        slot.Setup(3,
                   {.Reward = {RewardId::CurrencySc, 500, {}, {}},
                    .HasEnoughPoints = hasEnough,
                    .IsFree = isNext,
                    .IsClaimed = isClaimed,
                    .IsNextToUnlock = isNext},
                   [&](SeasonPassRewardController& one) { tapped = one.Index(); });
        EXPECT_EQ(isSeen("Tile/ReadyToCollect"), isReady);
        EXPECT_EQ(isSeen("Tile/DefaultBackground"), !isReady);
        EXPECT_EQ(clips.IsPlaying("ToClaim"), isReady);
        EXPECT_EQ(isSeen("Tile/ClaimedLabel"), isClaimed);
        EXPECT_EQ(isSeen("Tile/DarkOverlay"), isDark);
        EXPECT_EQ(isSeen("Tile/FreeLabel"), isNext);
        EXPECT_EQ(isSeen("Lock"), !hasEnough);
        // The ToClaim clip of the first row has been running for some frames when the second
        // Setup() comes, and the tile must be back at its normal size at once.
        EXPECT_EQ(slot.GetObject().FindChild("Tile")->GetTransform().LocalScale(), Engine::Vector3(1));
        Step(8);
    }
    // The index counts from 0 but the player reads it from 1, so 3 is shown as 4.
    EXPECT_EQ(TextOf(slot, "Index"), "4");
    EXPECT_EQ(TextOf(*slot.GetObject().FindBelow<RewardView>(), "Amount"), "500");
    // The last row left the slot locked, and the tap is reported even so. Refusing it is up to the
    // receiver of the callback.
    Tap(slot);
    EXPECT_EQ(tapped, 3);
    Wait(slot.ShowClaim());
}

}  // namespace
