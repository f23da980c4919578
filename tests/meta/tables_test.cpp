// What the balancing tables' own checks report.
#include "framework/configuration/config_tools.h"
#include "meta/ads_ladder/ads_ladder_facade.h"
#include "meta/characters/cards/characters_tables.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/game/balancing/table_check.h"
#include "meta/league/league_facade.h"
#include "meta/player/profile/player_model.h"
#include "meta/player/talents/talents_model.h"
#include "meta/season_pass/season_pass_facade.h"
#include "meta/shop/shop_tables.h"
#include "tests/support/game_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::ElementsAre;
using testing::EndsWith;

namespace {

// Runs the tables' checks without a player. The balancing facade is started once, and each call of
// Check reads the tables as they are at that moment, including patches applied since.
struct TablesTest : GameTest {
    // The fold over the comma operator runs the checks from left to right into one result, so the
    // messages come in the order of the template arguments.
    template <class... Tables> std::vector<std::string> Check()
    {
        Validation::RuntimeValidationResult result("Tables");
        (RunValidation(balancing.GetBalancing<Tables>(), result), ...);
        return result.GetLogs();
    }
    // The three tables with free offers are left out, because they complain about a cost of 0 even
    // when they are as intended.
    std::vector<std::string> CheckAll()
    {
        using namespace Characters;
        // The expected lists in the tests compare message by message, so moving a table here means
        // moving its messages there.
        return Check<GeneralSettingsProvider, CharactersBalancingProvider, CharactersLevelsBalancingProvider,
                     CharactersRarityBalancingProvider, CharactersNatureBalancingProvider, CharactersBodyTypesBalancingProvider,
                     Player::PlayerBalancingProvider, Talents::PerksBalancingProvider, SeasonPass::SeasonPassBalancingProvider,
                     AdsLadder::AdsLadderSettingsProvider, DailyQuests::DailyQuestsBalancingProvider, League::LeaguesBotsBalancingProvider,
                     Shop::ShopAdvancedOfferBalancingProvider, Shop::ShopDailyOfferBalancingProvider>();
    }
    BalancingFacade& balancing = Begin(Install<BalancingInstaller>());
};

TEST_F(TablesTest, OfTheGameHaveNoErrors)
{
    // On the starting date no season is running, and that is the only complaint. A year later
    // there is one, and the list must be empty.
    EXPECT_THAT(CheckAll(), ElementsAre(EndsWith("There is no season pass that can be currently active")));
    time.start += 365 * Engine::ticksPerDay;
    EXPECT_THAT(CheckAll(), ElementsAre());

    // Checked apart from the others: here complaints are allowed, but only about the missing cost.
    auto complaints =
        Check<Shop::ShopOffersBalancingProvider, Shop::ShopSpecialOffersBalancingProvider, Shop::ShopEventOffersBalancingProvider>();
    EXPECT_THAT(complaints, testing::Each(EndsWith("CostAmount is not a positive value"))) << "some are free";
}

TEST_F(TablesTest, WithErrorsAreReported)
{
    // Moves to a date with a running season, so that only the errors made below are reported.
    time.start += 365 * Engine::ticksPerDay;
    // Changes single fields and leaves the rest of the tables alone. Each table gets one error,
    // except the season pass, which gets two: an empty name and 6 characters where 5 is the most.
    Halvene::Config::ConfigTools::ApplyPatch(R"({
        "CharactersNatureBalancing": {"_data": {"0": {"HpMultiplier": 0}}},
        "Player": {"_data": {"1": {"Level": 0}}},
        "PerksBalancing": {"_data": {"3": {"PerkType": "None"}}},
        "SeasonPassBalancing": {"_data": {"4": {"SeasonName": "",
                                               "RewardsData": {"0": {"Reward": {"RewardId": "Character", "Amount": 6}}}}}},
        "AdsLadderSettigns": {"_data": {"CooldownInSeconds": 0}},
        "ShopAdvancedOffersBalancning": {"_data": {"0": {"AlternativeCostType": "Hc", "AlternativeCostAmount": 0}}},
        "ShopDailyOffersBalancning": {"_data": {"0": {"PerDayMax": 0}}}})",
                                             false);
    // Eight errors give nine messages, because the repeated Level 0 is reported twice. EndsWith is
    // used where only the end of a message matters.
    EXPECT_THAT(CheckAll(),
                ElementsAre("CharactersNatureBalancing -> HpMultiplier is not a positive value",
                            "Player -> More than one entry has Level set to 0", "Player -> More than one entry has Level set to 0",
                            "PerksBalancing -> Data at index 3: PerkType is None",
                            "SeasonPassBalancing -> seasonPass_4: Season name is not provided",
                            EndsWith("seasonPass_4: Providing character reward in SeasonPass in amount bigger than expected. Amount in "
                                     "data: 6. Expected max 5."),
                            "AdsLadderSettigns -> Data.CooldownInSeconds is not a positive value",
                            EndsWith(": AlternativeCostAmount is not a positive value for a defined alternative reward"),
                            EndsWith(": PerDayMax is not a positive value")));
}

}  // namespace
