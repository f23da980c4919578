/*
 * Picks one character card for a loot box, gives it to the player and returns what to display.
 * OpenLootBox chooses between the fixed card of the first box and a drawn one, passes it to the
 * rewards, then updates the quests and the player's count of opened boxes. GetRewardFromLootBox
 * changes no player state, so it can also be called alone. The debug function takes the same path
 * inside a state step.
 */
#include "backend_rules/loot_boxes/loot_box_service.h"

#include "backend_rules/backend_rules.h"
#include "data/records/general/collection_extensions.h"
#include "data/records/general/game_constants.h"
#include "data/records/general/math_helper.h"
#include "data/records/general/random_helper.h"

namespace Tarnwick::Pellaro::BackendLogic::LootBoxes {

using namespace BackendModel::LootBoxes;
namespace GameConstants = BackendModel::GameConstants;
namespace RandomHelper = BackendModel::RandomHelper;
using Backend::BackendResponse;
using BackendModel::Characters::CharacterType;
using BackendModel::Rewards::AllRewardsData;
using BackendModel::Rewards::CharacterItemReward;
using BackendModel::Rewards::LootBoxDisplayData;

namespace {
// Uses single precision: only then do the probabilities of a row without legendary cards add up to 1, so that none is drawn.
RarityType GetRarityForDraft(const LootBoxBalancingData& balancing)
{
    // The shift keeps the value above 0, so that a Common probability of 0 is not met by 0 <= 0.
    // The clamp stops 0.9995 + 0.001 from exceeding a sum of 1 and ending as Legendary.
    float drawn = BackendModel::MathHelper::Clamp(static_cast<float>(RandomHelper::Value()) + 0.001f, 0.0f, 1.0f);
    float bound = 0;
    for (auto rarity : {RarityType::Common, RarityType::Rare, RarityType::Epic}) {
        // The bounds are cumulative: with 0.7, 0.25 and 0.05, a drawn 0.8 is above 0.7 but within
        // 0.95, so it is Rare.
        bound += LootBoxesHelper::GetProbability(balancing, rarity);
        if (drawn <= bound) return rarity;
    }
    return RarityType::Legendary;
}
}  // namespace

LootBoxService::LootBoxService(BackendRules& rules) : rules_(rules)
{
    rules.functions.AddDebug(LootBoxesConstants::OpenLootBox_Debug, this, &LootBoxService::OpenLootBox_Debug);
}

LootBoxDisplayData LootBoxService::OpenLootBox(UserDataResource& userData, const std::string& lootBoxType, bool forceBestRarity)
{
    bool isBeginner = userData->TournamentUserData->PlayedTournamentsCount < GameConstants::TournamentsCountToStopIgnoreCharacterType;
    auto typeToIgnore = isBeginner ? GameConstants::TutorialCharacterTypeToIgnore : CharacterType::None;
    auto& openBoxesCount = userData->LootBoxesUserData->OpenBoxesCount;
    // The first box ignores both its type and forceBestRarity. The count is raised further down,
    // after this choice, or the fixed card would never be given.
    auto card = openBoxesCount == 0
                    ? CharacterItemReward(GameConstants::TutorialLootBoxCharacterItemId, GameConstants::TutorialLootBoxCharacterRarity, 1)
                    : GetRewardFromLootBox(lootBoxType, forceBestRarity, typeToIgnore);

    AllRewardsData given;
    // A box without a card passes null here, yet it still updates the quests and raises the count.
    rules_.rewards.ProvideReward(userData, card ? &*card : nullptr, given);
    rules_.dailyQuests.UpdateLootBoxQuests(userData, lootBoxType);
    ++openBoxesCount;
    return {lootBoxType, std::move(given.PlainRewards)};
}

std::optional<CharacterItemReward> LootBoxService::GetRewardFromLootBox(const std::string& lootBoxType, bool forceBestRarity,
                                                                        CharacterType typeToIgnore) const
{
    auto* balancing = BackendModel::SequenceExtensions::SafeSingleOrDefault(
        rules_.tables.lootBoxes.Value(), [&](const LootBoxBalancingData& row) { return row.LootBoxType == lootBoxType; });
    if (!balancing) return {};
    auto rarity = forceBestRarity ? balancing->GetBestPossibleRarity() : GetRarityForDraft(*balancing);

    std::vector<std::string> candidates;
    for (auto& character : rules_.tables.characters.Value())
        if (character.Type != typeToIgnore) candidates.push_back(character.Id);
    if (candidates.empty()) return {};
    // Each candidate is equally likely, whatever the rarity. The index relies on an exclusive
    // upper limit, and on the return above for an empty list.
    return CharacterItemReward(candidates[RandomHelper::Range(0, static_cast<int>(candidates.size()))], rarity, 1);
}

BackendResponse<LootBoxOpenResponse> LootBoxService::OpenLootBox_Debug(const OpenLootBoxParameters& parameters)
{
    auto allRewards = std::make_shared<AllRewardsData>();
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        allRewards->LootBoxes.push_back(OpenLootBox(userData, parameters.LootBoxId, false));
        return BackendResponse<>::Ok();
    });
    return {answer, LootBoxOpenResponse{allRewards}};
}

}  // namespace Tarnwick::Pellaro::BackendLogic::LootBoxes
