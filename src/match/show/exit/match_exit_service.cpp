/*
 * Plays a team's exit as one flow: the camera follows the exit, the field players celebrate, then
 * they run off together in separate lanes. The camera goes back to its own target after all runs
 * have ended.
 */
#include "match/show/exit/match_exit_service.h"

#include "engine/flows/completion.h"
#include "engine/flows/waits.h"
#include "match/character/team_members.h"

namespace Tarnwick::Pellaro::Ingame {

using Engine::Task;

namespace {
constexpr double joyDuration = 2.25;  // seconds, like the zoom's
constexpr float cameraZoomFactor = 0.8f;
constexpr float cameraZoomDuration = 1;
constexpr float laneWidth = 0.65f;  // metres
}  // namespace

Task<> MatchExitService::DoExitFlow(TeamId team)
{
    camera_.SetFollowTarget(view_.Exit().GetObject());
    view_.Exit().Show();
    std::vector<IngameCharacterFacade*> winners;
    for (auto* member : teams_.Get(team).members)
        if (IsFieldPlayer(*member)) winners.push_back(member);
    for (auto* winner : winners) winner->ShowVictory();
    co_await Engine::Delay(joyDuration);

    pitch_.SetVerticalCollidersActive(false);  // not before the net has caught the ball
    camera_.ZoomIn(cameraZoomFactor, cameraZoomDuration);
    // Side by side, so that nobody runs through another.
    std::ranges::sort(winners, {},
                      [right = view_.Exit().GetTransform().Right()](auto* winner) { return glm::dot(winner->Position(), right); });
    // The lanes lie evenly around the middle: three winners get -0.65, 0 and 0.65. As the winners
    // are sorted along the exit's right, neighbours get neighbouring lanes.
    float side = -laneWidth * static_cast<float>(winners.size() - 1) / 2;
    std::vector<Task<>> runs;
    // The runs are collected and awaited together; awaiting each one here would send the winners
    // off one after another.
    for (auto* winner : winners) runs.push_back(RunOff(*winner, std::exchange(side, side + laneWidth)));
    co_await Engine::WhenAll(std::move(runs));
    camera_.ResetFollowTarget();
}

Task<> MatchExitService::RunOff(IngameCharacterFacade& winner, float side)
{
    if (!co_await winner.RunOnPathAsync(view_.Exit().GetExitPath(side))) co_return;  // the next match has begun
    winner.SetEnable(false);
    view_.Exit().ShowCharacterExit();
}

}  // namespace Tarnwick::Pellaro::Ingame
