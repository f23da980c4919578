#pragma once
#include "screens/characters/character_item_controller.h"
#include "screens/tutorials/targets/found_target.h"

namespace Tarnwick::Pellaro::Tutorial {

// The first card of a list.
class CharacterItemTutorialTarget final : public FoundTarget {
public:
    CharacterItemTutorialTarget() : FoundTarget(TutorialId::EquipCharacter) {}

private:
    Engine::Object* Search() const override
    {
        auto* card = GetObject().FindBelow<UI::CharacterItemController>();
        return card ? &card->GetObject() : nullptr;
    }

public:
    FIELDS_OF(FoundTarget, CharacterItemTutorialTarget)
};

}  // namespace Tarnwick::Pellaro::Tutorial
