#include "app/state_steps.h"

#include "engine/flows/waits.h"
#include "engine/scenes/scenes.h"
#include "engine/window/input.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/neighbours/states.h"
#include "match/flow/ingame_match_facade.h"
#include "match/records/current_match.h"
#include "meta/game/game_facade.h"
#include "meta/game/states.h"
#include "screens/common/ui_facade.h"
#include "screens/match/interstitials/match_interstitials_window.h"

namespace App {

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Game;
using Engine::NextFrame;
using Engine::Scenes;
using Engine::Task;

namespace {
template <class State> bool IsIn()
{
    auto* base = Scenes::Current().Find("Base");
    auto* game = base ? base->GetContainer().TryResolve<GameFacade>() : nullptr;
    return game && game->IsIn<State>();
}

bool TellWhetherWon(const Ingame::MatchResultData& match)
{
    Halvene::Log::InfoFormat("{0} after {1:.0f} seconds of play, {2} to {3} goals", Engine::TextOf(match.Result),
                             match.Details.MatchDuration, match.Details.ScoredGoals, match.Details.LostGoals);
    return match.Result == Ingame::MatchResult::Win;
}

// As long as nobody teaches the player anything, he can do it all.
void LearnAllSkills()
{
    auto& skills = Scenes::Current().ProjectContainer().Resolve<Ingame::CurrentMatch>().skills;
    for (auto* skill : {"sliding_tackle", "one_touch", "wall_pass", "super_shot"}) skills[skill] = nullptr;
    skills["adrenaline"] = std::make_shared<Talents::AdrenalineSkillSettings>();
}
}  // namespace

Task<> StateSteps::Run(bool beginsWithMatch)
{
    while (!IsIn<MenuState>()) co_await NextFrame{};
    hasBegun_ = true;
    LearnAllSkills();
    for (;;) {
        if (!std::exchange(beginsWithMatch, false)) co_await Show("Samples/Menu/Main");
        co_await Enter<MatchGameState>();
        co_await Play();
        co_await Enter<IngameTutorialState>();
        co_await Show("Samples/Lessons/Move");
        co_await Enter<MenuState>();
    }
}

template <class State> Task<> StateSteps::Enter()
{
    auto& states = *Halvene::Core::States();
    while (states.IsSwitchingState()) co_await NextFrame{};  // a match that fails goes back to the menu by itself
    states.SwitchState<State>();
    while (!IsIn<State>()) co_await NextFrame{};
}

Task<> StateSteps::Play()
{
    if (!isWatched_) {
        co_await Engine::Delay(0.5);
        co_return;
    }
    auto* match = Scenes::Current().Find("Match");
    auto* rules = match ? match->GetContainer().TryResolve<Ingame::IngameMatchFacade>() : nullptr;  // none when it could not be loaded
    bool wasFinished = false;
    while (rules && IsIn<MatchGameState>() && !Engine::Input::Current().WentDown(Engine::Key::Back)) {
        bool isFinished = rules->IsGameFinished().Value();
        bool isOver = isFinished && !wasFinished && !TellWhetherWon(rules->GetMatchResult());
        wasFinished = isFinished;
        co_await NextFrame{};
        if (isOver) co_return co_await SeeTheEnd();
    }
}

Task<> StateSteps::SeeTheEnd()
{
    auto& ui = Scenes::Current().Find("Base")->GetContainer().Resolve<UI::UiFacade>();
    for (;;) {
        auto* window = ui.FindWindow<UI::MatchInterstitialsWindow>();  // it goes with its match
        if (!window || !window->IsAnimationPlaying()) co_return;
        co_await NextFrame{};
    }
}

Task<> StateSteps::Show(std::string design)
{
    if (!isWatched_) {
        co_await Engine::Delay(0.5);
        co_return;
    }
    co_await Scenes::Current().Load(design);
    while (!Engine::Input::Current().Primary().wentDown) co_await NextFrame{};
    co_await Scenes::Current().Unload(design);
}

}  // namespace App
