// The hero's perks and skills, bought in the order of their tables.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/talents/talents_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Talents {

class TalentsService {
public:
    explicit TalentsService(BackendRules& rules);

    // Accepts only the index right after the last unlocked one, and answers with the price.
    Backend::BackendResponse<BackendModel::Talents::PurchasePerkResponseData>
    PurchasePerk(const BackendModel::Talents::PurchasePerkParameters& parameters);
    Backend::BackendResponse<> PurchaseSkill(const BackendModel::Talents::PurchaseSkillParameters& parameters);

private:
    // Checks the level, then takes the price; `tooPoorCode` is the error code for too little
    // currency.
    Backend::BackendResponse<> Pay(UserDataResource& userData, int requiredLevel, std::string_view currency, int price, int tooPoorCode);
    Backend::BackendResponse<> UnlockAllTalentsAndSkills();

    // Used whenever one of the registered functions runs, so the rules must outlive this service.
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Talents
