/*
 * Follows rewards as icons on their way from a point on the screen to the counters, and checks
 * that the visible amount catches up with the owned one. Winning a reward raises what the player
 * owns but leaves the counter behind; flying it brings the counter up as the icons land. The tests
 * step a flight frame by frame or wait for its task, and compare the counters and the number of
 * icons in the air. They also cover flights with no target, and a menu that is unloaded halfway.
 */
#include "engine/canvas/controls/button.h"
#include "engine/graphics/camera.h"
#include "screens/menu/hud/meta_hud_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/rewards/flying/flying_rewards_facade.h"
#include "screens/rewards/flying/flying_rewards_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using BackendModel::Rewards::RewardData;
using BackendModel::Rewards::RewardId;

namespace {

struct FlyingRewardsTest : MenuTest {
    // The player owns it, but the counters do not show it yet.
    Rewards::RewardResult Win(const RewardData& data)
    {
        auto reward = Rewards::RewardsFacade::GetRewardFromData(data);
        // Only inventory items have an amount to raise. The cast gives null for other kinds, such
        // as a character, and those are provided without touching the amounts.
        if (auto* item = dynamic_cast<const BackendModel::Rewards::InventoryItemReward*>(&*reward))
            Have(item->ItemId, AmountOf(item->ItemId) + data.Amount);
        return Get<Rewards::RewardsFacade>().ProvideReward(reward, "test", Rewards::AccrualType::Earned);
    }
    IQuantity& QuantityOf(const std::string& item) { return Get<Inventory::InventoryFacade>().TryGetInventoryItem(item)->Quantity(); }
    int AmountOf(const std::string& item) { return QuantityOf(item).QtyValue(); }
    int SeenOf(const std::string& item) { return QuantityOf(item).VisualQty().Value(); }
    Engine::Task<> Fly(const Rewards::RewardResult& reward)
    {
        return Get<FlyingRewardsFacade>().FlyAsync(reward, Part<MainMenuWindow>("Content/Play").GetTransform().Position());
    }
    std::size_t Icons() { return ui.FindWindow<FlyingRewardsWindow>()->GetObject().FindAllBelow<FlyingRewardView>().size(); }
};

TEST_F(FlyingRewardsTest, LetTheCountersClimbAsTheyLand)
{
    int before = AmountOf("SoftCurrency");
    auto coins = Win({RewardId::CurrencySc, 110});
    EXPECT_EQ(SeenOf("SoftCurrency"), before);
    auto flight = Fly(coins);
    // The 110 coins share five icons, so the amount does not decide the number of icons one for
    // one.
    EXPECT_EQ(Icons(), 5u);
    std::set<int> seen;
    while (!flight.IsCompleted()) {
        Step();
        seen.insert(SeenOf("SoftCurrency"));
    }
    // More than three different values have been seen, so the counter rose in steps as the icons
    // landed and not in one jump.
    EXPECT_GT(seen.size(), 3u);
    EXPECT_EQ(SeenOf("SoftCurrency"), before + 110);
    EXPECT_EQ(Icons(), 0u);
}

TEST_F(FlyingRewardsTest, AlwaysEndAtTheFullAmount)
{
    auto keys = Win({RewardId::ChestKeyCommon, 3});
    Wait(Fly(keys));
    EXPECT_EQ(SeenOf("KeyCommon"), 3) << "the shop is locked";
    // A character has no amount to compare. It is enough that its flight comes to an end.
    Wait(Fly(Win({RewardId::Character, 1, "ch_04", "Common"})));

    auto gems = Win({RewardId::CurrencyHc, 20000});
    auto flight = Fly(gems);
    // Even 20,000 gems must stay below 50 icons.
    EXPECT_LT(Icons(), 50u);
    Step(5);
    int amount = AmountOf("HardCurrency");
    EXPECT_LT(SeenOf("HardCurrency"), amount);
    // Taken before the menu is unloaded in mid-flight, and read afterwards: the rest of the amount
    // must arrive even though no icon can land any more.
    auto& quantity = QuantityOf("HardCurrency");
    Wait(world.scenes.Unload("Menu"));
    EXPECT_EQ(quantity.VisualQty().Value(), amount);
}

TEST_F(FlyingRewardsTest, StayInSight)
{
    auto& air = *ui.GetWindow<FlyingRewardsWindow>()->GetTransform().Rect();
    // Shrinks the area by one unit on each side, so both starting corners lie just inside it and
    // icons that spread out from there are close to leaving.
    auto inside = air.Area().Grown(-1);
    for (auto corner : {inside.Min(), inside.Min() + inside.Size()}) {
        auto flight =
            Get<FlyingRewardsFacade>().FlyAsync(Win({RewardId::CurrencyHc, 400}), air.GetTransform().ToWorld(Engine::Vector3(corner, 0)));
        EXPECT_GT(Icons(), 20u);
        // Checks every icon after each step, in the window's own coordinates, because a stray one
        // might be outside for a moment only.
        for (; !flight.IsCompleted(); Step())
            for (auto* icon : air.GetObject().FindAllBelow<FlyingRewardView>())
                EXPECT_TRUE(air.Area().Contains(Engine::Vector2(air.GetTransform().ToLocal(icon->GetTransform().Position()))));
    }
}

// Anything that is not a reward holds nothing back.
TEST_F(FlyingRewardsTest, BringAnythingFromThePitchToAnyCounter)
{
    auto& flights = Get<FlyingRewardsFacade>();
    Wait(flights.FlyAsync(Engine::Sprite(), 3, flights.FromScene({}), nullptr));  // neither a camera nor a counter

    auto& camera = world.scenes.Lasting().Add("Camera").Add<Engine::Camera>();
    // A point straight ahead of the camera has to land in the middle of the window, here within
    // one unit of its origin.
    auto from = flights.FromScene(camera.GetTransform().ToWorld({0, 0, 5}));
    auto& air = ui.GetWindow<FlyingRewardsWindow>()->GetObject();
    EXPECT_LT(glm::distance(air.GetTransform().ToLocal(from), Engine::Vector3(0)), 1) << "the middle of the picture";

    auto& counter = *ui.FindWindow<MetaHudWindow>()->GetObject().FindBelow<RewardTargetController>();
    auto flight = flights.FlyAsync(Engine::Sprite(), 3, from, counter);
    EXPECT_EQ(Icons(), 1u);
    Wait(std::move(flight));
    EXPECT_EQ(Icons(), 0u);
}

TEST_F(FlyingRewardsTest, FlyToTheStageOfTheirArena)
{
    auto& stage = ui.FindWindow<MainMenuWindow>()->GetObject().AddChild("Stage").Add<RewardTargetController>();
    // Makes the stage a target for arena_2 alone. The reward for arena_1 then finds no target and
    // sends no icon, but its flight must still complete.
    SetField(stage, "_ids", std::vector<std::string>{"arena_2"});
    for (auto [arena, icons] : {std::pair("arena_1", 0u), {"arena_2", 1u}}) {
        auto flight = Fly({Rewards::RewardsFacade::GetRewardFromData({RewardId::ArenaStage, 1, arena}), ""});
        EXPECT_EQ(Icons(), icons) << arena;
        Wait(std::move(flight));
    }
    // Takes the complaints out of the list while checking them, so the expected ones do not remain
    // there.
    EXPECT_THAT(std::exchange(complaints, {}), testing::Each(testing::HasSubstr("Arena stage"))) << "it has no picture";
}

}  // namespace
