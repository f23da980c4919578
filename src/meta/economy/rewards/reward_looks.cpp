/*
 * Finds the icon, name and templates of a reward by testing it against one concrete type after
 * another. Items, loot boxes, outfits and known characters bring a name and picture of their own,
 * while the names of random rewards come from the settings. Character cards also depend on rarity,
 * which TemplatesOfCharacter resolves. A reward that matches no type is logged and gets an empty
 * look.
 */
#include "meta/economy/rewards/reward_looks.h"

namespace Tarnwick::Pellaro::Rewards {

using namespace BackendModel::Rewards;

RewardLook RewardLooks::LookOf(const RewardBase& reward) const
{
    auto nameOf = [this](RarityType rarity) { return rarities_.GetRarityData(rarity).DisplayName; };
    if (auto* item = dynamic_cast<const InventoryItemReward*>(&reward)) {
        auto* owned = inventory_.TryGetInventoryItem(item->ItemId);
        // The empty look has blank template paths, so MakeView returns null for an item that the
        // inventory doesn't find.
        if (!owned) return {};
        auto& settings = owned->Settings();
        return {settings.Icon, settings.Name, settings_.InventoryItem, settings.FlyingRewardBatchSize};
    }
    if (auto* box = dynamic_cast<const LootBoxReward*>(&reward)) {
        auto& settings = lootBoxes_.GetSettings(box->LootBoxType);
        return {settings.LootBoxIcon, settings.Name, settings_.LootBox};
    }
    if (auto* outfit = dynamic_cast<const VanityItemReward*>(&reward)) {
        auto& piece = outfits_.GetOutfit(outfit->VanityItemId);
        return {piece.Icon(), piece.DisplayName(), settings_.VanityItem};
    }
    if (auto* card = dynamic_cast<const CharacterItemReward*>(&reward)) {
        auto& character = characters_.GetCharacterData(card->CharacterId.value_or(""));
        return {character.Icon, character.BalancingData.Name, TemplatesOfCharacter(card->Rarity)};
    }
    if (auto* anybody = dynamic_cast<const CharacterRandomReward*>(&reward)) {
        // The pattern comes from the settings and is unknown at compile time, hence fmt::runtime.
        // "{0} player" with a rarity named "Rare" gives "Rare player".
        auto name = fmt::format(fmt::runtime(settings_.CharacterRandomName), nameOf(anybody->Rarity));
        return {settings_.CharacterRandomIcon, name, settings_.CharacterRandom};
    }
    if (auto* player = dynamic_cast<const CharacterItemAtPositionReward*>(&reward)) {
        auto& position = characters_.GetTypeData(player->CharacterType);
        auto name = fmt::format(fmt::runtime(settings_.CharacterAtPositionName), nameOf(player->Rarity), position.Name);
        return {position.Icon, name, settings_.CharacterAtPosition};
    }
    if (dynamic_cast<const TrainingBookRandomReward*>(&reward)) {
        // A copy, so that clearing two paths leaves the templates of ordinary items as they are.
        auto templates = settings_.InventoryItem;
        templates.Token = templates.Card = "";  // never shown like that: the player gets the books that it turns into
        return {settings_.TrainingBookRandomIcon, settings_.TrainingBookRandomName, templates};
    }
    Halvene::Log::ErrorFormat("There was no service provided for reward: {0}", reward.ToString());
    return {};
}

RewardTemplates RewardLooks::TemplatesOfCharacter(RarityType rarity) const
{
    auto templates = settings_.Character;
    // The last entry that the rarity reaches wins, which is why the list must rise. With entries
    // for a low and a high rarity, a reward between them keeps the low card. If no card is set
    // yet, the first entry serves even a rarity below it.
    for (auto& [lowest, card] : settings_.CharacterCards)
        if (templates.Card.empty() || RarityExtensions::IsBetterOrEqual(rarity, lowest)) templates.Card = card;
    return templates;
}

}  // namespace Tarnwick::Pellaro::Rewards
