/*
 * Holds the saved progress of the lessons and takes over a loaded copy of it. TutorialFacade
 * passes the model to storage for loading and saves it after changes.
 */
#pragma once
#include "meta/game/tutorials.h"
#include "toolkit/storage/save_data.h"

#include <vector>

namespace Tarnwick::Pellaro::Tutorial {

struct TutorialCompletionInfo {
    // The namespace is spelled out because the member bears the name of its type.
    Tutorial::TutorialId TutorialId{};
    int MatchesCountOnCompletion = 0;  // played by then
    FIELDS(TutorialCompletionInfo, TutorialId, MatchesCountOnCompletion)
};

// What the player has learned.
struct TutorialModel : SaveDataBase, ISaveConsumer<TutorialModel> {
    static constexpr auto SaveKey = "Tutorial";

    bool IsIngameMechanicsTutorialCompleted = false;
    std::vector<TutorialCompletionInfo> CompletionInfos;  // in the order of completion

    void Setup(TutorialModel* loaded, TutorialModel&) override
    {
        // Without saved data the defaults stay, so nothing counts as learned.
        if (!loaded) return;
        IsIngameMechanicsTutorialCompleted = loaded->IsIngameMechanicsTutorialCompleted;
        CompletionInfos = std::move(loaded->CompletionInfos);
    }
    FIELDS_OF(SaveDataBase, TutorialModel, IsIngameMechanicsTutorialCompleted, CompletionInfos)
};

}  // namespace Tarnwick::Pellaro::Tutorial
