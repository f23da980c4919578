// What features need from the lessons, which are implemented among the screens.
#pragma once
#include "engine/description/names.h"
#include "toolkit/observable/observable_event.h"

namespace Tarnwick::Pellaro::Tutorial {

// The numeric values are stored.
enum class TutorialId {
    None = 0,
    TalentsUnlock = 97813,
    UnlockPerk = 12382,
    UnlockSkill = 9123,
    ShopUnlock = 67812,
    OpenChest = 18902,
    TeamUnlock = 71070,
    EquipCharacter = 70901,
    QuestsUnlock = 54123,
    ClaimQuest = 50978,
    LastTutorial = ClaimQuest,
    HpIngame = 67281
};
ENUMERATORS(TutorialId, None, TalentsUnlock, UnlockPerk, UnlockSkill, ShopUnlock, OpenChest, TeamUnlock, EquipCharacter, QuestsUnlock,
            ClaimQuest, LastTutorial, HpIngame)

// What a lesson on the pitch practises. The numeric values are stored.
enum class TutorialRunnerType {
    None = 0,
    VariantB = 8123,  // everything, before the first cup
    TackleOnly = 9812,
    OneTouchOnly = 90125
};
ENUMERATORS(TutorialRunnerType, None, VariantB, TackleOnly, OneTouchOnly)

struct ITutorials {
    virtual ~ITutorials() = default;
    virtual bool IsTutorialDisabled() = 0;  // if true, everything that lessons unlock is open
    virtual bool IsTutorialCompleted(TutorialId id) const = 0;
    virtual IReadOnlyObservableEvent<TutorialId>& OnTutorialCompleted() const = 0;
    virtual bool TryStartIngameTutorial() = 0;  // false if there is nothing to learn
    virtual void StartIngameTutorial(TutorialRunnerType practice, bool showLoading) = 0;
};

}  // namespace Tarnwick::Pellaro::Tutorial
