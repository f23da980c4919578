// The door to the lessons: which of them the player has learned, and the way to those on the pitch.
#pragma once
#include "backend/remote_switches.h"
#include "meta/match/match_facade.h"
#include "screens/tutorials/targets/tutorial_targets_service.h"
#include "screens/tutorials/tutorial_ingame_tutorial_service.h"
#include "screens/tutorials/tutorial_model.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Tutorial {

// A step of a lesson that analytics count. Those on the pitch have 0 to 7, those of the menu follow.
struct TutorialStepData {
    int TutorialIndex = 0;
};

class TutorialFacade final : public Engine::Kernel, public ITutorials {
public:
    TutorialFacade(Engine::Container& module, TutorialModel& model, TutorialIngameTutorialService& onPitch, TutorialTargetsService& targets,
                   const Match::MatchFacade& matches, const RemoteConfig::IRemoteSwitches& switches, StorageFacade& storage);

    // Lessons can be switched off from outside. Then all of them count as learned.
    bool IsTutorialDisabled() override;
    bool IsTutorialCompleted(TutorialId id) const override;
    bool WasTutorialCompletedRecently(TutorialId id) const;  // no match has been played since
    void MarkTutorialCompleted(TutorialId id);
    void MarkAllTutorialCompleted();
    IReadOnlyObservableEvent<TutorialId>& OnTutorialCompleted() const override { return onTutorialCompleted_; }

    void FireTutorialStepCompleted(TutorialStepData step) { onTutorialStepCompleted_.Fire(step); }
    IReadOnlyObservableEvent<TutorialStepData>& OnTutorialStepCompleted() const { return onTutorialStepCompleted_; }

    TutorialTargetsService& TargetsService() const { return targets_; }  // at which they point

    // On the pitch. At first a player learns to play, then he is led to his first cup, and only after that into the menu.
    bool IsIngameTutorialCompleted() const { return onPitch_.IsIngameTutorialCompleted(); }  // the first cup too
    void MarkIngameMechanicsTutorialCompleted();
    bool TryStartIngameTutorial() override { return onPitch_.TryStartIngameTutorial(); }
    bool TryStartFirstTournament() { return onPitch_.TryStartFirstTournament(); }
    void StartIngameTutorial(TutorialRunnerType practice, bool showLoading) override
    {
        onPitch_.StartIngameTutorial(practice, showLoading);
    }
    TutorialRunnerType RunnerType() const { return onPitch_.RunnerType(); }  // that has been started last

private:
    void Save() { storage_.SaveData(TutorialModel::SaveKey, model_); }

    TutorialModel& model_;
    TutorialIngameTutorialService& onPitch_;
    TutorialTargetsService& targets_;
    const Match::MatchFacade& matches_;
    const RemoteConfig::IRemoteSwitches& switches_;
    StorageFacade& storage_;
    bool isDisabled_ = false;
    ObservableEvent<TutorialId> onTutorialCompleted_;
    ObservableEvent<TutorialStepData> onTutorialStepCompleted_;
};

}  // namespace Tarnwick::Pellaro::Tutorial
