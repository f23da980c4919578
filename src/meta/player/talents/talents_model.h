#pragma once
#include "data/records/talents/talents_balancing.h"
#include "meta/game/balancing/balancing_facade.h"
#include "meta/player/talents/skill_settings.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/set_safely.h"

#include <deque>

namespace Tarnwick::Pellaro::Talents {

using BackendModel::Talents::PerkBalancingData;
using BackendModel::Talents::PerkType;
using BackendModel::Talents::SkillBalancingData;

struct PerksBalancingProvider : BalancingProviderBase<PerkBalancingData> {
    static constexpr std::string_view Key = "PerksBalancing";
    void Check(TableCheck& check) const;
};
struct SkillsBalancingProvider : BalancingProviderBase<SkillBalancingData> {
    static constexpr std::string_view Key = "SkillsBalancing";
};

// All perks of one type look alike.
struct PerkSettings : TalentSettings {
    Talents::PerkType PerkType{};
    std::string DescriptionFormat;  // {0} is the bonus
    FIELDS_OF(TalentSettings, PerkSettings, PerkType, DescriptionFormat)
};

struct TalentsSettings {
    std::vector<PerkSettings> PerksCatalog;
    std::vector<std::shared_ptr<SkillSettings>> SkillsCatalog;
    FIELDS(TalentsSettings, PerksCatalog, SkillsCatalog)
};

// Something that the hero can learn.
class TalentFacade {
public:
    TalentFacade(const TalentFacade&) = delete;
    TalentFacade& operator=(const TalentFacade&) = delete;

    int Index() const { return index_; }  // in the order in which talents of its kind are learned
    int Level() const { return level_; }  // that the player must have, counted from 0
    const std::string& Name() const { return settings_.Name; }
    const Engine::Sprite& Icon() const { return settings_.Icon; }
    const std::string& UnlockCostItemId() const { return costItemId_; }  // in the inventory
    int UnlockCostAmount() const { return cost_; }

    IReadOnlyObservableProperty<bool>& IsUnlocked() const { return isUnlocked_; }
    void SetUnlockedState(bool isUnlocked) { SetSafely(isUnlocked_, isUnlocked); }  // as the backend rules say

protected:
    TalentFacade(int index, int level, std::string costItemId, int cost, const TalentSettings& settings)
        : index_(index),
          level_(level),
          costItemId_(std::move(costItemId)),
          cost_(cost),
          settings_(settings)
    {
    }
    ~TalentFacade() = default;

private:
    const int index_;
    const int level_;
    const std::string costItemId_;
    const int cost_;
    const TalentSettings& settings_;
    ObservableProperty<bool> isUnlocked_;
};

// Permanently raises one of the hero's statistics.
class PerkFacade final : public TalentFacade {
public:
    PerkFacade(int index, const PerkBalancingData& row, const PerkSettings& settings);

    Talents::PerkType PerkType() const { return settings_.PerkType; }
    int BonusAmount() const { return bonus_; }
    const std::string& DescriptionFormat() const { return settings_.DescriptionFormat; }

private:
    const int bonus_;
    const PerkSettings& settings_;
};

// Gives the hero something new to do in a match.
class SkillFacade final : public TalentFacade {
public:
    SkillFacade(int index, const SkillBalancingData& row, std::shared_ptr<const SkillSettings> settings);

    const std::string& Id() const { return settings_->Id; }
    const std::shared_ptr<const SkillSettings>& Settings() const { return settings_; }

private:
    const std::shared_ptr<const SkillSettings> settings_;
};

struct TalentsModel {
    TalentsModel(const TalentsSettings& settings, const BalancingFacade& balancing);

    std::deque<PerkFacade> Perks;
    std::deque<SkillFacade> Skills;
    // Fired when the player has bought one
    ObservableEvent<PerkFacade> OnPerkUnlocked;
    ObservableEvent<SkillFacade> OnSkillUnlocked;
    ObservableEvent<TalentFacade> OnTalentUnlocked;  // after these
};

}  // namespace Tarnwick::Pellaro::Talents
