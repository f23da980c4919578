// Runs drills on the pitch, one after the other, in place of a match's rules.
#pragma once
#include "match/records/ingame_state.h"
#include "screens/tutorials/drills/ingame_tutorial_runner.h"
#include "toolkit/installers/scene_installer.h"

#include <limits>

namespace Tarnwick::Pellaro::Ingame {

// For all other modules, this is a match that has just begun and never ends.
class IngameTutorialFacade final : public Engine::Kernel, public IIngameStateFacade, public Tutorial::IIngameTutorials {
public:
    IngameTutorialFacade(Engine::Container& module, IngameTutorialRunner& runner) : Kernel(module), runner_(runner) {}
    void Initialize() override
    {
        Kernel::Initialize();
        // Nobody waits for the lesson here: Initialize returns while the drills go on over many
        // frames.
        runner_.RunAsync().Forget();
    }

    IReadOnlyObservableProperty<Tutorial::IIngameTutorial*>& CurrentTutorial() const override { return runner_.CurrentTutorial(); }

    // Shares its event with OnHealthCreated. That works because nothing in this class raises it,
    // so subscribers to either one are not called.
    IReadOnlyObservableEvent<TeamId>& OnScored() const override { return never_; }
    IReadOnlyObservableProperty<bool>& IsGameInProgress() const override { return isGameInProgress_; }
    bool IsPartEnding() const override { return false; }
    IReadOnlyObservableProperty<float>& DurationLeftInPart() const override { return durationLeftInPart_; }
    IReadOnlyObservableProperty<bool>& IsExtraTimeStarted() const override { return isExtraTimeStarted_; }
    IReadOnlyObservableProperty<float>& TotalTimePassed() const override { return totalTimePassed_; }
    IReadOnlyObservableProperty<TeamId>& CurrentlyWinningTeam() const override { return currentlyWinningTeam_; }
    IReadOnlyObservableEvent<TeamId>& OnHealthCreated() const override { return never_; }
    // Both teams get the same object by reference, so a change made through it for one team would
    // show for the other.
    IngameTeamHealthData& GetTeamHealth(TeamId) override { return noHealth_; }

private:
    IngameTutorialRunner& runner_;
    ObservableEvent<TeamId> never_;
    ObservableProperty<bool> isGameInProgress_{true}, isExtraTimeStarted_;
    // The largest finite float, and nothing counts it down, so a check such as "less than ten
    // seconds left" does not hold during a drill. The time passed stays as it began for the same
    // reason.
    ObservableProperty<float> durationLeftInPart_{std::numeric_limits<float>::max()}, totalTimePassed_;
    // The hero's team counts as the winning one throughout, whatever happens in a drill.
    ObservableProperty<TeamId> currentlyWinningTeam_{TeamId::TeamA};
    IngameTeamHealthData noHealth_{0};
};

class IngameTutorialInstaller final : public SceneInstaller<IngameTutorialFacade, IIngameStateFacade, Tutorial::IIngameTutorials> {
    void Install(Engine::Container& module) override
    {
        // The pitches come from the installer's own field, which is filled with the scene's data.
        // The other three are bound by type and need constructor arguments: the runner takes the
        // modules, the service and these pitches, so a binding removed here breaks it.
        module.Bind<DrillPitches>().FromInstance(_pitches);
        module.Bind<DrillModules>();
        module.Bind<IngameTutorialService>();
        module.Bind<IngameTutorialRunner>();
    }

    DrillPitches _pitches;

public:
    FIELDS_OF(SceneInstaller, IngameTutorialInstaller, _pitches)
};

}  // namespace Tarnwick::Pellaro::Ingame
