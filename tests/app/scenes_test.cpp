/*
 * Runs the whole game and checks which scenes are loaded, which camera is the main one and what
 * stands on the pitch as the game changes its state, restarts, is closed early or finds no match.
 * Each test builds its own game and lets it end by stepping frames. Only then does it look at the
 * complaints, so that trouble during the shutdown counts too.
 */
#include "backend/backend_facade.h"
#include "data/records/match/match_messages.h"
#include "engine/graphics/camera.h"
#include "engine/graphics/solids/paints.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "match/show/figures/character_body.h"
#include "meta/characters/team/team_facade.h"
#include "meta/game/states.h"
#include "meta/outfits/dresser.h"
#include "meta/player/hero/club_facade.h"
#include "tests/app/game_scenes.h"

namespace {

TEST_F(GameScenesTest, ComeAndGoWithTheStatesOfTheGame)
{
    using namespace Tarnwick::Pellaro::Game;
    App::Game game;
    Start();
    // The menu lies behind when the main camera has a depth below 0. Without a main camera the
    // answer is false, and the first half also keeps the second from following a null pointer.
    auto isMenuBehind = [&] { return Engine::Camera::Main() && Engine::Camera::Main()->depth < 0; };
    EXPECT_TRUE(isMenuBehind());
    Enter<MatchGameState>("Match");  // without a cup
    Enter<MenuState>("Menu");
    PlayCup();
    EXPECT_FALSE(isMenuBehind());
    Enter<IngameTutorialState>("Tutorial");
    EXPECT_FALSE(isMenuBehind());
    Enter<MenuState>("Menu");
    EXPECT_TRUE(isMenuBehind());

    // The framework restarts, as it does for another profile.
    auto stopped = Halvene::Core::Deinitialize();
    StepUntil([&] { return stopped.IsCompleted(); });
    // Only the scene of the framework itself may survive; anything else would still be there when
    // the game starts again.
    EXPECT_THAT(world.scenes.Loaded(), testing::ElementsAre(&Halvene::Core::Scene()));
    Halvene::Core::Initialize().Forget();
    Start();
    game.End([&] { Step(); });
    EXPECT_THAT(complaints, testing::IsEmpty());
}

// At every stage: while a service starts, a scene loads or a state is entered.
TEST_F(GameScenesTest, TheGameCanBeClosedAtAnyTime)
{
    for (int frames = 0; frames < 90; frames += 5) {
        SCOPED_TRACE(frames);
        App::Game game;
        // Not awaited, because the game has to be closed in the middle of its start: after 0, 5,
        // 10 and so on up to 85 frames.
        game.PlayAtOnce().Forget();
        Step(frames);
        game.End([&] { Step(); });
        ASSERT_THAT(world.scenes.Loaded(), testing::ElementsAre(&Halvene::Core::Scene()));
        ASSERT_THAT(complaints, testing::IsEmpty());
    }
}

TEST_F(GameScenesTest, ReturnToTheMenuWhenTheMatchIsMissing)
{
    App::Game game;
    Start();
    world.scenes.Create("Match");  // there is nothing in it
    OfPlayer<Tarnwick::Pellaro::Tournament::IngameTournamentFacade>().StartTournament();
    // The game starts in the menu, so the wait for its return would succeed at once if this one
    // did not first see it leave.
    StepUntil([&] { return !game.IsInMenu(); });
    StepUntil([&] { return game.IsInMenu(); });
    game.End([&] { Step(); });
    EXPECT_THAT(complaints, testing::Contains(testing::HasSubstr("no match")));
}

// The cards and clothes of the first cups are on the pitch and in the menu.
TEST_F(GameScenesTest, ShowWonCardsAndOutfits)
{
    using namespace Tarnwick::Pellaro;
    App::Game game;
    Start();
    auto& backend = world.scenes.Find("Base")->GetContainer().Resolve<Tarnwick::Backend::BackendFacade>();
    // The lengths of four cups in a row. The round starts again at 0 in each, which makes 1 + 2 +
    // 3 + 3 = 9 won matches.
    for (int rounds : {1, 2, 3, 3})
        for (int round = 0; round < rounds; ++round) {
            using namespace Tarnwick::BackendModel::Match;
            HandleResultParameters won(round, Tarnwick::BackendModel::MatchResult::Win, 5, {});
            auto call = backend.CallMethod(MatchConstants::HandleResultMethodName, won, Tarnwick::Backend::BackendCallLockUiType::Silent);
            // Takes the result without stepping a frame, so the call must be complete when it
            // returns.
            ASSERT_FALSE(call.await_resume().IsError);
        }
    auto& player = world.scenes.Find("Meta")->GetContainer();
    auto& outfits = player.Resolve<Outfits::OutfitsFacade>();
    auto card = player.Resolve<Characters::CharactersFacade>().TryGetItem("ch_07", RarityType::Common);
    ASSERT_TRUE(card && outfits.IsUnlocked("headwear_e_07"));
    auto hat = outfits.GetOutfit("headwear_e_07").OutfitParts();
    constexpr auto placeOfHat = "Hips/Chest/Head/Hair/Hat";

    auto& hero = Engine::Instantiate(world.templates.Get("Figures/MenuHero"));
    hero.SetActive(true);
    hero.Find<Outfits::Dresser>()->Wear(hat);
    EXPECT_TRUE(hero.FindChild(placeOfHat));

    player.Resolve<Team::TeamFacade>().AssignItemToSlot(card);
    player.Resolve<Club::ClubFacade>().SetOutfit(Outfits::OutfitType::Headwear, "headwear_e_07");
    PlayCup();
    // Keeps one figure for each type of body; a second one of the same type would replace the
    // first.
    std::map<Ingame::CharacterBodyType, const Engine::Object*> seen;  // of the player's team
    for (auto* body : world.scenes.FindAll<Ingame::CharacterBody>()) {
        auto& figure = body->Character()->CreateData().Value();
        if (figure.TeamData.IsPlayerTeam) seen[figure.InitData->BodyType] = &body->Presenter()->GetObject();
    }
    EXPECT_TRUE(seen.at(Ingame::CharacterBodyType::Hero)->FindChild(placeOfHat));
    // The won card was put into the team above, so the figure on the pitch must have the same skin
    // paint as the piece that belongs to the card.
    EXPECT_EQ(seen.at(Ingame::CharacterBodyType::Skinny)->Find<Engine::Paints>()->All().at("skin"),
              Outfits::FindPiece("ch_07")->Find<Engine::Paints>()->All().at("skin"));
    game.End([&] { Step(); });
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
