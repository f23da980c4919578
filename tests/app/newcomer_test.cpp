// A player who reads nothing, on the way from the first match through the menu to the first cup.
#include "debug/players/scripted_player.h"
#include "engine/canvas/canvas.h"
#include "match/flow/ingame_match_facade.h"
#include "screens/menu/main_menu_window.h"
#include "screens/tutorials/tutorial_facade.h"
#include "tests/app/game_scenes.h"

using namespace Tarnwick::Pellaro;

namespace {

struct NewcomerTest : GameScenesTest {
    NewcomerTest()
    {
        Engine::Preferences::Current().SetNumber("tutorials_skipped", 0);
        game.emplace();
        StepUntil([&] { return IsIn("Tutorial"); });
        OfPlayer<Tutorial::TutorialFacade>().MarkIngameMechanicsTutorialCompleted();
        PlayCup();
        Step(60);
        world.scenes.Find("Match")->GetContainer().Resolve<Ingame::IngameMatchFacade>().ForceMatchOver(TeamId::TeamA);
        ScriptedPlayer player(beginner);
        StepUntil([&] { return IsIn("Menu"); });
        world.input.ReleaseAll();
    }
    ~NewcomerTest() override { Close(); }
    void Close()
    {
        game->End([&] { Step(); });
        game.reset();
        Halvene::Config::ConfigTools::ResetConfigCache();
    }
    bool IsIn(const char* scene) { return world.scenes.IsLoaded(scene) && !Halvene::Core::States()->IsSwitchingState(); }
    Engine::Object* PointedAt()
    {
        for (auto* canvas : world.scenes.FindAll<Engine::Canvas>())
            if (canvas->GetObject().FindChild("PointingHand")) return &canvas->GetObject();
        return nullptr;
    }
    // The player looks first, then taps where the hand points. If there is no hand for a while, the player taps PLAY.
    void Live()
    {
        Step();
        auto* pointed = PointedAt();
        if (std::exchange(pointed_, pointed) != pointed) seconds = 0;
        seconds += 1 / 60.0;
        if (seconds < (pointed ? 0.7 : 5)) return;
        seconds = 0;
        if (!pointed) return Tap<UI::MainMenuWindow>("Content/Play");
        auto corners = pointed->GetTransform().Rect()->WorldCorners();
        for (bool isHeld : {true, false}) world.input.Report(0, (corners[0] + corners[2]) * 0.5f, isHeld), Step();
    }

    std::optional<App::Game> game;
    double seconds = 0;  // since the last tap or change of what the hand points at

private:
    const Engine::Object* pointed_ = nullptr;
};

TEST_F(NewcomerTest, ReachesTheFirstCupDespiteClosingTheGameAtEachStep)
{
    std::vector<std::string> steps;
    for (int frames = 0; !IsIn("Match"); ++frames) {
        ASSERT_LT(frames, 60 * 60);
        Live();
        auto* pointed = PointedAt();
        if (!pointed || seconds < 0.5 || std::ranges::count(steps, pointed->Name()) > 0) continue;
        steps.push_back(pointed->Name());
        Close();
        game.emplace();
        StepUntil([&] { return IsIn("Menu"); });
    }
    EXPECT_THAT(steps, testing::ElementsAre("Team", "TeamCharacterItem", "EquipButton", "MainMenu"));
}

}  // namespace
