#pragma once
#include "meta/characters/team/team_facade.h"
#include "screens/characters/character_item_controller.h"
#include "screens/common/views/indicator_controller.h"

namespace Tarnwick::Pellaro::UI {

// Base of the dots on cards and on the buttons that lead to them. They look different when a card of the team can be trained.
class CardIndicatorController : public IndicatorController {
public:
    void Inject(const Inventory::InventoryFacade& inventory, const Characters::CharactersFacade& characters, const Team::TeamFacade& team);

protected:
    void Watch() override;
    bool CanTrain(const Characters::CharacterItem& card) const;
    bool HasFreePlace(const Characters::CharacterItem& card) const { return team_->IsItemBestOptionToEquip(*card); }
    void ShowWhy(bool canTrain) { View().SetIcon(canTrain ? _upgradeIcon : _regularIcon); }

    const Characters::CharactersFacade* characters_ = nullptr;

private:
    const Inventory::InventoryFacade* inventory_ = nullptr;
    const Team::TeamFacade* team_ = nullptr;

    Engine::Sprite _regularIcon;
    Engine::Sprite _upgradeIcon;

public:
    FIELDS(CardIndicatorController, _regularIcon, _upgradeIcon)
};

// For all cards of the player.
class IndicatorTeamController final : public CardIndicatorController {
    void Refresh() override;

public:
    FIELDS_OF(CardIndicatorController, IndicatorTeamController)
};

// For the card that it belongs to. There are many, so they appear and disappear without animation.
class IndicatorCharacterItemController final : public CardIndicatorController {
    void Watch() override;
    void Refresh() override;

    Engine::Handle<CharacterItemController> _characterItemController;

public:
    FIELDS_OF(CardIndicatorController, IndicatorCharacterItemController, _characterItemController)
};

}  // namespace Tarnwick::Pellaro::UI
