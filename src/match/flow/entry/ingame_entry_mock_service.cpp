/*
 * Assembles the two teams of a match from cards, outfits, statistics and balancing settings. Both
 * teams go through CreateLineupMock, which walks the slots of the player's team and makes a member
 * from a card of the same type, and then get a hero from CreateHero as the last member. The
 * opponent's cards are chosen by a strength adapted to the match difficulty. Creating the player's
 * team is more than a query, since it may first assign owned cards to empty slots.
 */
#include "match/flow/entry/ingame_entry_mock_service.h"

#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::IngameEntry {

using Characters::CharacterItemFacade;
using Characters::CharacterType;
using Halvene::Log;
using Ingame::CharacterBodyType;
using Ingame::CharacterStatisticsData;
using Ingame::IngameActorInitData;
using Ingame::IngameTeamInitData;
using Outfits::Wearable;

namespace {
// Players who keep winning meet better cards; those who keep losing meet worse ones.
PlayerDataForMock Adapt(PlayerDataForMock strength, const Match::MatchDifficulty& difficulty)
{
    using namespace RarityExtensions;
    // The two factors build on each other: 1.5 and then 0.5 come to 0.75 of the original levels,
    // apart from rounding.
    strength.MultiplyLevels(difficulty.LevelMul);
    strength.MultiplyLevels(difficulty.StreakMul);
    int steps = static_cast<int>(RaritiesOrder.size());
    // The bonus is held to the number of rarities in either direction, so with 5 of them a bonus
    // of 9 counts as 5. The sum can still lie beyond the order, as 3 + 5 = 8 does, and AtPosition
    // has to accept that.
    strength.MaxRarity = AtPosition(PositionOf(strength.MaxRarity) + std::clamp(difficulty.RarityBonus, -steps, steps));
    return strength;
}
}  // namespace

IngameEntryMockService::IngameEntryMockService(const IngameEntryMockTeamService& opponents, const IngameEntryMockSettings& settings,
                                               const PitchPositionSettings& places, const Ingame::AiBalancingFacade& difficulties,
                                               const Outfits::OutfitsFacade& outfits, const Characters::CharactersFacade& characters,
                                               const Player::PlayerFacade& player, const Match::MatchFacade& matches,
                                               const Talents::TalentsFacade& talents, const Hero::HeroFacade& hero,
                                               const Club::ClubFacade& club, const Tournament::TournamentFacade& tournaments,
                                               const BalancingFacade& balancing, Team::TeamFacade& team)
    : opponents_(opponents),
      settings_(settings),
      places_(places),
      difficulties_(difficulties),
      outfits_(outfits),
      characters_(characters),
      player_(player),
      matches_(matches),
      talents_(talents),
      hero_(hero),
      club_(club),
      tournaments_(tournaments),
      general_(balancing.GetBalancing<GeneralSettingsProvider>()),
      team_(team)
{
}

IngameTeamInitData IngameEntryMockService::CreatePlayerTeamMock() const
{
    // Must run before the cards are gathered, since the loop below passes over empty slots and a
    // card assigned later would miss this match.
    FillFreePlaces();
    Cards cards;
    for (auto& slot : team_.AllSlots())
        if (auto& card = slot.Card.Value()) cards.push_back(card);
    auto members = CreateLineupMock(cards, outfits_.DefaultHomeCloths());
    // The hero has no card and no slot, so the lineup never contains one and it is added here.
    members.push_back(CreateHero(GetHeroStatistics(), club_.GetCurrentOutfitParts()));
    return {TeamId::TeamA,     std::move(members),   player_.PlayerData(), difficulties_.GetDefaultPlayerContainer().Name,
            team_.GetTeamHp(), team_.GetTeamDamage()};
}

