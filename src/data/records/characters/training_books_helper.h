// The training book that each kind of team character needs.
#pragma once
#include "data/records/characters/character_type.h"

#include <string>

namespace Tarnwick::BackendModel::TrainingBooks::TrainingBooksHelper {

std::string GetTrainingBookId(Characters::CharacterType characterType);  // throws std::out_of_range for None

}  // namespace Tarnwick::BackendModel::TrainingBooks::TrainingBooksHelper
