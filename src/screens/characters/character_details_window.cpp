/*
 * Shows one card, lets the player upgrade it or put it into the team, and closes if the card is
 * removed. SetParameters stores the card, and SetupWindow fills all parts from it when the window
 * shows or gets another card while open. Both upgrade buttons lead through Upgrade to
 * UpgradeCharacter, which waits for the backend, plays the result and then restores the resting
 * state.
 */
#include "screens/characters/character_details_window.h"

#include "screens/common/silent_lock.h"

namespace Tarnwick::Pellaro::UI {

void CharacterDetailsWindow::Inject(UiFacade& ui, Team::TeamFacade& team, const Rarity::RarityFacade& rarities,
                                    Characters::CharactersFacade& characters, const Backend::BackendFacade& backend)
{
    ui_ = &ui;
    team_ = &team;
    rarities_ = &rarities;
    characters_ = &characters;
    backend_ = &backend;
}

void CharacterDetailsWindow::Initialize()
{
    _bgButton->clicked.Join({this, &CharacterDetailsWindow::Hide});
    _closeButton->OnClicked().Join({this, &CharacterDetailsWindow::Hide});
    _upgradeButton->OnClicked().Join({this, &CharacterDetailsWindow::UpgradeByOne});
    _upgradeMaxButton->OnClicked().Join({this, &CharacterDetailsWindow::UpgradeToMax});
    // A disabled upgrade button still answers a tap, by telling what the upgrade lacks.
    for (auto& button : {_upgradeButton, _upgradeMaxButton})
        button->OnNotInteractableClicked().Join({this, &CharacterDetailsWindow::TellWhatIsMissing});
    _equipButton->OnClicked().Join({this, &CharacterDetailsWindow::PutIntoTeam});
}

void CharacterDetailsWindow::SetParameters(const CharacterDetailsWindowParameters& parameters)
{
    card_ = parameters.Card;
    // A hidden window only stores the card; OnWillShow sets it up later.
    if (!IsHidden()) SetupWindow();
}

void CharacterDetailsWindow::ProcessBackRequest()
{
    if (!IsBackLocked) Hide().Forget();
}

void CharacterDetailsWindow::OnWillShow()
{
    // Without a card the view is switched off and SetupWindow is skipped, since it dereferences
    // the card.
    _view->GetObject().SetActive(card_ != nullptr);
    if (card_) SetupWindow();
    else Halvene::Log::Error("Character details was open without providing character facade. Empty state displayed");
    characters_->OnItemRemoved().Subscribe({shown_, this, &CharacterDetailsWindow::CloseWithoutCard});
}

void CharacterDetailsWindow::OnWillHide()
{
    upgrade_.End();
    shown_.End();
}

void CharacterDetailsWindow::SetupWindow()
{
    // An upgrade still running belongs to the card shown before, and its later steps would write
    // into the new card's view.
    upgrade_.End();
    _view->SetupPerson(*card_, rarities_->GetRarityData(card_->Rarity()), characters_->GetNatureData(card_->Nature()));
    _characterItemController->Setup(card_);
    _characterTypeController->Setup(*card_);
    _booksPartController->Setup(*card_);

    _equipButton->SetActive(!team_->IsCharacterItemAssignedInTeam(*card_));
    // "Swap" when the team slot for this character type is already taken, "Add" when it is free.
    _equipButton->SetupText(team_->TryGetCharacterItemForTeamSlot(card_->CharacterType()) ? "Swap" : "Add");
    SetupUpgradeButtons();
    _training->SetActive(false);
    _maxTraining->SetActive(false);
    _view->SetupLevel(*card_);
    _view->SetupBonuses(card_->GetCurrentLevelData(), card_->GetPrevLevelData(), characters_->CanUpgrade(*card_));
}

void CharacterDetailsWindow::SetupUpgradeButtons()
{
    bool canGrow = !card_->HasMaxLevel();
    _maxLevelObject->SetActive(!canGrow);
    // A card at its top level can go on only by merging, unless its rarity is already the highest.
    _maxLevelText->SetText(RarityExtensions::IsHighest(card_->Rarity()) ? "Top level!" : "Top level! Merge to go on.");
    _upgradeButton->SetActive(canGrow);
    // Upgrading by several levels at once is offered only for cards in the team.
    _upgradeMaxButton->SetActive(canGrow && team_->IsCharacterItemAssignedInTeam(*card_));
    if (canGrow) _upgradeButton->SetupPrice(characters_->GetUpgradePrice(*card_));
    for (auto& button : {_upgradeButton, _upgradeMaxButton}) button->SetInteractable(characters_->CanUpgrade(*card_));
}

void CharacterDetailsWindow::Upgrade(Engine::Object& training, int levels)
{
    // A second tap during an upgrade is ignored, so the levels are not requested twice.
    if (!upgrade_.IsRunning()) upgrade_.Start(this, &CharacterDetailsWindow::UpgradeCharacter, training, levels);
}

Engine::Task<> CharacterDetailsWindow::UpgradeCharacter(Engine::Object& training, int levels)
{
    {
        // Held through the backend call and the animation; the inner block ends its scope before
        // the event below fires.
        SilentLock lock(*ui_, "CharacterUpgrade");
        // Read before the call, because the card's own data has moved on by the time the result is
        // shown.
        auto before = card_->GetCurrentLevelData();
        training.SetActive(true);
        bool isUpgraded = co_await characters_->TryUpgradeAsync(card_, levels);
        training.SetActive(false);
        // Runs after failures too, as price, level limit and affordability may have changed during
        // the wait.
        SetupUpgradeButtons();
        auto now = card_->GetCurrentLevelData();
        if (isUpgraded) {
            co_await _view->LevelUpAsync(*card_, now, before);
            _booksPartController->Setup(*card_);
        } else if (backend_->HasConnection().Value()) TellWhatIsMissing();
        // Puts both level labels on the current level and hides the previous bonuses that the
        // animation showed.
        _view->SetupLevel(*card_);
        _view->SetupBonuses(now, before, characters_->CanUpgrade(*card_));
    }
    onUpgradeAnimationDone_.Fire();
}

void CharacterDetailsWindow::TellWhatIsMissing()
{
    if (card_->HasMaxLevel()) return ui_->ShowTooltipText("Reached max level for Rarity");
    auto& coins = characters_->GetUpgradeCostInventoryItem();
    // Coins are checked first: when both are short, the tooltip is about coins, and books are
    // named only if the coins suffice.
    bool hasCoins = coins.Amount() >= card_->LevelUpScCost();
    ui_->ShowTooltipText((hasCoins ? characters_->GetTrainingBookItem(*card_) : coins).Settings().NotEnoughText);
}

void CharacterDetailsWindow::PutIntoTeam()
{
    team_->AssignItemToSlot(card_);
    Hide().Forget();
}

void CharacterDetailsWindow::CloseWithoutCard(const Characters::CharacterItem& removed)
{
    // The event covers any removed card, so others are ignored.
    if (removed == card_) Hide().Forget();
}

}  // namespace Tarnwick::Pellaro::UI
