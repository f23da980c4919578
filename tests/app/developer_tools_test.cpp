// The developers' panel in the whole game, used with real taps.
#include "app/stand_ins.h"
#include "debug/pages/debug_panel.h"
#include "engine/frame/frame.h"
#include "engine/graphics/immediate_gui.h"
#include "engine/templates/data_files.h"
#include "engine/window/input.h"
#include "match/records/current_match.h"
#include "match_ai/minds/ai_management_facade.h"
#include "meta/game/states.h"
#include "tests/app/game_scenes.h"
#include "tests/support/drawing.h"
#include "toolkit/debug/gui_drawer.h"

#include <imgui.h>
#include <imgui_internal.h>

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::DebugOptions;

namespace {

// Runs the game with a real immediate GUI that is drawn in the frame's Drawing moment. Taps go
// through the world's input, and their effect is read from ImGui's own windows.
struct DeveloperToolsTest : GameScenesTest {
    DeveloperToolsTest()
    {
        DrawingTest::Window();
        gui.emplace();
        world.screen.Resize({621, 1242});
        world.frame.Join(Engine::Moment::Drawing, draw);
    }
    ~DeveloperToolsTest() override
    {
        // Ending the game steps further frames, so drawing stays joined until then. It has to
        // leave before the members are destroyed, because the action points to this fixture.
        game.End([&] { Step(); });
        world.frame.Leave(Engine::Moment::Drawing, draw);
    }
    void Draw() { gui->Draw(&Tarnwick::GuiDrawer::DrawGui); }
    // ImGui also finds windows that are no longer drawn. WasActive tells whether the window was in
    // use in the previous frame; if not, the result is null.
    ImGuiWindow* Shown(const char* name)
    {
        auto* window = ImGui::FindWindowByName(name);
        return window && window->WasActive ? window : nullptr;
    }
    // In pixels from the window's top left.
    void Tap(const char* name, ImVec2 place)
    {
        auto* window = Shown(name);
        ASSERT_TRUE(window) << name;
        // ImGui counts y downwards from the top, the input upwards from the bottom. On a screen
        // 1242 high, a place 18 below the top of a window at y 100 becomes 1242 - 100 - 18 = 1124.
        Engine::Vector2 point{window->Pos.x + place.x, world.screen.Size().y - window->Pos.y - place.y};
        // The pointer first arrives without pressing, then presses, then lets go. Two steps after
        // each report let the GUI see every stage.
        for (bool isHeld : {false, true, false}) {
            world.input.Report(0, point, isHeld);
            Step(2);
        }
    }
    // Needs the Base scene, so the game must have been started.
    DebugOptionsFacade& Tools() { return world.scenes.Find("Base")->GetContainer().Resolve<DebugOptionsFacade>(); }

