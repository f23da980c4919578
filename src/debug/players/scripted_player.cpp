#include "debug/players/scripted_player.h"

#include "engine/canvas/rect_transform.h"
#include "engine/scenes/scenes.h"
#include "engine/time/clock.h"
#include "engine/window/input.h"
#include "screens/tutorials/drills/drill_pitch.h"
#include "screens/tutorials/windows/goal_tutorial_window.h"

namespace Tarnwick::Pellaro {

using Engine::Task;

namespace {
constexpr double tapDuration = 0.08, pauseAfterTap = 0.4;  // seconds

// Where he taps in each window to come to the next match.
constexpr std::pair<std::string_view, std::string_view> waysOn[] = {
    {"MainMenuWindow", "Content/Play"},
    {"TournamentTreeWindow", "CloseButton"},
    {"MatchBoostsWindow", "Cards/BoostCard/Body"},
    {"SuperShotWindow", ""},
    {"ExtraTimePropositionPopupWindow", "Panel/Buttons/Pay"},
    {"MatchSummaryWindow", "Rewards/Rise/Strip/Buttons/Right/ContinueButton"},
    {"BackendErrorWindow", "Panel/Content/Buttons/TryAgainButton"},
    {"TournamentUnlockWindow", "Panel/ContinueButton"},
    {"LeagueSummaryWindow", "Tokens/Buttons/Right/ContinueButton"},
    {"LeagueUnlockWindow", "ContinueButton"},
    {"LevelUpWindow", "Panel/Tokens/Buttons/Right/ContinueButton"},
    {"FeatureUnlockWindow", "SkipButton"},
    {"GoalTutorialWindow", "Button"},
    {"TutorialExplanationWindow", "Panel/Content/Buttons/ConfirmButton"},
    {"TutorialInfoWindow", "Panel/Content/Buttons/Button"},
    {"SeasonPassNewSeasonWindow", "Panel/Content/Buttons/OkButton"},
};

// The middle of what he taps now, if there is anything.
std::optional<Engine::Vector2> FindWayOn()
{
    auto* base = Engine::Scenes::Current().Find("Base");
    auto* ui = base ? base->GetContainer().TryResolve<UI::UiFacade>() : nullptr;
    if (!ui) return std::nullopt;
    const Halvene::UI::Window* window = ui->GetCurrentFocusedWindow();
    if (ui->IsWindowVisible<UI::GoalTutorialWindow>()) window = ui->FindWindow<UI::GoalTutorialWindow>();  // above all others
    if (!window || !window->IsEnabled()) return std::nullopt;
    auto way = std::ranges::find(waysOn, window->Key(), &std::pair<std::string_view, std::string_view>::first);
    if (way == std::end(waysOn)) return std::nullopt;
    auto* button = way->second.empty() ? &window->GetObject() : window->GetObject().FindChild(way->second);
    if (!button || !button->IsActive()) return std::nullopt;
    auto corners = button->GetTransform().Rect()->WorldCorners();
    return Engine::Vector2(corners[0] + corners[2]) * 0.5f;
}
}  // namespace

Task<> ScriptedPlayer::Run()
{
    for (;;) {
        if (auto place = FindWayOn()) co_await Tap(*place);
        else PlayMatch();
        co_await Engine::NextFrame{};
    }
}

Task<> ScriptedPlayer::Tap(Engine::Vector2 place)
{
    if (finger_) finger_->LiftOff();
    auto& input = Engine::Input::Current();
    input.Report(0, place, true);
    co_await Engine::Delay(tapDuration);
    input.Report(0, place, false);
    co_await Engine::Delay(pauseAfterTap);
}

void ScriptedPlayer::PlayMatch()
{
    auto& scenes = Engine::Scenes::Current();
    auto* lesson = scenes.Find("Tutorial");
    auto* match = lesson ? lesson : scenes.Find("Match");
    if (std::exchange(match_, match) != match) finger_.reset();
    if (!match || !match->GetContainer().TryResolve<Ingame::MatchTeams>()) return finger_.reset();
    if (!finger_) finger_.emplace(match->GetContainer(), skill_, 1);
    for (auto* drill : scenes.FindAll<Ingame::DrillPitch>())
        if (drill->IsEnabled()) FollowDrill(*drill);
    finger_->Play();
}

void ScriptedPlayer::FollowDrill(const Ingame::DrillPitch& drill)
{
    if (std::exchange(drill_, &drill) != &drill) drillTime_ = 0;
    drillTime_ += Engine::Clock::Current().Delta();
    auto place = drill.PointedPlace();
    finger_->AimAt(drillTime_ < skill_.confusion ? -place : place);
}

}  // namespace Tarnwick::Pellaro
