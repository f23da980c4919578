// A scripted player plays one cup after the other, tap by tap. The test decides how the matches end.
#include "debug/players/scripted_player.h"
#include "match/flow/ingame_match_facade.h"
#include "meta/economy/inventory/inventory_facade.h"
#include "tests/app/game_scenes.h"

using namespace Tarnwick::Pellaro;

namespace {

struct CupsTest : GameScenesTest {
    CupsTest() { Start(); }
    ~CupsTest() override
    {
        player.reset();
        game.End([&] { Step(); });
        EXPECT_THAT(complaints, testing::IsEmpty());
    }
    Ingame::IngameMatchFacade* FindMatch()
    {
        auto* scene = world.scenes.Find("Match");
        return scene ? scene->GetContainer().TryResolve<Ingame::IngameMatchFacade>() : nullptr;
    }
    void EndMatch(bool isWon)
    {
        constexpr int longestLookAround = 3 * 60 * 60;  // frames that the player may spend in the menu before
        StepUntil([&] { return FindMatch() && FindMatch()->IsGameInProgress().Value(); }, longestLookAround);
        FindMatch()->ForceTeamHealth(1, isWon ? TeamId::TeamB : TeamId::TeamA);
        FindMatch()->ForceDurationLeft(0);
        StepUntil([&] { return !FindMatch()->IsGameInProgress().Value(); });
    }
    // Steps until the menu is there and its counters show everything that the player has won.
    void ComeToMenu()
    {
        StepUntil([&] { return game.IsInMenu(); });
        auto& inventory = OfPlayer<Inventory::InventoryFacade>();
        auto isShown = [&](auto& entry) {
            return inventory.TryGetInventoryItem(entry.first)->Quantity().VisualQty().Value() == entry.second.Amount();
        };
        StepUntil([&] { return std::ranges::all_of(inventory.AllItems(), isShown); });
    }

    App::Game game;
    std::optional<ScriptedPlayer> player{steady};
};

TEST_F(CupsTest, LeadFromTheMenuToTheNextOne)
{
    EndMatch(true);
    ComeToMenu();
    for (bool isWon : {true, false, true}) EndMatch(isWon);  // the last one in extra time, which is free once
    ComeToMenu();
    for (bool isWon : {false, false}) EndMatch(isWon);  // in extra time, too, which the player gets for a video
    ComeToMenu();
    EXPECT_EQ(OfPlayer<Tournament::TournamentFacade>().PlayedTournaments(), 3);
}

}  // namespace