    // Optional, so that the constructor can create it after the window; a plain member would be
    // built before the constructor's body runs.
    std::optional<Engine::ImmediateGui> gui;
    Engine::Action<void()> draw{this, &DeveloperToolsTest::Draw};
    App::Game game;
};

// Picks values to try in place of the current one: true gives false, and 5 gives 6. A text without
// choices gets a new word and the empty text. With choices, the result is the whole list, which
// may include the current value.
std::vector<DebugOption::Value> OthersThan(const DebugOption::Value& value, const DebugOption& option)
{
    if (std::holds_alternative<bool>(value)) return {!std::get<bool>(value)};
    if (std::holds_alternative<int>(value)) return {std::get<int>(value) + 1};
    if (option.choices.empty()) return {"something else", ""};
    return {option.choices.begin(), option.choices.end()};
}

// Every option of every page.
TEST_F(DeveloperToolsTest, KeepTheValuesThatAreSet)
{
    Start();
    std::set<std::string> pages;
    // The first pass covers the pages available after the start, the second those available while
    // a cup is played.
    for (bool isPlaying : {false, true}) {
        if (isPlaying) PlayCup();
        for (auto* page : Tools().PagesNow())
            for (auto& option : page->Options()) {
                SCOPED_TRACE(page->Category() + ": " + option.name);
                // Recorded before the option can be skipped, so a page counts even if none of its
                // options can be read.
                pages.insert(page->Category());
                if (!option.read) continue;
                auto before = option.read();
                if (!option.write) continue;
                for (auto& other : OthersThan(before, option)) {
                    option.write(other);
                    EXPECT_EQ(option.read(), other);
                }
                // Puts the old value back, so that a changed option does not influence the pages
                // that follow, and checks this write as well.
                option.write(before);
                EXPECT_EQ(option.read(), before);
            }
    }
    // Counts distinct categories over both passes, so a page that is there in both states counts
    // once.
    EXPECT_EQ(pages.size(), 18u);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// Follows one panel through a change of state, three screen sizes and the way back to the menu. It
// is opened by a single tap and must stay open until the second tap on the handle closes it.
TEST_F(DeveloperToolsTest, ShowThePagesOfTheStateAtEverySize)
{
    Start();
    Step(30);
    EXPECT_EQ(Tools().PagesNow().size(), 12u);
    EXPECT_FALSE(Shown("Pages"));
    Tap("Handle", {30, 18});
    ASSERT_TRUE(Shown("Pages"));
    PlayCup();
    EXPECT_EQ(Tools().PagesNow().size(), 10u);
    for (Engine::Vector2 size : {Engine::Vector2(120, 90), Engine::Vector2(621, 1242), Engine::Vector2(2484, 1242)}) {
        world.screen.Resize(size);
        Step(3);
        auto& panel = *Shown("Pages");
        // ImGui keeps the open state of a header in its window's storage, under an id made from
        // the label. Setting it here works only if the panel draws its headers directly in this
        // window with the category as label.
        for (auto* page : Tools().PagesNow()) panel.StateStorage.SetInt(panel.GetID(page->Category().c_str()), true);  // opens them all
        Step(3);
        EXPECT_TRUE(Shown("Pages"));
    }
    Enter<Game::MenuState>("Menu");
    EXPECT_EQ(Tools().PagesNow().size(), 12u);
    Tap("Handle", {30, 18});
    EXPECT_FALSE(Shown("Pages"));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// Also checks that ending the match causes no errors.
TEST_F(DeveloperToolsTest, ShowTheTasksOfEachMind)
{
    using namespace Ingame;
    Start();
    App::BindStandIns(world.scenes.ProjectContainer());  // it has no windows
    auto come = world.scenes.Load("Samples/Match/Minds");
    StepUntil([&] { return come.IsCompleted(); });
    auto& match = world.scenes.Find("Samples/Match/Minds")->GetContainer();
    std::set<std::string> tasks;
    // A mind's thoughts change over time, so the names are gathered from all characters over 600
    // frames. The check below asks for a superset, which leaves room for further tasks.
    for (int frames = 0; frames < 600; ++frames, Step())
        for (auto* character : match.Resolve<IngameCharactersFacade>().AllCharacters())
            for (auto& task : match.Resolve<AiManagementFacade>().GetAi(*character).Thoughts()) tasks.insert(task);
    EXPECT_THAT(tasks, testing::IsSupersetOf({"Idle", "AiGoaliePatrol", "Attack", "Defence", "Chaser"}));
    auto gone = world.scenes.Unload("Samples/Match/Minds");
    StepUntil([&] { return gone.IsCompleted(); });
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// With and without the switch that a save can contain.
TEST_F(DeveloperToolsTest, AreInAPlayersBuildOnlyIfItsSaveEnablesThem)
{
    Start();
    auto& storage = world.scenes.Find("Base")->GetContainer().Resolve<Tarnwick::StorageFacade>();
    // Each pass overwrites the stored model, so the second one starts from a save with the switch
    // on.
    for (bool isOn : {false, true}) {
        DebugOptionsModel stored;
        stored.DebugOptionsEnabled = isOn;
        storage.SaveData(DebugOptionsModel::SaveKey, stored);
        // A scene with its own container stands for the player's build. Its model says that this
        // is no development build, which leaves the stored switch to decide.
        auto& build = world.scenes.Create("Build").GetContainer();
        build.BindModule<DebugOptionsFacade>([](Engine::Container& module) {
            auto model = std::make_shared<DebugOptionsModel>();
            model->isDevelopmentBuild = false;
            module.Bind<DebugOptionsModel>().FromInstance(model);
        });
        build.Start();
        // Gives the new container a few frames before its state is read.
        Step(5);
        EXPECT_EQ(build.Resolve<DebugOptionsFacade>().AreOn(), isOn);
        // The scene has to be gone before the next pass creates another with the same name.
        auto gone = world.scenes.Unload("Build");
        StepUntil([&] { return gone.IsCompleted(); });
    }
}

}  // namespace
