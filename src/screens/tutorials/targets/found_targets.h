/*
 * Finds the elements that lessons point to among tiles and slots that are created at run time.
 * FoundTarget calls Search() when it holds no active element, and no longer once the lesson given
 * to the constructor is completed. A search looks below the target's own object and returns the
 * first match. Null means there is none yet, and the next call searches again.
 */
#pragma once
#include "data/records/general/game_constants.h"
#include "meta/characters/team/team_facade.h"
#include "screens/characters/character_item_controller.h"
#include "screens/daily_quests/daily_quest_controller.h"
#include "screens/shop/tiles/shop_advanced_offer_controller.h"
#include "screens/talents/talent_slot_controller.h"
#include "screens/tutorials/targets/found_target.h"

namespace Tarnwick::Pellaro::Tutorial {

// The first card for which there is a place in the team.
class CharacterItemTutorialTarget final : public FoundTarget {
public:
    CharacterItemTutorialTarget() : FoundTarget(TutorialId::EquipCharacter) {}
    void Inject(Engine::Optional<TutorialFacade> tutorials, const Team::TeamFacade& team)
    {
        // This Inject() hides the one of the base class, which therefore has to be called here.
        FoundTarget::Inject(tutorials);
        team_ = &team;
    }

private:
    Engine::Object* Search() const override
    {
        // Uses the same test as EquipCharacterAndPlayTutorial::HasCardForTeam(), so the lesson
        // waits for the kind of card that is found here.
        for (auto* tile : GetObject().FindAllBelow<UI::CharacterItemController>())
            if (team_->IsItemBestOptionToEquip(*tile->ItemFacade().Value())) return &tile->GetObject();
        return nullptr;
    }

    const Team::TeamFacade* team_ = nullptr;

public:
    FIELDS_OF(FoundTarget, CharacterItemTutorialTarget)
};

// The next perk that the hero can learn.
class PerkTutorialTarget final : public FoundTarget {
public:
    PerkTutorialTarget() : FoundTarget(TutorialId::UnlockPerk) {}
    void Inject(Engine::Optional<TutorialFacade> tutorials, const Talents::TalentsFacade& talents)
    {
        FoundTarget::Inject(tutorials);
        talents_ = &talents;
    }

private:
    Engine::Object* Search() const override
    {
        // Null if no locked perk is left. No slot matches then, as the loop compares addresses.
        auto* next = talents_->TryGetFirstLockedPerk();
        for (auto* slot : GetObject().FindAllBelow<UI::TalentSlotController>())
            if (&slot->Talent() == next) return &slot->GetObject();
        return nullptr;
    }

    const Talents::TalentsFacade* talents_ = nullptr;

public:
    FIELDS_OF(FoundTarget, PerkTutorialTarget)
};

// The first of all skills.
class SkillTutorialTarget final : public FoundTarget {
public:
    SkillTutorialTarget() : FoundTarget(TutorialId::UnlockSkill) {}

private:
    Engine::Object* Search() const override
    {
        // Takes the first slot found, whether or not its skill can be learned.
        auto* slot = GetObject().FindBelow<UI::TalentSlotController>();
        return slot ? &slot->GetObject() : nullptr;
    }

public:
    FIELDS_OF(FoundTarget, SkillTutorialTarget)
};

// The price button of the chest that the player's first golden key opens.
class ShopChestTutorialTarget final : public FoundTarget {
public:
    ShopChestTutorialTarget() : FoundTarget(TutorialId::OpenChest) {}

private:
    Engine::Object* Search() const override
    {
        // Tiles without an offer are passed over. The id is the one that
        // OpenChestTutorial::HasKey() looks up, so both mean the same chest.
        for (auto* tile : GetObject().FindAllBelow<UI::ShopAdvancedOfferController>())
            if (tile->OfferFacade() && tile->OfferFacade()->Id() == BackendModel::GameConstants::TutorialShopOfferToOpenId)
                return &tile->DefaultPriceButton().GetObject();
        return nullptr;
    }

public:
    FIELDS_OF(FoundTarget, ShopChestTutorialTarget)
};

// The first quest that can be claimed.
class QuestTutorialTarget final : public FoundTarget {
public:
    QuestTutorialTarget() : FoundTarget(TutorialId::ClaimQuest) {}

private:
    Engine::Object* Search() const override
    {
        // A tile may have no quest, so that is tested before the quest's state.
        for (auto* quest : GetObject().FindAllBelow<UI::DailyQuestController>())
            if (quest->Quest() && quest->Quest()->IsCompleted()) return &quest->GetObject();
        return nullptr;
    }

public:
    FIELDS_OF(FoundTarget, QuestTutorialTarget)
};

}  // namespace Tarnwick::Pellaro::Tutorial
