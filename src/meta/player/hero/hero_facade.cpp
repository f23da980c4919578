/*
 * Works out the hero's abilities from a base in the balancing data, the bonuses of unlocked perks
 * and, for health and damage, a multiplier from skills. The base is copied once at construction,
 * while talents are asked on every call, so a new perk counts from the next call on.
 */
#include "meta/player/hero/hero_facade.h"

#include "data/records/characters/characters_balancing.h"
#include "toolkit/math/floats.h"

namespace Tarnwick::Pellaro::Hero {

namespace {
struct HeroBalancingProvider : SettingsProviderBase<Backend::Shared::HeroBalancingData> {
    static constexpr std::string_view Key = "HeroSettings";
};
}  // namespace

HeroFacade::HeroFacade(Engine::Container& module, const HeroSettings& settings, const BalancingFacade& balancing,
                       const Talents::TalentsFacade& talents)
    : Kernel(module),
      settings_(settings),
      talents_(talents),
      initialStatistics_(balancing.GetBalancing<HeroBalancingProvider>()->Stats())
{
}

int HeroFacade::GetHeroStatValue(PerkType type) const
{
    auto statistics = GetHeroInitialStatisticsCopy();
    // A perk type without a statistic of the same text has a base of 0.
    auto* stat = statistics.FindStat(Engine::TextOf(type));
    return talents_.GetTotalBonusAmountForPerks(type) + (stat ? stat->Value : 0);
}

int HeroFacade::GetHeroHp() const
{
    // Perks are added before multiplying: a base of 100, 20 from perks and a multiplier of 1.1
    // give 132.
    return RoundToInt(static_cast<float>(GetHeroStatValue(PerkType::HpBonus)) * talents_.GetHeroHpMultiplierFromSkills());
}

int HeroFacade::GetHeroDamage() const
{
    return RoundToInt(static_cast<float>(GetHeroStatValue(PerkType::DamageBonus)) * talents_.GetHeroDamageMultiplierFromSkills());
}

}  // namespace Tarnwick::Pellaro::Hero
