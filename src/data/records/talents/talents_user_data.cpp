#include "data/records/talents/talents_user_data.h"

namespace Tarnwick::BackendModel::Talents {

std::optional<TalentsUserData> TalentsUserData::CreateDiff(const TalentsUserData& previous) const
{
    if (*this == previous) return std::nullopt;
    return *this;
}

}  // namespace Tarnwick::BackendModel::Talents
