/*
 * Reads each listed rule table twice, as raw JSON and through its typed record, and reports where
 * the two differ. Check() does this for one table, and the test passes it the providers one by
 * one; a table that is not named there is not checked.
 */
#include "backend_rules/tables/rule_tables.h"
#include "tests/support/world.h"

#include <nlohmann/json.hpp>

using namespace Tarnwick::Pellaro::BackendLogic;

namespace {

// A misspelt or forgotten column would silently be 0.
struct TablesTest : WorldTest {
    template <class T> void Check(const LazySettingsProvider<T>& table)
    {
        auto text = nlohmann::json::parse(ReadTableText(table.Name()));
        // Writing the record back yields only the fields it has, so a column that it lacks shows
        // up as a difference. Both sides are parsed first, so spacing and the order of the columns
        // do not matter.
        auto differences = nlohmann::json::diff(text, nlohmann::json::parse(Engine::ToJson(table.Value())));
        EXPECT_TRUE(differences.empty()) << table.Name() << " has other columns than its record: " << differences.dump().substr(0, 500);
    }
};

TEST_F(TablesTest, HaveExactlyTheFieldsOfTheirRecords)
{
    RuleTables tables;
    auto check = [this](const auto&... table) { (Check(table), ...); };
    check(tables.generalSettings, tables.hero, tables.inventoryInitialState, tables.player, tables.lootBoxes, tables.vanityItems);
    check(tables.characters, tables.charactersLevels, tables.charactersRarity, tables.perks, tables.skills);
    check(tables.matchResults, tables.matchResultsSettings, tables.matchExtraRewards, tables.matchFixedExtraRewards);
    check(tables.aiBotStreak, tables.aiBotVariation, tables.aiChanging, tables.aiExtraChanging, tables.aiDifficultyOrder);
    check(tables.tournament, tables.leagues, tables.leaguesBots, tables.botNicknames, tables.seasonPass);
    check(tables.dailyQuests, tables.dailyQuestsSettings, tables.adsLadderSettings);
    check(tables.shopOffers, tables.shopAdvancedOffers, tables.shopDailyOffers, tables.shopSpecialOffers, tables.shopEventOffers);
}

}  // namespace
