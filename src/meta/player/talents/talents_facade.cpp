/*
 * Tells which talents are unlocked, which one may be bought next and what they add to the hero,
 * and carries out purchases. Perks and skills are two separate sequences, each bought in order, so
 * at most one of either is open at a time. A purchase passes the checks, covers its price, asks
 * the backend and, if that succeeds, fires its events. The unlocked state is only read here, not
 * set after a purchase.
 */
#include "meta/player/talents/talents_facade.h"

#include "data/records/general/game_constants.h"
#include "data/records/talents/talents_messages.h"
#include "meta/economy/purchase_flow.h"

namespace Tarnwick::Pellaro::Talents {

using namespace BackendModel::Talents;

namespace {
// Null means that nothing is locked, which includes an empty list. Otherwise the pointer leads to
// the element in the deque itself, not to a copy, so callers can compare addresses.
template <class Talent> const Talent* FirstLocked(const std::deque<Talent>& talents)
{
    auto locked = std::ranges::find_if(talents, [](auto& talent) { return !talent.IsUnlocked().Value(); });
    return locked == talents.end() ? nullptr : &*locked;
}
}  // namespace

bool TalentsFacade::AreTalentsUnlocked() const
{
    return tournaments_.PlayedTournaments() >= BackendModel::GameConstants::TournamentsCountToUnlockTalents;
}

const PerkFacade* TalentsFacade::TryGetFirstLockedPerk() const { return FirstLocked(model_.Perks); }

const SkillFacade* TalentsFacade::TryGetFirstLockedSkill() const { return FirstLocked(model_.Skills); }

bool TalentsFacade::IsRequiredLevelReached(const TalentFacade& talent) const { return player_.Level().QtyValue() >= talent.Level(); }

bool TalentsFacade::IsAllowedToUnlock(const TalentFacade& talent) const
{
    // Talents are compared by address, so the argument must be the model's own object: a copy
    // would not match even with equal contents.
    return IsRequiredLevelReached(talent) && (&talent == TryGetFirstLockedPerk() || &talent == TryGetFirstLockedSkill());
}

bool TalentsFacade::CanBeUnlocked(const TalentFacade& talent) const
{
    // The order matters: the price is worked out only for a talent that is next in line, as
    // GetUnlockPrice throws if the inventory lacks the item that pays for it.
    return IsAllowedToUnlock(talent) && inventory_.CanBuy(GetUnlockPrice(talent));
}

Inventory::InventoryItemFacade& TalentsFacade::GetUnlockCostInventoryItem(const TalentFacade& talent) const
{
    if (auto* item = inventory_.TryGetInventoryItem(talent.UnlockCostItemId())) return *item;
    throw std::out_of_range("talents are bought with " + talent.UnlockCostItemId());
}

Inventory::Price TalentsFacade::GetUnlockPrice(const TalentFacade& talent) const
{
    return GetUnlockCostInventoryItem(talent).ConstructPrice(talent.UnlockCostAmount());
}

Engine::Task<bool> TalentsFacade::TryPurchasePerkAsync(const PerkFacade& perk)
{
    if (!co_await TryPurchase(perk, TalentsConstants::PurchasePerkMethodName, PurchasePerkParameters(perk.Index()))) co_return false;
    Engine::Guarded([&] { model_.OnPerkUnlocked.Fire(perk); });
    Engine::Guarded([&] { model_.OnTalentUnlocked.Fire(perk); });
    co_return true;
}

Engine::Task<bool> TalentsFacade::TryPurchaseSkillAsync(const SkillFacade& skill)
{
    if (!co_await TryPurchase(skill, TalentsConstants::PurchaseSkillMethodName, PurchaseSkillParameters(skill.Index()))) co_return false;
    Engine::Guarded([&] { model_.OnSkillUnlocked.Fire(skill); });
    Engine::Guarded([&] { model_.OnTalentUnlocked.Fire(skill); });
    co_return true;
}

template <class Parameters>
Engine::Task<bool> TalentsFacade::TryPurchase(const TalentFacade& talent, const char* method, Parameters parameters)
{
    // One flag serves perks and skills alike, so while one purchase waits for its answer, a second
    // of either kind returns false without reaching the backend.
    if (isBuying_ || !CanBeUnlocked(talent)) co_return false;
    Inventory::Ongoing buying(isBuying_);
    // Created before the call and alive until the coroutine ends, so it spans the whole wait for
    // the answer, as does buying.
    Inventory::SpentAmount spent(GetUnlockCostInventoryItem(talent).Quantity(), talent.UnlockCostAmount(), "talent_cost");
    auto answer = co_await backend_.CallMethod(method, std::move(parameters), Backend::BackendCallLockUiType::Visible);
    co_return Inventory::Succeeded(answer, backend_);
}

bool TalentsFacade::IsSkillUnlocked(std::string_view skillId) const
{
    // An unknown id gives the same answer as a locked skill: false.
    return std::ranges::any_of(model_.Skills, [=](auto& skill) { return skill.Id() == skillId && skill.IsUnlocked().Value(); });
}

TalentsFacade::SkillsById TalentsFacade::UnlockedSkills() const
{
    SkillsById skills;
    for (auto& skill : model_.Skills)
        if (skill.IsUnlocked().Value()) skills.emplace(skill.Id(), skill.Settings());
    return skills;
}

int TalentsFacade::GetTotalBonusAmountForPerks(PerkType type) const
{
    int total = 0;
    // Two unlocked perks of this type with 5 and 10 give 15; a locked third one adds nothing.
    for (auto& perk : model_.Perks)
        if (perk.PerkType() == type && perk.IsUnlocked().Value()) total += perk.BonusAmount();
    return total;
}

CharacterStatisticsData TalentsFacade::GetModifiedStatisticsBasedOnTalents(CharacterStatisticsData statistics) const
{
    // The parameter was passed by value, so the caller's statistics stay as they were. Team
    // bonuses are left out.
    for (auto& perk : model_.Perks)
        if (perk.IsUnlocked().Value() && !PerkTypeExtensions::IsTeamBonus(perk.PerkType()))
            statistics.FindStat(Engine::TextOf(perk.PerkType()))->Value += perk.BonusAmount();
    return statistics;
}

float TalentsFacade::GetHeroHpMultiplierFromSkills() const
{
    // The bonus skill is recognised by the class of its settings, not by its id. The first
    // unlocked one decides and others are not multiplied in; without one, 1 leaves the health as
    // it is.
    for (auto& skill : model_.Skills)
        if (auto* bonus = dynamic_cast<const HpAndDamageBonusSkillSettings*>(skill.Settings().get()); bonus && skill.IsUnlocked().Value())
            return bonus->BonusMultiplier;
    return 1;
}

}  // namespace Tarnwick::Pellaro::Talents
