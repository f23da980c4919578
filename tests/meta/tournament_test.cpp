/*
 * Plays whole tournaments without playing a match: a recorder stands in for the entry into a
 * match, and the tests hand in the results themselves. Each cup begins with StartTournament. Every
 * result then goes to the match facade first, and only after that does the tournament proceed to
 * its next round or finish. Which cup comes next and which win is still to be shown are kept in
 * the player's save, so some tests go through a restart to read them back.
 */
#include "meta/tournament/tournament_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using BackendModel::MatchResult;
using testing::ElementsAre;
using testing::IsEmpty;
using Tournament::TournamentMatchData;

namespace {

// Records which matches would be played.
struct Entry : IngameEntry::IMatchEntry {
    struct Match {
        Player::PlayerData opponent;
        IngameEntry::PlayerDataForMock strength;
        IngameEntry::MatchEntryData data;
        // Tells the two entry points apart: true for the match that opens a cup, false for those
        // that follow.
        bool isFirst;
    };
    void StartIngame(const Player::PlayerData& opponent, const IngameEntry::PlayerDataForMock& strength,
                     const IngameEntry::MatchEntryData& match) override
    {
        matches.push_back({opponent, strength, match, true});
    }
    void StartNextMatch(const Player::PlayerData& opponent, const IngameEntry::PlayerDataForMock& strength,
                        const IngameEntry::MatchEntryData& match) override
    {
        matches.push_back({opponent, strength, match, false});
    }
    IngameEntry::PlayerDataForMock GetBasePlayerDataForMock() const override { return {.BaseDamage = 10, .BaseHp = 25}; }
    // Needs at least one recorded match, since back() of an empty vector is undefined.
    std::string CurrentArenaId() const override { return matches.back().data.ArenaId; }
    bool CanEnterIngame() const override { return canEnter; }
    std::vector<Match> matches;
    bool canEnter = true;
};

struct TournamentTest : PlayerTest {
    TournamentTest() { StartCups(); }
    // Has to be called again after each restart that goes on to play, because the bindings belong
    // to the scene of one run. They must be in place before Begin.
    void StartCups()
    {
        // Bound as itself and as the interface, so Entered() reads the same recorder that the
        // tournament writes to.
        scene->GetContainer().Bind<Entry>().As<IngameEntry::IMatchEntry>();
        Install<Tournament::IngameTournamentInstaller>();
        Begin();
    }

    Tournament::TournamentFacade& Cups() { return Get<Tournament::TournamentFacade>(); }
    Tournament::IngameTournamentFacade& Play() { return Get<Tournament::IngameTournamentFacade>(); }
    std::vector<Entry::Match>& Entered() { return Get<Entry>().matches; }