IngameTeamInitData IngameEntryMockService::CreateOppTeamMock(const Player::PlayerData& opponent, const PlayerDataForMock& strength,
                                                             std::string containerName, bool isFirstTournament, bool isTutorial) const
{
    auto cards = opponents_.DefineTeamForOpponent(Adapt(strength, matches_.Difficulty()), isFirstTournament);
    auto& shirt = club_.GetSelectedOutfitDataForType(Club::OutfitType::UpperBody).Id();
    // The kit is chosen against the shirt of the player's hero, so that the teams can be told
    // apart.
    auto members = CreateLineupMock(cards, outfits_.GetAwayClothsAgainst(shirt));
    // The opposing hero starts from the player's own statistics, talents included, and therefore
    // grows along with the player.
    auto statistics = GetHeroStatistics();
    // Shifts each statistic by its own random amount, within 0 and the maximum: a value of 3
    // shifted by -5 becomes 0. The two bonuses are recognised by address, which works because
    // AllStats refers to the members of this very object; a copy would not match and would be
    // shifted too.
    for (auto& [name, stat] : statistics.AllStats())
        if (&stat != &statistics.HpBonus && &stat != &statistics.DamageBonus)
            stat.Value =
                std::clamp(stat.Value + settings_.OpponentMockStatsModificationRange.GetRandom(), 0, GeneralConstants::CharacterStatMax);
    members.push_back(CreateHero(statistics, isTutorial ? outfits_.GetCoachOutfit() : ChooseOpponentOutfit()));

    int health = strength.BaseHp, damage = strength.BaseDamage;
    // Team totals are the base plus what each card gives: a base of 100 with cards of 20 and 30
    // makes 150. The hero's bonuses are not part of this sum.
    for (auto& card : cards) {
        auto given = card->GetCurrentLevelData();
        health += given.HpBonus.Value;
        damage += given.DamageBonus.Value;
    }
    // Applied after the cards have been added, so it scales the whole total; damage stays as it
    // is. Halves go to the even number in the default rounding mode: 105 × 0.5 = 52.5 becomes 52.
    if (isTutorial) health = static_cast<int>(std::nearbyint(static_cast<float>(health) * general_->CoachHpMultiplier));
    // A name given by the caller wins; the difficulty supplies one only if it is empty.
    if (containerName.empty()) containerName = matches_.Difficulty().AiContainerName;
    Log::Info("Starting ingame with " + containerName);
    return {TeamId::TeamB, std::move(members), opponent, std::move(containerName), health, damage};
}

// Avoids the shirt and the headgear or hair of the player's hero, since the two heroes would be easily mixed up.
Outfits::OutfitPartsData IngameEntryMockService::ChooseOpponentOutfit() const
{
    constexpr int mostTries = 10;
    auto& shirt = club_.GetSelectedOutfitDataForType(Club::OutfitType::UpperBody).Id();
    auto& headwear = club_.GetSelectedOutfitDataForType(Club::OutfitType::Headwear).Id();
    auto isWornByHero = [&](auto& piece) { return piece == shirt || piece == headwear; };
    auto outfit = outfits_.GetRandomHeroOutfit();
    // Counting starts at 1 because one outfit has already been drawn, which makes ten draws at
    // most. After that a clash is accepted, so a small choice of outfits cannot cause an endless
    // loop.
    for (int tries = 1; tries < mostTries && std::ranges::any_of(outfit, isWornByHero); ++tries) outfit = outfits_.GetRandomHeroOutfit();
    return outfit;
}

// Until the first cup is over, the player's team has only the hero and a goalkeeper.
void IngameEntryMockService::FillFreePlaces() const
{
    for (auto& slot : team_.AllSlots()) {
        // Filled slots are never changed. Before the first cup has been played, only the
        // goalkeeper's slot is considered.
        if (slot.Card.Value() || (slot.CharacterType != CharacterType::Goalkeeper && tournaments_.PlayedTournaments() == 0)) continue;
        auto owned = team_.GetCharacterItemsForCharacterType(slot.CharacterType);
        // Takes the first suitable item without comparing it with the others; if none is owned,
        // the slot stays empty.
        if (!owned.empty()) team_.AssignItemToSlot(owned.front());
    }
}

