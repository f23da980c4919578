/*
 * Gives the inventory id of the training book for a character type. One switch makes the choice,
 * so a new type needs a case here and a matching constant in InventoryConstants.
 */
#include "data/records/characters/training_books_helper.h"

#include "data/records/inventory/inventory_user_data.h"

#include <stdexcept>

namespace Tarnwick::BackendModel::TrainingBooks::TrainingBooksHelper {

std::string GetTrainingBookId(Characters::CharacterType characterType)
{
    using Characters::CharacterType;
    using namespace Inventory::InventoryConstants;
    switch (characterType) {
    case CharacterType::Goalkeeper:
        return TrainingBookGkId;
    case CharacterType::Defender:
        return TrainingBookDefId;
    case CharacterType::MidfielderLeft:
        return TrainingBookWingerLId;
    case CharacterType::MidfielderRight:
        return TrainingBookWingerRId;
    default:
        // A type without a case ends the call here instead of yielding an empty id.
        throw std::out_of_range("No training book for the character type " + Engine::TextOf(characterType));
    }
}

}  // namespace Tarnwick::BackendModel::TrainingBooks::TrainingBooksHelper
