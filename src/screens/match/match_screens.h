// Shows the windows that lead through a match, whenever the flow of the match asks for them.
#pragma once
#include "engine/scenes/scene_installer.h"
#include "match/flow/match_screens.h"
#include "match/kicks/shot_stage.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

class MatchInterstitialsWindow;

class MatchScreens final : public Ingame::IMatchScreens, public Ingame::ISuperShotTaps, public Engine::TaskOwner {
public:
    explicit MatchScreens(UiFacade& ui) : ui_(ui) {}

    Engine::Task<> WaitUntilSeen() override;
    Engine::Task<> ShowTournamentTree() override;
    Engine::Task<> ChooseBoosts(bool beforeMatch) override;
    Engine::Task<> ShowAnimation(Ingame::MatchMoment moment, Engine::CancellationToken cancellation) override;
    Engine::Task<> ShowGoal(Ingame::GoalData goal, float delay, Engine::CancellationToken cancellation) override;
    Engine::Task<> HideGoal(Engine::CancellationToken cancellation) override;
    void ShowSummary() override;
    void HidePause() override;
    IReadOnlyObservableProperty<bool>& HasStartBegun() const override { return hasStartBegun_; }

    // After the first tap, the player has a short time for more of them.
    Engine::Task<> Collect(ObservableProperty<float>& bonus, float perTap) override;

private:
    Engine::Task<> WaitUntilLoaded();
    MatchInterstitialsWindow& OpenInterstitials();

    UiFacade& ui_;
    ObservableProperty<bool> hasStartBegun_;
};

// Must come before the installer of the rules, which begin the match at once.
class MatchScreensInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override
    {
        container.Bind<MatchScreens>().As<Ingame::IMatchScreens, Ingame::ISuperShotTaps>();
    }
    FIELDS(MatchScreensInstaller)
};

}  // namespace Tarnwick::Pellaro::UI
