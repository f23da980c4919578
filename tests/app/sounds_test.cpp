/*
 * Follows the sound of one game from the menu through a match and back, and compares the clips
 * that can be heard at each moment. The checks build on each other: the state, the ball and the
 * frames stepped so far decide what is still playing. Frames are stepped between an action and its
 * check, since sounds start and fade over time.
 */
#include "backend/backend_facade.h"
#include "data/records/inventory/inventory_messages.h"
#include "engine/audio/audio_source.h"
#include "match/character/ingame_character_facade.h"
#include "match/flow/ingame_match_facade.h"
#include "match/kicks/kick_facade.h"
#include "match/records/lock_keys.h"
#include "meta/game/game_facade.h"
#include "meta/game/states.h"
#include "tests/app/game_scenes.h"

namespace {

TEST_F(GameScenesTest, PlayTheirMusicAndSounds)
{
    using namespace Tarnwick::Pellaro::Game;
    namespace Ingame = Tarnwick::Pellaro::Ingame;
    using testing::Contains, testing::ElementsAre, testing::IsSupersetOf, testing::Not;
    // A source counts only while it plays with a volume above 0, so music that runs on silently is
    // not heard. Clips come in the order in which the sources are found.
    auto heard = [&] {
        std::vector<std::string> clips;
        for (auto* output : world.scenes.FindAll<Engine::AudioSource>())
            if (output->IsPlaying() && output->volume > 0) clips.push_back(output->Clip()->Path());
        return clips;
    };
    App::Game game;
    Start();
    Step(30);
    EXPECT_THAT(heard(), ElementsAre("Music/Menu"));
    auto& settings = world.scenes.Find("Base")->GetContainer().Resolve<GameFacade>();
    settings.ToggleMusic();
    Step();
    EXPECT_THAT(heard(), testing::IsEmpty());
    settings.ToggleMusic();
    Step();
    EXPECT_THAT(heard(), ElementsAre("Music/Menu"));

    PlayCup();
    Step(330);  // until the whistle
    EXPECT_THAT(heard(), IsSupersetOf({"Music/Match", "Sounds/Crowd", "Sounds/WhistleStart"}));
    EXPECT_THAT(heard(), Not(Contains("Music/Menu")));

    auto& match = world.scenes.Find("Match")->GetContainer();
    auto& team = match.Resolve<Ingame::MatchTeams>().Get(Tarnwick::Pellaro::TeamId::TeamB);
    auto& kicks = match.Resolve<Ingame::KickFacade>();
    Engine::Handle<Ingame::IngameBallFacade> ball = match.Resolve<Ingame::BallsFacade>().TryGetMainBall();
    auto keeper = std::ranges::find_if(team.members, [](auto* member) { return member->IsGoalie(); });
    EXPECT_THAT(heard(), Not(Contains("Sounds/Run")));
    // While the hero has this lock he stands still; without it the direction set next makes him
    // run.
    team.hero->Unlock(Ingame::InitialLockKey);
    team.hero->InputController().SetDirection({1, 0, 0});
    Ingame::ShotData shot{{.KickTeamId = team.data.ID, .Ball = ball, .KickForce = {0, 0, 1}}};
    shot.ShotType = Ingame::ShotType::Super;
    kicks.Shoot(shot);
    kicks.Kick({{.KickCharacterId = (*keeper)->ActorId(), .Ball = ball, .KickForce = {0, 0, 1}}});
    Step(2);
    EXPECT_THAT(heard(), IsSupersetOf({"Sounds/Run", "Sounds/KickSuper", "Sounds/CrowdRises", "Sounds/Save", "Sounds/NearMiss"}));

    Step(120);  // until the hero may kick off
    EXPECT_THAT(heard(), Not(Contains("Sounds/CrowdRises")));
    // The rising crowd had fallen silent before this second shot, so hearing it two frames later
    // would mean that it started anew.
    kicks.Shoot(shot);
    Step(2);
    EXPECT_THAT(heard(), Not(Contains("Sounds/CrowdRises"))) << "the crowd must not rise again so soon";
    match.Resolve<Ingame::MatchTeams>().Get(Tarnwick::Pellaro::TeamId::TeamA).hero->InputController().SetDirection({0, 0, 1});
    match.Resolve<Ingame::IngameMatchFacade>().ForceDurationLeft(9);
    // The countdown must be heard, stop while the clock stands still, and come back. The hero of
    // the other team was set running above, so that there are steps to fall silent as well.
    for (bool isPaused : {false, true, false}) {
        world.clock.SetScale(isPaused ? 0 : 1);
        Step(3);
        EXPECT_EQ(testing::Matches(Contains("Sounds/Countdown"))(heard()), !isPaused);
        if (isPaused) EXPECT_THAT(heard(), Not(Contains("Sounds/Run")));
    }

    Enter<MenuState>("Menu");
    Step(300);
    EXPECT_THAT(heard(), ElementsAre("Music/Menu"));
    auto& backend = OfPlayer<Tarnwick::Backend::BackendFacade>();
    backend.AllowDeveloperFunctions();
    // The amount is set and not added. Going from 100 to 40 takes 60 coins away, and only this
    // second call may be heard as coins going out.
    for (int coins : {100, 40}) {
        Tarnwick::BackendModel::Inventory::InventorySetItemQuantityParameter parameter({"SoftCurrency", coins});
        backend.CallMethod("Debug_SetItemQuantity", parameter, Tarnwick::Backend::BackendCallLockUiType::None).Forget();
        Step(20);
        EXPECT_EQ(testing::Matches(Contains("Sounds/CoinsOut"))(heard()), coins == 40);
        Step(60);
    }
    Halvene::Core::States()->SwitchState<MatchGameState>();
    // Five frames after the switch the music is still changing, which is the moment at which the
    // end of the game is tested.
    Step(5);
    game.End([&] { Step(); });
    EXPECT_THAT(heard(), testing::IsEmpty()) << "no fade may outlast the game";
}

}  // namespace
