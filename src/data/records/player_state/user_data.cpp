#include "data/records/player_state/user_data.h"

DESCRIBED_HERE(Tarnwick::BackendModel::UserData::UserData)

namespace Tarnwick::BackendModel::UserData {

// Compiled once, since nearly every rule and screen includes this record.
UserData::UserData() = default;
UserData::UserData(const UserData&) = default;
UserData::UserData(UserData&&) noexcept = default;
UserData& UserData::operator=(const UserData&) = default;
UserData& UserData::operator=(UserData&&) noexcept = default;
UserData::~UserData() = default;

}  // namespace Tarnwick::BackendModel::UserData
