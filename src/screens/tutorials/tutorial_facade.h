// The door to the lessons: tells which of them the player has learned, and starts those on the pitch.
#pragma once
#include "backend/remote_switches.h"
#include "meta/match/match_facade.h"
#include "screens/tutorials/targets/tutorial_targets_service.h"
#include "screens/tutorials/tutorial_ingame_tutorial_service.h"
#include "screens/tutorials/tutorial_model.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Tutorial {

// A step of a lesson, for analytics. Steps on the pitch are numbered from 0 to 7; those of the menu follow.
struct TutorialStepData {
    int TutorialIndex = 0;
};

class TutorialFacade final : public Engine::Kernel, public ITutorials {
public:
    TutorialFacade(Engine::Container& module, TutorialModel& model, TutorialIngameTutorialService& onPitch, TutorialTargetsService& targets,
                   const Match::MatchFacade& matches, const RemoteConfig::IRemoteSwitches& switches, StorageFacade& storage);

    // Lessons can be switched off from outside. All of them then count as learned.
    bool IsTutorialDisabled() override;
    bool IsTutorialCompleted(TutorialId id) const override;
    bool WasTutorialCompletedRecently(TutorialId id) const;  // no match has been played since
    void MarkTutorialCompleted(TutorialId id);
    void MarkAllTutorialCompleted();
    IReadOnlyObservableEvent<TutorialId>& OnTutorialCompleted() const override { return onTutorialCompleted_; }

    void FireTutorialStepCompleted(TutorialStepData step) { onTutorialStepCompleted_.Fire(step); }
    IReadOnlyObservableEvent<TutorialStepData>& OnTutorialStepCompleted() const { return onTutorialStepCompleted_; }

    TutorialTargetsService& TargetsService() const { return targets_; }  // that lessons point at

    // Lessons on the pitch. First the player learns to play, then comes the first cup, and only after that the menu.
    bool IsIngameTutorialCompleted() const { return onPitch_.IsIngameTutorialCompleted(); }  // including the first cup
    void MarkIngameMechanicsTutorialCompleted();
    bool TryStartIngameTutorial() override { return onPitch_.TryStartIngameTutorial(); }
    bool TryStartFirstTournament() { return onPitch_.TryStartFirstTournament(); }
    void StartIngameTutorial(TutorialRunnerType practice, bool showLoading) override
    {
        onPitch_.StartIngameTutorial(practice, showLoading);
    }
    TutorialRunnerType RunnerType() const { return onPitch_.RunnerType(); }  // the last one that was started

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
