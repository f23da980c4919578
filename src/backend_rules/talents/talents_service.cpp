/*
 * Sells perks and skills one after another and keeps just the index of the last one unlocked in
 * the player's data. Both purchases take the same path: the index is compared with the table's
 * size, then with the last unlocked one, and Pay checks the level and takes the currency. Perks
 * cost soft currency, skills cost skill tokens.
 */
#include "backend_rules/talents/talents_service.h"

#include "backend_rules/backend_rules.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::Talents {

using namespace BackendModel::Talents;
using Backend::BackendResponse;
namespace Item = BackendModel::Inventory::InventoryConstants;

namespace {
// -1 means that none is unlocked. A damaged save may have a lower number, which means the same.
bool IsNext(int index, int lastUnlocked) { return index == std::max(lastUnlocked, -1) + 1; }
}  // namespace

TalentsService::TalentsService(BackendRules& rules) : rules_(rules)
{
    rules.functions.Add(TalentsConstants::PurchasePerkMethodName, this, &TalentsService::PurchasePerk);
    rules.functions.Add(TalentsConstants::PurchaseSkillMethodName, this, &TalentsService::PurchaseSkill);
    rules.functions.AddDebug(TalentsConstants::DebugUnlockAllPerksAndSkillsMethodName, this, &TalentsService::UnlockAllTalentsAndSkills);
}

BackendResponse<PurchasePerkResponseData> TalentsService::PurchasePerk(const PurchasePerkParameters& parameters)
{
    auto& perks = rules_.tables.perks.Value();
    if (parameters.PerkIndex >= std::ssize(perks)) return BackendResponse<>::Fail("Index is bigger than max possible index", 1);
    // Declared outside the lambda because the response carries it; it stays 0 if the order check
    // refuses.
    int price = 0;
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        auto& lastIndex = userData->TalentsUserData->LastUnlockedPerkIndex;
        // With 2 as the last unlocked index only 3 passes; 2 and 4 are refused. A negative index
        // never passes, as the next one is at least 0, so together with the size check above the
        // row access below is in range.
        if (!IsNext(parameters.PerkIndex, lastIndex)) return BackendResponse<>::Fail("Wrong order of unlocking", 1);
        lastIndex = static_cast<std::int16_t>(parameters.PerkIndex);
        auto& perk = perks[lastIndex];
        price = perk.ScCost;
        return Pay(userData, perk.Level, Item::SoftCurrencyId, price, 1);
    });
    return {answer, PurchasePerkResponseData{price}};
}

BackendResponse<> TalentsService::PurchaseSkill(const PurchaseSkillParameters& parameters)
{
    auto& skills = rules_.tables.skills.Value();
    if (parameters.SkillIndex >= std::ssize(skills)) return BackendResponse<>::Fail("Skill index is bigger than max possible", 0);
    return rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        auto& lastIndex = userData->TalentsUserData->LastUnlockedSkillIndex;
        if (!IsNext(parameters.SkillIndex, lastIndex)) return BackendResponse<>::Fail("Wrong order of unlocking", 1);
        lastIndex = static_cast<std::int16_t>(parameters.SkillIndex);
        auto& skill = skills[lastIndex];
        // Too few tokens give code 0 here, while too little soft currency for a perk gives 1.
        return Pay(userData, skill.Level, Item::SkillTokensId, skill.StCost, 0);
    });
}

BackendResponse<> TalentsService::Pay(UserDataResource& userData, int requiredLevel, std::string_view currency, int price, int tooPoorCode)
{
    // The level goes first, so a player below it is refused before any currency is taken.
    if (userData->PlayerUserData->Level < requiredLevel) return BackendResponse<>::Fail("Required level is not reached", 1);
    if (!rules_.inventory.TryConsumeAmount(userData, currency, price)) return BackendResponse<>::Fail("Not enough currency", tooPoorCode);
    return BackendResponse<>::Ok();
}

BackendResponse<> TalentsService::UnlockAllTalentsAndSkills()
{
    return rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        // A table of 30 rows gives 29. An empty one gives -1 after the cast, the mark for none
        // unlocked.
        userData->TalentsUserData->LastUnlockedPerkIndex = static_cast<std::int16_t>(rules_.tables.perks->size() - 1);
        userData->TalentsUserData->LastUnlockedSkillIndex = static_cast<std::int16_t>(rules_.tables.skills->size() - 1);
        return BackendResponse<>::Ok();
    });
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Talents
