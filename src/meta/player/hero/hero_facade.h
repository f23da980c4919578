#pragma once
#include "meta/characters/cards/behaviour_setup.h"
#include "meta/player/talents/talents_facade.h"

namespace Tarnwick::Pellaro::Hero {

using BackendModel::Characters::CharacterStatisticsData;
using Talents::PerkType;

// How the hero plays when nobody steers it.
struct HeroSettings {
    std::shared_ptr<BehaviourSetup> HeroBehaviourSetup;
    std::shared_ptr<AiPitchGridPositions> GridPositions;
    FIELDS(HeroSettings, HeroBehaviourSetup, GridPositions)
};

// The player's own character, which is not a card: its abilities, with and without talents.
class HeroFacade : public Engine::Kernel {
public:
    HeroFacade(Engine::Container& module, const HeroSettings& settings, const BalancingFacade& balancing,
               const Talents::TalentsFacade& talents);

    CharacterStatisticsData GetHeroInitialStatisticsCopy() const { return initialStatistics_; }  // without talents
    int GetHeroStatValue(PerkType type) const;                                                   // with perks
    int GetHeroHp() const;                                                                       // with all talents
    int GetHeroDamage() const;

    // On the pitch
    const std::shared_ptr<BehaviourSetup>& GetHeroBehaviourSetup() const { return settings_.HeroBehaviourSetup; }
    const std::shared_ptr<AiPitchGridPositions>& GetHeroPitchPositions() const { return settings_.GridPositions; }

private:
    const HeroSettings& settings_;
    const Talents::TalentsFacade& talents_;
    const CharacterStatisticsData initialStatistics_;
};

}  // namespace Tarnwick::Pellaro::Hero
