/*
 * Covers the league table in two ways. LeagueList is tested as a plain function, its items written
 * out as a short string that can be compared in one go. The window tests hand the league facade a
 * made-up table with the player at a chosen place, open the window and look at its rows; one of
 * them goes on to the window of all leagues.
 */
#include "screens/league/league_window.h"
#include "screens/league/leagues_details_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using namespace Tarnwick::BackendModel::League;

namespace {

// Entries come sorted, best first: place 0 has 50 points, place 1 has 49. Places count from zero
// here, while the list shows them from 1.
std::vector<LeagueEntryData> Players(int count)
{
    std::vector<LeagueEntryData> entries;
    for (int place = 0; place < count; ++place)
        entries.push_back({.Id = std::to_string(place), .Points = 50 - place, .Nick = fmt::format("Player {}", place), .Level = place});
    return entries;
}

// Places as numbers, $ for a row of rewards, = for the promotion line.
std::string Written(const std::vector<LeagueListItem>& items)
{
    std::string written;
    for (auto& item : items) {
        // A plus marks a promoted player. Whatever is neither a player nor the promotion line is
        // written as $.
        if (auto* player = std::get_if<LeaguePlayerItem>(&item))
            written += std::to_string(player->Placement) + (player->IsPromoted ? "+ " : " ");
        else written += std::holds_alternative<LeaguePromotionItem>(item) ? "= " : "$ ";
    }
    return written;
}

TEST(LeagueList, SeparatesThePlayersByTheirRewards)
{
    struct Case {
        int players;
        float promoted;
        std::vector<int> ranges;
        const char* list;
    };
    std::vector<int> usual{1, 2, 3, 3, 3, 4, 4};
    // The usual ranges end at places 1, 3, 6, 9, 12, 16 and 20, and in a full league a $ follows
    // all but the last. The promotion line comes after 0.3 * 20 = 6 places, or 5 for 0.25, counted
    // from MaxPlayers and not from the players present: of ten, still six are promoted. Of five,
    // all are, and no line is drawn. Ten players get no $ after 9, where the next range, 10 to 12,
    // is not full.
    for (auto& [players, promoted, ranges, list] : std::initializer_list<Case>{
             {20, 0.3f, usual, "1+ $ 2+ 3+ $ 4+ 5+ 6+ = $ 7 8 9 $ 10 11 12 $ 13 14 15 16 $ 17 18 19 20 "},
             {20, 0.25f, usual, "1+ $ 2+ 3+ $ 4+ 5+ = 6 $ 7 8 9 $ 10 11 12 $ 13 14 15 16 $ 17 18 19 20 "},
             {10, 0.3f, usual, "1+ $ 2+ 3+ $ 4+ 5+ 6+ = $ 7 8 9 10 "},
             {5, 0.3f, {}, "1+ 2+ 3+ 4+ 5+ "},
             {0, 0.3f, usual, ""},
         }) {
        LeagueBalancingData league;
        league.MaxPlayers = 20;
        league.PromotedPlayersCountNormalized = promoted;
        for (int range : ranges) league.TimeFinishRewards.push_back({.PlayersRange = range});
        EXPECT_EQ(Written(LeagueList(league, Players(players))), list);
    }
}

struct LeagueWindowTest : MenuTest {
    // ownPlace counts from zero and must be below 20. Just the id of that entry is replaced, so it
    // keeps its made-up nick. The table is handed over before the window is shown, so that the
    // rows are built from it.
    LeagueWindow& Open(const char* league, int ownPlace)
    {
        auto entries = Players(20);
        entries[static_cast<std::size_t>(ownPlace)].Id = Get<Player::PlayerFacade>().PlayerId();
        Get<League::LeagueFacade>().Take(
            LeagueStatusData{.CurrentLeaguId = league, .TicksLeft = 3600 * Engine::ticksPerSecond, .Entries = entries}, {});
        auto& window = *ui.ShowWindow<LeagueWindow>();
        Settle();
        return window;
    }
};

TEST_F(LeagueWindowTest, ShowsThePlayerAmongTheOthers)
{
    auto& window = Open("league_3", 3);
    auto rows = window.GetObject().FindAllBelow<LeaguePlayerListElementView>();
    ASSERT_EQ(rows.size(), 20u);
    std::ranges::reverse(rows);  // the first place is the last child
    auto nick = [](auto* row) { return row->GetObject().FindChild("Nick")->template Find<Label>()->Shown(); };
    EXPECT_EQ(nick(rows[0]), "Player 0");
    // The entry still says Player 3, so a row that copied its nick would fail here.
    EXPECT_EQ(nick(rows[3]), Get<Player::PlayerFacade>().PlayerData().Nick()) << "the current name, which the player may have changed";
    EXPECT_GT(rows[3]->GetTransform().LocalScale().x, 1);

    ui.HideWindow<LeagueWindow>();
    Settle();
    Open("league_0", 19);
    // The same window is opened a second time; 40 rows would mean that the old ones had stayed.
    EXPECT_EQ(window.GetObject().FindAllBelow<LeaguePlayerListElementView>().size(), 20u);
    EXPECT_EQ(window.GetObject().FindChild("List")->Find<Engine::ScrollView>()->NormalizedPosition().y, 0) << "the player is last";
}

TEST_F(LeagueWindowTest, OpensAllLeaguesAtThePlayersOwn)
{
    auto& league = Open("league_3", 3);
    Tap(*league.GetObject().FindChild("Header/DetailsButton")->GetTransform().Rect());
    Settle();
    auto& all = *ui.FindWindow<LeaguesDetailsWindow>();
    auto rows = all.GetObject().FindAllBelow<LeagueDetailsController>();
    ASSERT_EQ(rows.size(), Get<League::LeagueFacade>().GetAllBalancing().size());
    // Rows run from the highest league down to league_0, so league_3 is the fourth from the end,
    // and the last row is a league already completed.
    auto& own = *rows[rows.size() - 4];
    EXPECT_TRUE(own.GetObject().FindChild("CurrentLeagueBg")->IsActive());
    EXPECT_TRUE(rows.back()->GetObject().FindChild("CompletedObject")->IsActive());
    Tap(*all.GetObject().FindChild("Panel/CloseButton")->GetTransform().Rect());
    Settle();
    EXPECT_FALSE(ui.IsWindowVisible<LeaguesDetailsWindow>());
}

}  // namespace
