/*
 * Checks the player's face in the menu: its level, experience bar, name and fading. The fixture
 * adds the widget on its own, without the main menu, and shares one PlayerFacade between the
 * tests' changes and the widget. Rewards and names go in through the game's services, and the
 * tests read what the widget shows some frames later.
 */
#include "engine/canvas/canvas_group.h"
#include "screens/menu/player_avatar_controller.h"
#include "screens/menu/player_experience_slider.h"
#include "tests/screens/rewards/reward_test.h"
#include "tests/support/winnings.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct PlayerWidgetsTest : RewardTest {
    Player::PlayerFacade& player = Get<Player::PlayerFacade>();
    Engine::Object& face = Add<PlayerAvatarController>("Menu/PlayerFace").GetObject();
    float Bar() { return face.FindChild("Slider")->Find<Engine::Slider>()->Value(); }
    std::string Level() { return TextOf(*face.Find<Engine::CanvasGroup>(), "Level/LevelNumberText"); }
};

TEST_F(PlayerWidgetsTest, ShowHowThePlayerGrows)
{
    EXPECT_EQ(Level(), "1");
    // 39 of 65 fill the bar to 0.6. After 20 frames it is still on its way there.
    WinRewards(*this, {{Rewards::RewardId::Exp, 39, {}, {}}});  // of 65
    Step(20);
    EXPECT_NEAR(Bar(), 0.27f, 0.03f);
    EXPECT_TRUE(face.FindChild("GrowEffect/Glint")->IsActive());
    Step(40);
    EXPECT_FLOAT_EQ(Bar(), 0.6f);

    // 72 in all is 7 more than the 65 of level 1, and 7 of the 70 for level 2 give 0.1 once the
    // level-up is shown.
    WinRewards(*this, {{Rewards::RewardId::Exp, 33, {}, {}}});
    Step(5);
    face.SetActive(false);
    face.SetActive(true);
    EXPECT_FLOAT_EQ(Bar(), 69 / 70.0f) << "not full before the player has seen it";
    EXPECT_EQ(Level(), "1");
    Wait(player.ShowLevelUp());
    EXPECT_EQ(Level(), "2");
    EXPECT_FLOAT_EQ(Bar(), 0.1f) << "it begins anew at once";
}

TEST_F(PlayerWidgetsTest, FollowTheNameAndIgnoreTapsWhileHidden)
{
    auto& avatar = *face.Find<PlayerAvatarController>();
    auto& name = *face.FindChild("Level/LevelNumberText")->Find<Halvene::UI::Label>();
    // The label of the level serves as the name's label, so that there is a text to read.
    SetField(avatar, "_nickText", Engine::Handle(name));
    Wait(player.SetNickAsync("Ann"));
    EXPECT_EQ(name.Shown(), "Ann");
    auto& group = *face.Find<Engine::CanvasGroup>();
    avatar.SetVisible(false);
    // Touches are refused at once, while the fading has just begun.
    EXPECT_FALSE(group.BlocksTouches());
    Step(6);
    EXPECT_NEAR(group.Alpha(), 0.5f, 0.1f);
    avatar.SetVisible(true);
    Step(20);
    EXPECT_EQ(group.Alpha(), 1);
    EXPECT_TRUE(group.IsInteractable());
}

TEST_F(PlayerWidgetsTest, CanShowAnOpponent)
{
    auto& avatar = *face.Find<PlayerAvatarController>();
    auto& name = *face.FindChild("Level/LevelNumberText")->Find<Halvene::UI::Label>();
    SetField(avatar, "_nickText", Engine::Handle(name));
    Player::PlayerData opponent("Bob", 6, "us", 2);
    avatar.Setup(opponent);
    Wait(player.SetNickAsync("Ann"));
    EXPECT_EQ(name.Shown(), "Bob");
    opponent.SetNick("Rob");
    EXPECT_EQ(name.Shown(), "Rob");
    // The opponent is a local that ends before the fixture does, so the face is switched off while
    // it still exists.
    face.SetActive(false);
}

}  // namespace
