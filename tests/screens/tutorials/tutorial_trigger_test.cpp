/*
 * Sends a ball and then a figure through a trigger on the field and collects a word for each
 * event. Comparing the whole list checks the order and also that nothing is reported twice.
 */
#include "match/kicks/kick_facade.h"
#include "screens/tutorials/drills/tutorial_trigger.h"
#include "tests/support/match_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using testing::ElementsAre;

namespace {

using TutorialTriggerTest = MatchTest;

TEST_F(TutorialTriggerTest, NoticesBallsAndFigures)
{
    auto& object = world.scenes.Find("Field")->Add("Trigger");
    // Kept inactive until it has its place and its dependencies, so that it does not start without
    // them.
    object.SetActive(false);
    object.GetTransform().SetPosition({0, 0, 3});
    auto& trigger = object.Add<TutorialTrigger>();
    object.Inject(field);
    object.SetActive(true);
    std::vector<std::string> news;
    trigger.OnBallInRange.Join([&](IngameBallFacade&) { news.push_back("ball"); });
    trigger.OnBallExit.Join([&](IngameBallFacade&) { news.push_back("no ball"); });
    trigger.OnCharacterInRange.Join([&](IngameCharacterFacade&) { news.push_back("figure"); });
    trigger.OnCharacterExit.Join([&](IngameCharacterFacade&) { news.push_back("no figure"); });

    auto& ball = Get<BallsFacade>().CreateBall({0, 0, 0});
    // The ball starts 3 in front of the trigger and is passed towards it with a distance of 5, so
    // it should enter and leave.
    Get<KickFacade>().Pass({{.Ball = ball, .KickForce = {0, 0, 9}, .PredictedDistance = 5}});
    Step(60);
    EXPECT_THAT(std::exchange(news, {}), ElementsAre("ball", "no ball"));

    auto& figure = Add(TeamId::TeamA, HeroPosition, Engine::Vector3(0, 0, 3));
    RunSteps(2);
    // Moves the figure from the trigger's centre to 6 away from it, which must count as leaving.
    figure.SetPose({{0, 0, -3}, figure.FacingDirection()});
    RunSteps(2);
    EXPECT_THAT(news, ElementsAre("figure", "no figure"));
}

}  // namespace
