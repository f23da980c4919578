/*
 * Declares the window in which cards are picked for a merge. Each time it is shown, it builds its
 * content at once and again whenever cards have been merged; hiding it ends that. The picks live
 * in the slots controller, and the window reads them back to mark its tiles. Inject creates the
 * grid, so it has to run before the first late update.
 */
#pragma once
#include "screens/characters/card_grid.h"
#include "screens/characters/merge/merge_slots_controller.h"
#include "screens/common/main_screen_window.h"
#include "screens/common/ui_facade.h"
#include "toolkit/canvas/button_controller.h"

#include <set>

namespace Tarnwick::Pellaro::UI {

// All of the player's cards. The player picks several of one position and rarity, which merge into one card of the next rarity.
class CharactersMergeWindow final : public ModalWindow, public IFullscreenWindow {
public:
    void Inject(UiFacade& ui, const Characters::CharactersFacade& characters, ViewPoolFacade& pools);
    void OnLateUpdate() override { cards_->Follow(); }

private:
    void Initialize() override;
    // The withCall argument makes the subscription also do the first fill.
    void OnWillShow() override { characters_->OnItemsMerged().Subscribe({shown_, this, &CharactersMergeWindow::RefreshWindow}, withCall); }
    void OnWillHide() override { shown_.End(); }

    void RefreshWindow();
    void CreateItems();
    void Prepare(CharacterItemController& tile);
    void RefreshCardsState();
    void ShowState(CharacterItemController& tile) const;
    bool CanBePicked(const CharacterItemController& tile) const;
    void HandleItemClicked(CharacterItemController& tile);
    void StartMerging();

    UiFacade* ui_ = nullptr;
    const Characters::CharactersFacade* characters_ = nullptr;
    // Empty until Inject, because the grid needs the pools, the template and its parent object.
    std::optional<CardGrid> cards_;
    // The cards that may be picked first. After that, the first pick decides.
    std::set<Characters::CharacterItem> possibleToMerge_;
    Engine::Subscriptions shown_;

    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<CharactersMergeSlotsController> _mergeSlotsController;
    Engine::Handle<CharacterItemController> _characterItemTemplate;
    Engine::Handle<Engine::Object> _grid;
    Engine::Handle<ButtonController> _mergeButton;

public:
    FIELDS_OF(ModalWindow, CharactersMergeWindow, _closeButton, _mergeSlotsController, _characterItemTemplate, _grid, _mergeButton)
};

}  // namespace Tarnwick::Pellaro::UI
