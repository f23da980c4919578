#pragma once
#include "meta/outfits/photo.h"
#include "screens/characters/character_type_controller.h"

namespace Tarnwick::Pellaro::UI {

// A player's card, in every size. Tiles are reused, so Setup sets everything and removes all listeners:
//
//     auto& tile = tiles_.Spawn();
//     tile.Setup(card);
//     tile.OnItemClicked().Join({shown_, this, &TeamWindow::OpenDetails});
//
// It follows the card's level. The effect of a merge shows with the next Setup, so that the owner can choose the moment.
class CharacterItemController final : public Engine::Component {
public:
    void Inject(Engine::Optional<Rarity::RarityFacade> rarities) { rarities_ = rarities ? &*rarities : nullptr; }

    void Setup(Characters::CharacterItem card);
    void ShowRarity(RarityType rarity);  // without a character, while it is still unknown
    IReadOnlyObservableProperty<Characters::CharacterItem>& ItemFacade() const { return itemFacade_; }

    // Both dim the card, and each replaces the other. The owner decides what a tap then does.
    void SetLocked(bool isLocked) { SetMark(isLocked ? Mark::Locked : Mark::None); }
    void SetInUse(bool isInUse) { SetMark(isInUse ? Mark::InUse : Mark::None); }
    bool IsSetLocked() const { return mark_ == Mark::Locked; }
    bool IsSetInUse() const { return mark_ == Mark::InUse; }
    Engine::Signal<CharacterItemController&>& OnItemClicked() { return *itemClicked_; }

    void SetParent(Engine::Object& place, bool getSizeFromParent = false);  // centred, in its own size or in that of the place

    void OnCreated() override;

private:
    enum class Mark { None, Locked, InUse };
    void SetMark(Mark mark);
    void ShowBonuses();
    void TellClicked() { itemClicked_->Raise(*this); }

    const Rarity::RarityFacade* rarities_ = nullptr;  // null if no scene provides it
    ObservableProperty<Characters::CharacterItem> itemFacade_;
    Engine::Subscriptions followed_;
    std::optional<Engine::Signal<CharacterItemController&>> itemClicked_{std::in_place};
    Mark mark_ = Mark::None;
    std::optional<Engine::Vector2> ownSize_;  // before a place changed it

    Engine::Handle<Outfits::Photo> _iconImage;
    Engine::Handle<Halvene::UI::Label> _hpAmountText;
    Engine::Handle<Halvene::UI::Label> _damageAmountText;
    Engine::Handle<Engine::Image> _rarityBgImage;
    Engine::Handle<Engine::Image> _tierIcon;
    Engine::Handle<CharacterTypeController> _typeController;
    Engine::Handle<Engine::Object> _overlayRoot;
    Engine::Handle<Engine::Object> _overlayLock;
    Engine::Handle<Engine::Object> _overlayCheckmark;
    // Only on some cards:
    Engine::Handle<Halvene::UI::Label> _levelText;
    Engine::Handle<Engine::Image> _glow;  // behind the card, in the color of its rarity

public:
    FIELDS(CharacterItemController, _iconImage, _hpAmountText, _damageAmountText, _rarityBgImage, _tierIcon, _typeController, _overlayRoot,
           _overlayLock, _overlayCheckmark, _levelText, _glow)
};

}  // namespace Tarnwick::Pellaro::UI
