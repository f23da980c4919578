// The sample scenes in which developers preview rewards and clothes.
#include "debug/samples/preview.h"
#include "tests/app/game_scenes.h"

using namespace Tarnwick::Pellaro;

namespace {

struct PreviewsTest : GameScenesTest {
    // Checks the complaints after the end, so that every test of this fixture also covers what
    // goes wrong while the game shuts down.
    ~PreviewsTest() override
    {
        game.End([&] { Step(); });
        EXPECT_THAT(complaints, testing::IsEmpty());
    }
    // The sample is loaded beside the running game, and not in its place.
    void Show(const char* scene)
    {
        Start();
        auto loading = world.scenes.Load(scene);
        StepUntil([&] { return loading.IsCompleted(); });
        Step(5);
    }
    const DebugOptions::DebugOption& Find(std::string_view option)
    {
        for (auto* preview : world.scenes.FindAll<Preview>())
            for (auto& found : preview->Options())
                if (found.name == option) return found;
        throw std::runtime_error("there is no such option");
    }

    App::Game game;
};

TEST_F(PreviewsTest, ShowEachRewardOnceInAllItsForms)
{
    Show("Samples/Rewards/Any");
    auto countViews = [&] {
        std::size_t views = 0;
        for (auto* form : {"Simple", "Token", "Offer", "SeasonPass", "Card"})
            views += world.scenes.FindAll<Preview>().front()->GetObject().FindChild(form)->Children().size();
        return views;
    };
    EXPECT_EQ(countViews(), 5u);
    for (std::string reward : {"CurrencySc", "Character"}) {
        SCOPED_TRACE(reward);
        Find("RewardId").write(reward);
        // The second press has to replace the views of the first. If it added to them, the count
        // would be 10 and not 5.
        for (int time = 0; time < 2; ++time) Find("TestAllCases").press();
        EXPECT_EQ(countViews(), 5u);
    }
    for (int time = 0; time < 2; ++time) Find("ClearCreated").press();
    EXPECT_EQ(countViews(), 0u);
    Find("RewardId").write(std::string("None"));
    Find("TestAllCases").press();
    EXPECT_EQ(countViews(), 0u);
}

// Tries all choices one after the other on the same body.
TEST_F(PreviewsTest, LeaveNoPartsBehindWhenClothesChange)
{
    Show("Samples/Team/Clothes");
    auto countParts = [&] { return world.scenes.Find("Samples/Team/Clothes")->Roots().front()->FindAllBelow<Engine::Component>().size(); };
    for (std::string option : {"OutfitData", "CharacterSettings"}) {
        auto& choice = Find(option);
        // With an empty list the loops below would prove nothing.
        ASSERT_GT(choice.choices.size(), 5u);
        std::size_t parts = 0;
        for (int time : {1, 2}) {
            for (auto& id : choice.choices) choice.write(id), Step();
            // std::exchange stores the new count and returns the one before. The first round
            // therefore compares 0 with 0. If it ended with 40 parts, the second round compares
            // these 40 with the present count, and one part left behind would make it 41.
            EXPECT_EQ(std::exchange(parts, countParts()), time == 1 ? 0 : countParts()) << option;
        }
    }
}

}  // namespace
