#pragma once
#include "engine/container/kernel.h"
#include "meta/characters/cards/characters_facade.h"
#include "meta/characters/team/team_lineup.h"
#include "meta/player/hero/hero_facade.h"

namespace Tarnwick::Pellaro::Team {

// The player's team: one card for each position. The hero, who is not a card, plays in front of them.
class TeamFacade : public Engine::Kernel {
public:
    TeamFacade(Engine::Container& module, TeamModel& model, const TeamSettings& settings, TeamLineup& lineup,
               const Characters::CharactersFacade& characters, const Hero::HeroFacade& hero)
        : Kernel(module),
          model_(model),
          settings_(settings),
          lineup_(lineup),
          characters_(characters),
          hero_(hero)
    {
    }

    IReadOnlyObservableProperty<bool>& IsTeamManagementUnlocked() const { return model_.IsTeamManagementUnlocked; }

    // The lineup
    const std::deque<TeamSlot>& AllSlots() const { return model_.Slots; }
    const TeamSlot* TryGetSlot(CharacterType type) const { return lineup_.FindSlot(type); }  // null, and logged, if there is none
    CharacterItem TryGetCharacterItemForTeamSlot(CharacterType type) const;                  // null if the position is free
    bool IsCharacterItemAssignedInTeam(const CharacterItemFacade& card) const;
    bool IsItemBestOptionToEquip(const CharacterItemFacade& card) const { return !TryGetCharacterItemForTeamSlot(card.CharacterType()); }
    static bool IsItemBetterToEquip(const CharacterItem& original, const CharacterItem& compared);  // whether `compared` is the better one
    std::vector<CharacterItem> GetCharacterItemsForCharacterType(CharacterType type) const;         // the player's cards for this position
    void AssignItemToSlot(const CharacterItem& card) { lineup_.Assign(card); }                      // replaces the card in its position
    void ClearSlot(CharacterType type) { lineup_.Clear(type); }
    IReadOnlyObservableEvent<>& OnSlotsContentChanged() const { return model_.OnSlotsContentChanged; }
    IReadOnlyObservableEvent<CharacterItem>& OnCharacterAssignedToSlot() const { return model_.OnCharacterAssignedToSlot; }

    // How strong the team is
    IReadOnlyObservableProperty<int>& TeamPower() const { return model_.TeamPower; }  // without the hero
    int GetTeamPowerLevel(int teamPower) const;
    int GetTeamHp() const;  // with the hero
    int GetTeamDamage() const;

private:
    using CharacterStatisticsData = Characters::CharacterStatisticsData;
    int SumOfCards(BackendModel::IntValue CharacterStatisticsData::* stat) const;

    TeamModel& model_;
    const TeamSettings& settings_;
    TeamLineup& lineup_;
    const Characters::CharactersFacade& characters_;
    const Hero::HeroFacade& hero_;
};

}  // namespace Tarnwick::Pellaro::Team