    void Finish(MatchResult result)  // as a match does
    {
        // The result is awaited before the tournament moves on, because the round index sent with
        // it is that of the round still being played.
        Wait(Get<Match::MatchFacade>().HandleMatchResultAsync({Cups().CurrentRound().RoundIndex, result, 5, {}}));
        if (result == MatchResult::Win && !Play().IsCurrentRoundFinal()) Play().ProceedWithTournament();
        else Play().FinishTournament();
    }
    void WinCup()
    {
        // Whether a round is the final can only be asked once the cup has started. The loop wins
        // all rounds before it, and the last win ends the cup.
        Play().StartTournament();
        while (!Play().IsCurrentRoundFinal()) Finish(MatchResult::Win);
        Finish(MatchResult::Win);
    }
    std::string Pending() { return Cups().PendingTournamentWinResult().value_or(Tournament::TournamentWinResultData()).ID; }
};

TEST_F(TournamentTest, LeadFromCupToCup)
{
    for (int index = 0; index < 10; ++index) {  // up to the first with six rounds
        SCOPED_TRACE(Cups().GetTournamentToPlayBalancing().TournamentId);
        std::string heard;
        // Declared after the string, so it is destroyed first and no handler is left that would
        // write to a string of an earlier pass.
        Engine::Subscriptions watched;
        Play().OnTournamentStarted().Subscribe({watched, [&] { heard += 's'; }});
        Play().OnTournamentProceed().Subscribe({watched, [&] { heard += 'p'; }});
        Play().OnTournamentFinished().Subscribe({watched, [&] { heard += 'f'; }});
        ASSERT_EQ(Cups().GetCurrentTournamentIndex(false), index);
        // A copy, taken before the cup is won, because afterwards the same call gives the next
        // cup.
        auto balancing = Cups().GetTournamentToPlayBalancing();
        Entered().clear();
        WinCup();
        // A cup of three rounds is heard as "sppf": one start, two steps forward, one end.
        EXPECT_EQ(heard, 's' + std::string(balancing.MatchesBalances.size() - 1, 'p') + 'f');
        ASSERT_EQ(Entered().size(), balancing.MatchesBalances.size());
        std::set<const Tournament::CompetitorData*> opponents;
        for (std::size_t round = 0; auto& match : Entered()) {
            auto& expected = balancing.MatchesBalances[round];
            EXPECT_EQ(match.isFirst, round == 0);
            EXPECT_EQ(match.data.TournamentIndex, index);
            EXPECT_EQ(match.data.ArenaId, balancing.ArenaId);
            EXPECT_EQ(match.data.AiContainerName, expected.BotId);
            // Only the very first cup gives the player an extra chance.
            EXPECT_EQ(match.data.LocalHeroShotExtraChance, index == 0 ? 1 : 0);
            EXPECT_EQ(match.strength.CharactersLevelsSum, expected.ActorLevelsSum);
            // The recorder's base of 25 is scaled by the round's factor and rounded with halves to
            // even: a factor of 0.5 gives 12.5 and so 12.
            EXPECT_EQ(match.strength.BaseHp, static_cast<int>(std::nearbyint(25 * expected.BaseHpMul)));
            auto& played = Cups().CurrentTournament().Rounds[round].Matches;
            // The number of matches halves from round to round: with three rounds it is 4, 2 and
            // 1. The increment happens here, so the lines above still use the index of this round.
            EXPECT_EQ(played.size(), std::size_t{1} << (balancing.MatchesBalances.size() - ++round));
            auto own = std::ranges::find_if(played, &TournamentMatchData::HasPlayer);
            ASSERT_NE(own, played.end());
            // Opponents are told apart by address; meeting one twice would leave the set smaller
            // than the list of matches.
            opponents.insert((own->TeamOne->IsPlayer ? own->TeamTwo : own->TeamOne).get());
        }
        EXPECT_EQ(opponents.size(), Entered().size()) << "the player must meet nobody twice";
        EXPECT_EQ(Cups().GetCurrentTournamentIndex(false), index + 1);
        // Winning the first cup leaves no result to be shown later, unlike the other cups.
        EXPECT_EQ(Pending(), index == 0 ? "" : balancing.TournamentId);
        EXPECT_GE(Cups().CurrentTournamentProvidedRewards().Count(), 2 * static_cast<int>(Entered().size()));
    }
    EXPECT_EQ(Entered().size(), 6);
    // What the player sees lags behind what the player has until the rewards are shown. Starting
    // the next cup gives up that delay.
    EXPECT_NE(Sees(), Has());
    Play().StartTournament();
    EXPECT_EQ(Sees(), Has()) << "rewards that no screen has shown are no longer held back";
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(TournamentTest, BeginAgainWhenTheyAreLost)
{
    WinCup();
    for (auto result : {MatchResult::Lose, MatchResult::Draw, MatchResult::Walkover}) {
        int played = Cups().PlayedTournaments();
        Play().StartTournament();
        // One win first, so that the cup is lost in its second round. The round index stays 1
        // after the loss and returns to 0 only with the next start.
        Finish(MatchResult::Win);
        auto lost = Cups().GetCurrentOpponentForPlayer();
        Finish(result);
        EXPECT_EQ(Cups().PlayedTournaments(), played + 1);
        EXPECT_EQ(Cups().GetTournamentToPlayBalancing().TournamentId, "tournament_1");
        EXPECT_EQ(Cups().CurrentTournament().CurrentRoundIndex, 1);
        Play().StartTournament();
        EXPECT_EQ(Cups().CurrentTournament().CurrentRoundIndex, 0);
        // The new start must draw new opponents, not bring back the one who has just won.
        EXPECT_NE(Cups().GetCurrentOpponentForPlayer(), lost);
    }
    EXPECT_EQ(Pending(), "");
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(TournamentTest, EndWhenASubscriberFails)
{
    Engine::Subscriptions watched;
    Play().OnTournamentFinished().Subscribe({watched, [] { throw std::runtime_error("a listener fails"); }});
    Play().StartTournament();
    // The exception of a listener ends up among the complaints and must not keep the tournament
    // from finishing.
    EXPECT_NO_THROW(Play().FinishTournament());
    EXPECT_THAT(complaints, ElementsAre("a listener fails"));
}

// The result of a final first does not arrive, and then arrives twice. Later, the game is closed before the player sees what is unlocked.
TEST_F(TournamentTest, AreWonOnceTheBackendHasTheResult)
{
    WinCup();
    Play().StartTournament();
    Finish(MatchResult::Win);
    auto& connection = game.Resolve<Backend::BackendModel>().HasConnection;
    connection.SetValue(false);
    Finish(MatchResult::Win);
    // Without a connection the final does not count yet: the same cup is still the one to play and
    // no win is pending.
    EXPECT_EQ(Cups().GetTournamentToPlayBalancing().TournamentId, "tournament_1");
    EXPECT_EQ(Pending(), "");

    connection.SetValue(true);
    auto& matches = Get<Match::MatchFacade>();
    // Both deliveries are under way before either is awaited. The second must change nothing, or
    // the player would skip tournament_2.
    auto once = matches.HandleMatchResultAsync({1, MatchResult::Win, 5, {}}),
         twice = matches.HandleMatchResultAsync({1, MatchResult::Win, 5, {}});
    Wait(once), Wait(twice);
    EXPECT_EQ(Cups().GetTournamentToPlayBalancing().TournamentId, "tournament_2");

    NextRun();
    Start();
    StartCups();
    EXPECT_EQ(Pending(), "tournament_1");
    // The pending win survives the restart, but the rounds of the cup that was played do not.
    EXPECT_TRUE(Cups().CurrentTournament().Rounds.empty());
    EXPECT_EQ(Cups().GetTournamentToPlayBalancing().TournamentId, "tournament_2");
    Cups().ClearPendingResult();
    NextRun();
    Start();
    EXPECT_EQ(Pending(), "");
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(TournamentTest, GoOnWhenTheSaveNamesAnUnknownOne)
{
    // Five wins, from tournament_0 to tournament_4, make tournament_5 the next one. That must
    // still hold when the stored id is unknown.
    for (int won = 0; won < 5; ++won) WinCup();
    Player().TournamentUserData->CurrentTournamentId = "tournament_of_old";
    NextRun();
    BackendModel::StartClientParameters login;
    // The login runs on the backend's side and comes before the game starts, so the game reads a
    // save that has already been through it.
    rules.functions.Run("ApplicationStartClient", &login);
    Start();
    StartCups();
    EXPECT_EQ(Cups().GetTournamentToPlayBalancing().TournamentId, "tournament_5");
    auto before = Has();
    WinCup();
    EXPECT_GT(Has()["SoftCurrency"], before["SoftCurrency"]);
    EXPECT_EQ(Pending(), "tournament_5");
    EXPECT_EQ(Cups().GetTournamentToPlayBalancing().TournamentId, "tournament_6");
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(TournamentTest, DoNotStartWhileNoMatchCanBeEntered)
{
    Get<Entry>().canEnter = false;
    Play().StartTournament();
    EXPECT_THAT(Entered(), IsEmpty());
    // A refused entry must not leave a half-started cup behind.
    EXPECT_TRUE(Cups().CurrentTournament().Rounds.empty());
}

TEST_F(TournamentTest, CountWithAndWithoutTheFakedOne)
{
    struct {
        const char* id;
        int all, real;
        const char* previous;
    } cases[] = {
        {"tournament_0", 0, 30, "tournament_0"}, {"tournament_1", 1, 0, "tournament_0"}, {"tournament_30", 30, 29, "tournament_29"}};
    for (auto& each : cases) {
        EXPECT_EQ(Cups().GetTournamentIndex(each.id, false), each.all);
        EXPECT_EQ(Cups().GetTournamentIndex(each.id, true), each.real);
        EXPECT_EQ(Cups().GetPreviousTournamentBalancingData(each.id).TournamentId, each.previous);
    }
}

}  // namespace
