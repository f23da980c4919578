#pragma once
#include "match/flow/entry/ingame_entry_mock_team_service.h"
#include "match/records/ingame_init_data.h"
#include "match_ai/balancing/ai_balancing_facade.h"
#include "meta/characters/cards/pitch_position_settings.h"
#include "meta/match/match_facade.h"
#include "meta/player/hero/club_facade.h"

namespace Tarnwick::Pellaro::IngameEntry {

struct IngameEntryMockSettings {
    IntRange OpponentMockStatsModificationRange{-4, 5};  // how much better the opponent's hero is than the player's; 5 excluded
    FIELDS(IngameEntryMockSettings, OpponentMockStatsModificationRange)
};

// Lines up both teams: the player's cards with the hero, and an invented team as strong as the match requires.
class IngameEntryMockService {
public:
    IngameEntryMockService(const IngameEntryMockTeamService& opponents, const IngameEntryMockSettings& settings,
                           const PitchPositionSettings& places, const Ingame::AiBalancingFacade& difficulties,
                           const Outfits::OutfitsFacade& outfits, const Characters::CharactersFacade& characters,
                           const Player::PlayerFacade& player, const Match::MatchFacade& matches, const Talents::TalentsFacade& talents,
                           const Hero::HeroFacade& hero, const Club::ClubFacade& club, const Tournament::TournamentFacade& tournaments,
                           const BalancingFacade& balancing, Team::TeamFacade& team);

    Ingame::IngameTeamInitData CreatePlayerTeamMock() const;  // fills free places in the lineup first, for good
    // Without a container name, the difficulty follows from the player's results. In a lesson the team has the coach as its hero, and less
    // health.
    Ingame::IngameTeamInitData CreateOppTeamMock(const Player::PlayerData& opponent, const PlayerDataForMock& strength,
                                                 std::string containerName, bool isFirstTournament, bool isTutorial = false) const;

private:
    using Members = std::vector<Ingame::IngameActorInitData>;
    using Cards = std::vector<Characters::CharacterItem>;

    void FillFreePlaces() const;
    Members CreateLineupMock(const Cards& cards, const Outfits::Wearable& kit) const;
    Ingame::IngameActorInitData CreateMember(const Characters::CharacterItemFacade& card, const Outfits::Wearable& kit) const;
    Ingame::IngameActorInitData CreateMinionGoalkeeper(const Outfits::Wearable& kit) const;
    Ingame::IngameActorInitData CreateHero(Ingame::CharacterStatisticsData statistics, Outfits::OutfitPartsData outfit) const;
    Outfits::OutfitPartsData ChooseOpponentOutfit() const;
    Ingame::CharacterStatisticsData GetHeroStatistics() const;

    const IngameEntryMockTeamService& opponents_;
    const IngameEntryMockSettings& settings_;
    const PitchPositionSettings& places_;
    const Ingame::AiBalancingFacade& difficulties_;
    const Outfits::OutfitsFacade& outfits_;
    const Characters::CharactersFacade& characters_;
    const Player::PlayerFacade& player_;
    const Match::MatchFacade& matches_;
    const Talents::TalentsFacade& talents_;
    const Hero::HeroFacade& hero_;
    const Club::ClubFacade& club_;
    const Tournament::TournamentFacade& tournaments_;
    const GeneralSettingsProvider general_;
    Team::TeamFacade& team_;
};

}  // namespace Tarnwick::Pellaro::IngameEntry
