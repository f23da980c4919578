/*
 * Declares the window for a single card, which arrives through SetParameters. Inject has to come
 * before any use of the card, as the methods dereference the stored facades without checks.
 * Between OnWillShow and OnWillHide the window listens for removed cards, and at most one upgrade
 * runs at a time.
 */
#pragma once
#include "backend/backend_facade.h"
#include "engine/flows/latest_flow.h"
#include "meta/characters/team/team_facade.h"
#include "screens/characters/character_details_view.h"
#include "screens/characters/character_item_controller.h"
#include "screens/characters/training_books.h"
#include "screens/common/back_lockable_window.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

struct CharacterDetailsWindowParameters {
    Characters::CharacterItem Card;
};

// One of the player's cards in detail: what it gives the team and what its next level costs. Here it can be upgraded and put into the team.
//
//     ui_->ShowWindow<CharacterDetailsWindow>({.Card = card});
class CharacterDetailsWindow final : public ModalWindow,
                                     public IWindowWithParameters<CharacterDetailsWindowParameters>,
                                     public IBackLockableWindow {
public:
    void Inject(UiFacade& ui, Team::TeamFacade& team, const Rarity::RarityFacade& rarities, Characters::CharactersFacade& characters,
                const Backend::BackendFacade& backend);

    // Can also be called while the window is open; it then switches to the new card at once.
    void SetParameters(const CharacterDetailsWindowParameters& parameters) override;
    // Hides the window unless IsBackLocked is set, in which case the request is dropped.
    void ProcessBackRequest() override;
    // Fires after each attempt to upgrade, successful or not.
    IReadOnlyObservableEvent<>& OnUpgradeAnimationDone() const { return onUpgradeAnimationDone_; }

private:
    void Initialize() override;
    void OnWillShow() override;
    void OnWillHide() override;

    void SetupWindow();
    void SetupUpgradeButtons();
    void UpgradeByOne() { Upgrade(*_training, 1); }
    // The number of levels is worked out at the moment of the tap, so it reflects what the player
    // owns then.
    void UpgradeToMax() { Upgrade(*_maxTraining, characters_->GetMaxUpgradeData(*card_).LevelsToUpgrade); }
    // The object passed as training is the cover of the tapped button, so progress appears on that
    // button only.
    void Upgrade(Engine::Object& training, int levels);
    Engine::Task<> UpgradeCharacter(Engine::Object& training, int levels);
    void TellWhatIsMissing();
    void PutIntoTeam();
    void CloseWithoutCard(const Characters::CharacterItem& removed);

    // The facades are not owned; they must outlive the window and any upgrade it runs.
    UiFacade* ui_ = nullptr;
    Team::TeamFacade* team_ = nullptr;
    const Rarity::RarityFacade* rarities_ = nullptr;
    Characters::CharactersFacade* characters_ = nullptr;
    const Backend::BackendFacade* backend_ = nullptr;
    // Null until SetParameters provides a card; showing the window without one logs an error and
    // leaves the details off.
    Characters::CharacterItem card_;
    // Ended when the window hides or is set up again, so an upgrade flow does not write into
    // another card's view.
    Engine::LatestFlow upgrade_;
    // Ended on hiding, so reopening does not subscribe twice.
    Engine::Subscriptions shown_;
    ObservableEvent<> onUpgradeAnimationDone_;

    Engine::Handle<Engine::Button> _bgButton;
    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<CharacterDetailsView> _view;
    Engine::Handle<CharacterItemController> _characterItemController;
    Engine::Handle<CharacterTypeController> _characterTypeController;
    Engine::Handle<CharacterTrainingBookPartController> _booksPartController;
    Engine::Handle<PriceButtonController> _upgradeButton;
    Engine::Handle<PriceButtonController> _upgradeMaxButton;
    Engine::Handle<Engine::Object> _training;  // covers its button during the backend call
    Engine::Handle<Engine::Object> _maxTraining;
    Engine::Handle<Engine::Object> _maxLevelObject;
    Engine::Handle<Halvene::UI::Label> _maxLevelText;
    Engine::Handle<ButtonController> _equipButton;

public:
    FIELDS_OF(ModalWindow, CharacterDetailsWindow, _bgButton, _closeButton, _view, _characterItemController, _characterTypeController,
              _booksPartController, _upgradeButton, _upgradeMaxButton, _training, _maxTraining, _maxLevelObject, _maxLevelText,
              _equipButton)
};

}  // namespace Tarnwick::Pellaro::UI
