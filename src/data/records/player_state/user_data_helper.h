// Copies and compares whole player states, for the backend rules.
#pragma once
#include "data/records/player_state/user_data.h"

namespace Tarnwick::Pellaro::BackendLogic::UserDataHelper {

using BackendModel::UserData::UserData;

UserData CreateCopy(const UserData& userData);  // a deep copy, including the reward bundles
UserData CreateDiff(const UserData& previous, const UserData& current);
void FillAbsentRecords(UserData& userData);  // with their defaults: a save may lack some

}  // namespace Tarnwick::Pellaro::BackendLogic::UserDataHelper
