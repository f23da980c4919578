#include "meta/tournament/tournament_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using BackendModel::MatchResult;
using testing::ElementsAre;
using testing::IsEmpty;
using Tournament::TournamentMatchData;

namespace {

// Notes which matches would be played.
struct Entry : IngameEntry::IMatchEntry {
    struct Match {
        Player::PlayerData opponent;
        IngameEntry::PlayerDataForMock strength;
        IngameEntry::MatchEntryData data;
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
    std::string CurrentArenaId() const override { return matches.back().data.ArenaId; }
    std::vector<Match> matches;
};

struct TournamentTest : PlayerTest {
    TournamentTest() { StartCups(); }
    void StartCups()
    {
        scene->GetContainer().Bind<Entry>().As<IngameEntry::IMatchEntry>();
        Install<Tournament::IngameTournamentInstaller>();
        Begin();
    }

    Tournament::TournamentFacade& Cups() { return Get<Tournament::TournamentFacade>(); }
    Tournament::IngameTournamentFacade& Play() { return Get<Tournament::IngameTournamentFacade>(); }
    void Finish(MatchResult result)  // as the match does it
    {
        Wait(Get<Match::MatchFacade>().HandleMatchResultAsync({Cups().CurrentRound().RoundIndex, result, 5, {}}));
        if (result == MatchResult::Win && !Play().IsCurrentRoundFinal()) Play().ProceedWithTournament();
        else Play().FinishTournament();
    }
    void PlayCup()
    {
        Play().StartTournament();
        while (!Play().IsCurrentRoundFinal()) Finish(MatchResult::Win);
        Finish(MatchResult::Win);
    }
    std::vector<Entry::Match>& Entered() { return Get<Entry>().matches; }
};

TEST_F(TournamentTest, LeadsFromCupToCup)
{
    PlayCup();
    EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace
