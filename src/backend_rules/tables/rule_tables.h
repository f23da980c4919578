// All balancing tables that the rules read. Each has the name of the configuration node that the client reads from the same file.
#pragma once
#include "backend_rules/tables/balancing_table.h"
#include "data/records/ads_ladder/ads_ladder_balancing.h"
#include "data/records/characters/characters_balancing.h"
#include "data/records/daily_quests/daily_quests_balancing.h"
#include "data/records/general/general_settings_data.h"
#include "data/records/inventory/inventory_balancing.h"
#include "data/records/league/league_balancing.h"
#include "data/records/loot_boxes/loot_boxes_balancing.h"
#include "data/records/match/match_balancing.h"
#include "data/records/player/player_balancing.h"
#include "data/records/season_pass/season_pass_balancing.h"
#include "data/records/shop/shop_balancing.h"
#include "data/records/talents/talents_balancing.h"
#include "data/records/tournament/tournament_balancing.h"
#include "data/records/vanity_items/vanity_items_balancing.h"

namespace Tarnwick::Pellaro::BackendLogic {

// Nothing is read when this is built; a member parses its file at the first call of Value() or ->
// and keeps the result. Later changes of the file go unseen, but references and pointers into the
// tables stay valid as long as this object, and the services rely on that. The string in braces is
// used as the file's name letter for letter, odd spellings included, so a new spelling has to be
// given to both.
struct RuleTables {
    // One record, not a list, as LazySettingsProvider puts no vector around its type.
    LazySettingsProvider<BackendModel::GeneralSettingsData> generalSettings{"GeneralSettings"};
    LazySettingsProvider<Backend::Shared::HeroBalancingData> hero{"HeroSettings"};
    LazyBalancingProvider<BackendModel::Inventory::Balancing::InventoryInitialStateBalancingData> inventoryInitialState{
        "InventoryInitialStateBalancing"};
    LazyBalancingProvider<BackendModel::Player::PlayerBalancingData> player{"Player"};
    // The order of the rows counts: the shop falls back on the first one when a reward's id is not
    // that of a loot box.
    LazyBalancingProvider<BackendModel::LootBoxes::LootBoxBalancingData> lootBoxes{"LootBoxesBalancing"};
    LazyBalancingProvider<BackendModel::VanityItems::VanityItemBalancingData> vanityItems{"VanityItemsBalancing"};

    LazyBalancingProvider<BackendModel::Characters::CharacterBalancingData> characters{"CharactersBalancing"};
    LazyBalancingProvider<BackendModel::Characters::CharacterLevelBalancingData> charactersLevels{"CharactersLevelsBalancing"};
    LazyBalancingProvider<BackendModel::Characters::CharacterRarityBalancingData> charactersRarity{"CharactersRarityBalancing"};
    // A perk's place in the list is its index in requests and in the player's data. With
    // LastUnlockedPerkIndex 4, the first five rows are unlocked, so a row put in between would
    // shift what players own.
    LazyBalancingProvider<BackendModel::Talents::PerkBalancingData> perks{"PerksBalancing"};
    // The order is as binding as that of the perks, with LastUnlockedSkillIndex as the mark.
    LazyBalancingProvider<BackendModel::Talents::SkillBalancingData> skills{"SkillsBalancing"};

    LazyBalancingProvider<BackendModel::Match::MatchResultsBalancingData> matchResults{"MatchResultsBalancing"};
    LazySettingsProvider<BackendModel::Match::MatchResultsSettingsBalancingData> matchResultsSettings{"MatchResultsSettingsBalancing"};
    LazyBalancingProvider<BackendModel::Match::MatchExtraRewardsBalancingData> matchExtraRewards{"MatchExtraRewardsBalancing"};
    LazyBalancingProvider<BackendModel::Match::MatchFixedExtraRewardsBalancingData> matchFixedExtraRewards{
        "MatchFixedExtraRewardsBalancing"};
    LazyBalancingProvider<BackendModel::Match::AiBotStreakBalancingData> aiBotStreak{"AiBotStreakBalancing"};
    LazyBalancingProvider<BackendModel::Match::AiBotVariationBalancingData> aiBotVariation{"AiBotVariationBalancing"};
    LazyBalancingProvider<BackendModel::Match::AiChangingBalancingData> aiChanging{"AiChangingBalancing"};
    LazyBalancingProvider<BackendModel::Match::AiExtraChangingBalancingData> aiExtraChanging{"AiExtraChangingBalancing"};
    // Takes its file name from a constant of the row type, so a change there moves this table as
    // well.
    LazyBalancingProvider<BackendModel::Match::AiDifficultyEntryBalancingData> aiDifficultyOrder{
        BackendModel::Match::AiDifficultyEntryBalancingData::BalancingKey};

    LazyBalancingProvider<BackendModel::Tournament::TournamentBalancingData> tournament{"TournamentBalancing"};
    LazyBalancingProvider<BackendModel::League::LeagueBalancingData> leagues{"LeaguesBalancing"};
    LazyBalancingProvider<BackendModel::League::LeagueBotsBalancingData> leaguesBots{"LeaguesBotsBalancing"};
    // The rows are bare strings, so this file is a list of texts instead of records.
    LazyBalancingProvider<std::string> botNicknames{"BotNicknames"};
    // Must contain the row for FtueSeasonPassId, or new players get no season. Calendar seasons
    // with different starts may stand in any order, since the latest start decides.
    LazyBalancingProvider<BackendModel::SeasonPass::SeasonPassBalancingData> seasonPass{"SeasonPassBalancing"};
    LazyBalancingProvider<BackendModel::DailyQuests::DailyQuestBalancingData> dailyQuests{"DailyQuestsBalancing"};
    LazySettingsProvider<BackendModel::DailyQuests::DailyQuestsSettingsData> dailyQuestsSettings{"DailyQuestsSettigns"};
    LazySettingsProvider<Backend::Shared::AdsLadder::AdsLadderSettingsData> adsLadderSettings{"AdsLadderSettigns"};

    // Also serves requests whose offer type has no case of its own in ShopService::FindOffer.
    LazyBalancingProvider<BackendModel::Shop::ShopOfferBalancingData> shopOffers{"ShopOffersBalancning"};
    LazyBalancingProvider<BackendModel::Shop::ShopAdvancedOfferBalancingData> shopAdvancedOffers{"ShopAdvancedOffersBalancning"};
    LazyBalancingProvider<BackendModel::Shop::ShopDailyOfferBalancingData> shopDailyOffers{"ShopDailyOffersBalancning"};
    // Searched before shopEventOffers for the same offer type, so a row here hides an event offer
    // with the same id.
    LazyBalancingProvider<BackendModel::Shop::ShopSpecialOfferBalancingData> shopSpecialOffers{"ShopSpecialOffersBalancning"};
    LazyBalancingProvider<BackendModel::Shop::ShopEventOfferBalancingData> shopEventOffers{"ShopEventOffersBalancning"};
};

}  // namespace Tarnwick::Pellaro::BackendLogic
