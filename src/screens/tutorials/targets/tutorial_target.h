#pragma once
#include "engine/canvas/rect_transform.h"
#include "engine/container/container.h"
#include "engine/description/names.h"
#include "meta/game/tutorials.h"

namespace Tarnwick::Pellaro::Tutorial {

class TutorialFacade;
class TutorialTargetsService;

// In the order in which a player learns them.
enum class TutorialTargetId {
    None,
    IngameHpBar,
    TeamTab,
    CharacterItem,
    EquipCharacterButton,
    HomeTab,
    PlayButton,
    TalentsTab,
    PerkToUnlock,
    UnlockPerkButton,
    SkillToUnlock,
    UnlockSkillButton,
    ShopTab,
    ShopOpenChestButton,
    QuestsButton,
    QuestToClaim,
    SeasonButton,
    SeasonBarButton,
    SeasonRewardToClaim
};
ENUMERATORS(TutorialTargetId, None, IngameHpBar, TeamTab, CharacterItem, EquipCharacterButton, HomeTab, PlayButton, TalentsTab,
            PerkToUnlock, UnlockPerkButton, SkillToUnlock, UnlockSkillButton, ShopTab, ShopOpenChestButton, QuestsButton, QuestToClaim,
            SeasonButton, SeasonBarButton, SeasonRewardToClaim)

// Something that lessons point at. It can be tapped, and so be pointed at, while its window takes input.
class TutorialTarget : public Engine::Component {
public:
    void Inject(Engine::Optional<TutorialFacade> tutorials);

    TutorialTargetId Id() const { return _targetId; }
    float HandAngle() const { return _handAngle; }
    bool HighlightsWithoutHand() const { return _highlightWithoutHand; }

    void OnEnabled() override;
    void OnUpdate() override;
    void OnDisabled() override;

protected:
    virtual Engine::Object* FindElement() { return &GetObject(); }  // null while there is nothing to point at
    bool IsCompleted(TutorialId lesson) const;

private:
    TutorialFacade* tutorials_ = nullptr;  // null if no scene provides it
    TutorialTargetsService* targets_ = nullptr;

    TutorialTargetId _targetId{};
    float _handAngle = 0;  // degrees, counter-clockwise; 0: the hand comes from below
    bool _highlightWithoutHand = false;

public:
    FIELDS(TutorialTarget, _targetId, _handAngle, _highlightWithoutHand)
};

}  // namespace Tarnwick::Pellaro::Tutorial
