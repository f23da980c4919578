// The hero's perks and skills, bought in the order of their tables.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "data/records/talents/talents_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Talents {

class TalentsService {
public:
    explicit TalentsService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::Talents::PurchasePerkResponseData>
    PurchasePerk(const BackendModel::Talents::PurchasePerkParameters& parameters);
    Backend::BackendResponse<> PurchaseSkill(const BackendModel::Talents::PurchaseSkillParameters& parameters);
    Backend::BackendResponse<> UnlockAllTalentsAndSkills();

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Talents
