#pragma once
#include "data/records/characters/character_statistics_data.h"
#include "meta/player/profile/player_facade.h"
#include "meta/player/talents/talents_model.h"
#include "meta/tournament/tournament_facade.h"

namespace Tarnwick::Pellaro::Talents {

using BackendModel::Characters::CharacterStatisticsData;

// What makes the hero stronger: perks, bought with coins, and skills, bought with tokens. Each kind is learned in a fixed order.
class TalentsFacade : public Engine::Kernel {
public:
    using SkillsById = std::map<std::string, std::shared_ptr<const SkillSettings>, std::less<>>;

    TalentsFacade(Engine::Container& module, TalentsModel& model, const TalentsSettings& settings,
                  const Inventory::InventoryFacade& inventory, const Player::PlayerFacade& player,
                  const Tournament::TournamentFacade& tournaments, Backend::BackendFacade& backend)
        : Kernel(module),
          model_(model),
          settings_(settings),
          inventory_(inventory),
          player_(player),
          tournaments_(tournaments),
          backend_(backend)
    {
    }
    ~TalentsFacade() override { EndTasks(); }

    bool AreTalentsUnlocked() const;                                                          // after some cups
    const std::deque<PerkFacade>& AllPerks() const { return model_.Perks; }                   // in the order in which they are learned
    const std::deque<SkillFacade>& AllSkills() const { return model_.Skills; }                // likewise
    const std::vector<PerkSettings>& PerksCatalog() const { return settings_.PerksCatalog; }  // one for each statistic of the hero

    // Buying
    const PerkFacade* TryGetFirstLockedPerk() const;  // the next one to learn; null if all are learned
    const SkillFacade* TryGetFirstLockedSkill() const;
    bool IsRequiredLevelReached(const TalentFacade& talent) const;
    bool IsAllowedToUnlock(const TalentFacade& talent) const;  // whether it is the next one and the player's level suffices
    bool CanBeUnlocked(const TalentFacade& talent) const;      // and the player can pay
    Inventory::InventoryItemFacade& GetUnlockCostInventoryItem(const TalentFacade& talent) const;
    Inventory::Price GetUnlockPrice(const TalentFacade& talent) const;
    Engine::Task<bool> TryPurchasePerkAsync(const PerkFacade& perk);  // if the backend refuses, the player is told
    Engine::Task<bool> TryPurchaseSkillAsync(const SkillFacade& skill);
    IReadOnlyObservableEvent<PerkFacade>& OnPerkUnlocked() const { return model_.OnPerkUnlocked; }
    IReadOnlyObservableEvent<SkillFacade>& OnSkillUnlocked() const { return model_.OnSkillUnlocked; }
    IReadOnlyObservableEvent<TalentFacade>& OnTalentUnlocked() const { return model_.OnTalentUnlocked; }  // either of them

    // What the hero has learned
    bool IsSkillUnlocked(std::string_view skillId) const;
    SkillsById UnlockedSkills() const;
    int GetTotalBonusAmountForPerks(PerkType type) const;
    CharacterStatisticsData GetModifiedStatisticsBasedOnTalents(CharacterStatisticsData statistics) const;  // except health and damage
    float GetHeroHpMultiplierFromSkills() const;
    float GetHeroDamageMultiplierFromSkills() const { return GetHeroHpMultiplierFromSkills(); }

private:
    template <class Parameters> Engine::Task<bool> TryPurchase(const TalentFacade& talent, const char* method, Parameters parameters);

    TalentsModel& model_;
    const TalentsSettings& settings_;
    const Inventory::InventoryFacade& inventory_;
    const Player::PlayerFacade& player_;
    const Tournament::TournamentFacade& tournaments_;
    Backend::BackendFacade& backend_;
    bool isBuying_ = false;  // a purchase is in progress: others are refused until it ends
};

}  // namespace Tarnwick::Pellaro::Talents
