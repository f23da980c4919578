/*
 * Shows how many training books the player owns, as a row of all kinds or as a counter for one
 * card. The row pairs books with views by index, and each view then follows its own quantity. The
 * counter for a card is written once per Setup.
 */
#include "screens/characters/training_books.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/neighbours/localization.h"
#include "toolkit/text/strings.h"

namespace Tarnwick::Pellaro::UI {

void CharacterTrainingBookController::Setup(Inventory::InventoryItemFacade& book)
{
    book_ = &book;
    _icon->SetSprite(book.Settings().Icon);
    // Without this, the former book would go on writing its amount into this view.
    shown_.End();
    book.Quantity().VisualQty().Subscribe({shown_, this, &CharacterTrainingBookController::SetupNow}, withCall);
}

void CharacterTrainingBookController::OnEnabled()
{
    // OnDisabled ended the subscription, so it is renewed here. Before the first Setup there is no
    // book to show.
    if (book_) Setup(*book_);
}

void CharacterTrainingBooksController::OnEnabled()
{
    if (!characters_) return;
    auto books = characters_->GetAllTrainingBooksItems();
    if (books.size() != _books.size()) return Halvene::Log::Error("Adjust amount of training books! Returns.");
    for (std::size_t i = 0; i < books.size(); ++i) _books[i]->Setup(books[i]);
}

void CharacterTrainingBookPartController::Setup(const Characters::CharacterItemFacade& card)
{
    auto [price, book] = characters_->GetUpgradeTrainingBookData(card);
    int owned = book.Quantity().VisualQty().Value();
    _icon->SetSprite(price.Icon);
    auto position = Halvene::Core::Localization()->GetString(characters_->GetTypeData(card.CharacterType()).Name);
    _descriptionText->SetText("{0} upgrades:", FirstCharToUpper(position));
    bool isMissing = !card.HasMaxLevel() && owned < price.Amount;
    // With 3 owned and a price of 10, this is "3/10" in the color for too few. At the highest
    // level it is just "3", and no books count as missing.
    _counterText->SetTextDirectly(card.HasMaxLevel() ? std::to_string(owned) : fmt::format("{}/{}", owned, price.Amount));
    _counterText->SetColor(isMissing ? _notEnoughCounterTextColor : _hasEnoughCounterTextColor);
}

}  // namespace Tarnwick::Pellaro::UI
