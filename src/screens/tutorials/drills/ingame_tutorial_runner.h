#pragma once
#include "meta/game/game_facade.h"
#include "screens/tutorials/drills/ingame_tutorial_base.h"

namespace Tarnwick::Pellaro::Ingame {

// Runs the drills of a lesson. After the first lesson it leads to the first cup, after the practice of a skill back to the menu.
class IngameTutorialRunner : public Engine::TaskOwner, public Engine::IDisposable {
public:
    IngameTutorialRunner(DrillModules& match, IngameTutorialService& service, const DrillPitches& pitches, UI::UiFacade& ui,
                         Tutorial::TutorialFacade& tutorials, Game::GameFacade& game);

    Engine::Task<> RunAsync();
    IReadOnlyObservableProperty<Tutorial::IIngameTutorial*>& CurrentTutorial() const { return currentTutorial_; }
    void Dispose() override;

private:
    void PrepareDrills();
    template <class Drill> void Add(const Engine::Handle<DrillPitch>& pitch);
    Engine::Task<> RunTutorial(IngameTutorialBase& tutorial, bool isLastStep);
    Engine::Task<> HandleRunnerEnd();

    DrillModules& match_;
    IngameTutorialService& service_;
    const DrillPitches& pitches_;
    UI::UiFacade& ui_;
    Tutorial::TutorialFacade& tutorials_;
    Game::GameFacade& game_;
    std::vector<std::unique_ptr<IngameTutorialBase>> drills_;
    ObservableProperty<Tutorial::IIngameTutorial*> currentTutorial_;
};

}  // namespace Tarnwick::Pellaro::Ingame
