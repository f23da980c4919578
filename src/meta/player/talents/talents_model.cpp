/*
 * Builds the hero's perks and skills by joining rows of the balancing tables with the settings
 * catalogs. Perks are matched by type and cost soft currency; skills are matched by id and cost
 * skill tokens. The index that comes with each joined row becomes the talent's place in the
 * learning order.
 */
#include "meta/player/talents/talents_model.h"

#include "data/records/inventory/inventory_user_data.h"
#include "meta/game/balancing/table_check.h"
#include "meta/game/catalogue.h"

namespace Tarnwick::Pellaro::Talents {

using namespace BackendModel::Inventory::InventoryConstants;

void PerksBalancingProvider::Check(TableCheck& check) const
{
    for (int index = 0; auto& row : *this) {
        auto place = fmt::format("Data at index {}", index++);
        check.Expect(row.BonusAmount > 0, place, "BonusAmount is not a positive value");
        check.Expect(row.PerkType != PerkType::None, place, "PerkType is None");
    }
}

PerkFacade::PerkFacade(int index, const PerkBalancingData& row, const PerkSettings& settings)
    : TalentFacade(index, row.Level, SoftCurrencyId, row.ScCost, settings),
      bonus_(row.BonusAmount),
      settings_(settings)
{
}

// The base is built first, so *settings is read before the pointer is moved. It keeps a reference
// into that object, which settings_ then keeps alive.
SkillFacade::SkillFacade(int index, const SkillBalancingData& row, std::shared_ptr<const SkillSettings> settings)
    : TalentFacade(index, row.Level, SkillTokensId, row.StCost, *settings),
      settings_(std::move(settings))
{
}

TalentsModel::TalentsModel(const TalentsSettings& settings, const BalancingFacade& balancing)
{
    auto perks = balancing.GetBalancing<PerksBalancingProvider>();
    // Talents can't be copied or moved, so each is built in place in the deque.
    for (auto& [index, row, own] :
         JoinWithSettings(perks.Data(), settings.PerksCatalog, &PerkBalancingData::PerkType, &PerkSettings::PerkType, "perk of type"))
        Perks.emplace_back(index, row, own);
    auto skills = balancing.GetBalancing<SkillsBalancingProvider>();
    auto idOf = [](auto& skill) -> auto& { return skill->Id; };
    for (auto& [index, row, own] : JoinWithSettings(skills.Data(), settings.SkillsCatalog, &SkillBalancingData::Id, idOf, "skill with id"))
        Skills.emplace_back(index, row, own);
}

}  // namespace Tarnwick::Pellaro::Talents