IngameEntryMockService::Members IngameEntryMockService::CreateLineupMock(const Cards& cards, const Wearable& kit) const
{
    Members members;
    for (auto& slot : team_.AllSlots()) {
        // Finds the first card of the slot's type, so this relies on one slot per type: two slots
        // of the same type would both get the same card.
        auto card = std::ranges::find(cards, slot.CharacterType, [](auto& one) { return one->CharacterType(); });
        // An outfield slot without a card adds no member, so a team can be smaller than its number
        // of slots. A goalkeeper's slot gets a minion instead, and the goal is not left empty.
        if (card != cards.end()) members.push_back(CreateMember(**card, kit));
        else if (slot.CharacterType == CharacterType::Goalkeeper) members.push_back(CreateMinionGoalkeeper(kit));
    }
    return members;
}

IngameActorInitData IngameEntryMockService::CreateMember(const CharacterItemFacade& card, const Wearable& kit) const
{
    // Decides the behaviour tree: the goalkeeper gets the goalie's, and all other cards share that
    // of the minions.
    bool isGoalkeeper = card.CharacterType() == CharacterType::Goalkeeper;
    IngameActorInitData member{.Position = PositionOf(card.CharacterType()),
                               .DefaultStatistics = card.GetCurrentLevelData(),
                               .BodyType = card.CharacterBodyType(),
                               .BehaviourSetup = isGoalkeeper ? characters_.GetGoalieTreeSetup() : characters_.GetMinionTreeSetup(),
                               .GridPitchPositions = places_.GetPositionsForCharacter(card.CharacterType(), card.Nature()),
                               .OutfitPartsData = {kit},
                               .Rarity = card.Rarity()};
    // The team's kit stands first in the list and the card's own pieces follow it.
    member.OutfitPartsData.insert(member.OutfitPartsData.end(), card.Wearables().begin(), card.Wearables().end());
    return member;
}

IngameActorInitData IngameEntryMockService::CreateMinionGoalkeeper(const Wearable& kit) const
{
    Log::Info("There is no goalie in assigned team. Creating a minion gk.");  // as in everybody's first cup
    // There is no card to supply statistics, body or nature, so general minion values and a random
    // grid for the position stand in for them. Rarity keeps its default.
    IngameActorInitData keeper{.Position = PositionOf(CharacterType::Goalkeeper),
                               .DefaultStatistics = characters_.GetMinionStatistics(),
                               .BodyType = CharacterBodyType::Dummy,
                               .BehaviourSetup = characters_.GetGoalieTreeSetup(),
                               .GridPitchPositions = places_.GetRandomGridForPosition(CharacterType::Goalkeeper, Engine::Random::Current()),
                               .OutfitPartsData = {kit}};
    auto& body = characters_.GetGoalieBodyParts();
    keeper.OutfitPartsData.insert(keeper.OutfitPartsData.end(), body.begin(), body.end());
    return keeper;
}

IngameActorInitData IngameEntryMockService::CreateHero(CharacterStatisticsData statistics, Outfits::OutfitPartsData outfit) const
{
    return {.Position = HeroPosition,
            .DefaultStatistics = statistics,
            .BodyType = CharacterBodyType::Hero,
            .BehaviourSetup = hero_.GetHeroBehaviourSetup(),
            .GridPitchPositions = hero_.GetHeroPitchPositions(),
            .OutfitPartsData = std::move(outfit)};
}

CharacterStatisticsData IngameEntryMockService::GetHeroStatistics() const
{
    // The talents work on a copy, so building a team leaves the hero's initial statistics
    // untouched and repeated matches do not add the talents up.
    return talents_.GetModifiedStatisticsBasedOnTalents(hero_.GetHeroInitialStatisticsCopy());
}

}  // namespace Tarnwick::Pellaro::IngameEntry
