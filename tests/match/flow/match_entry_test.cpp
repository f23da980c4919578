/*
 * Starts matches from a player's saved data and checks the teams that come out. The installers
 * build the game around a changeable player; a test edits cards, cups or success, calls Start and
 * reads the data left in the current match. The last tests go one level lower, to the service that
 * creates an opponent team and to the function that splits levels among its members.
 */
#include "engine/templates/data_files.h"
#include "engine/words.h"
#include "match/flow/entry/ingame_entry_installer.h"
#include "match_ai/balancing/ai_balancing_installer.h"
#include "meta/arenas/arenas_installer.h"
#include "meta/game/game_installer.h"
#include "tests/meta/player_test.h"

#include <numeric>

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using Characters::CharacterType;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct MatchEntryTest : PlayerTest {
    MatchEntryTest()
    {
        Engine::AddEngineWords();
        Install<Game::GameInstaller>();
        Install<Arenas::ArenasInstaller>();
        Install<Ingame::AiBalancingInstaller>();
        Install<IngameEntry::IngameEntryInstaller>();
        Install<Tournament::IngameTournamentInstaller>();
        Begin();
    }
    // Plays whole cups by reporting a win for each round. The target is fixed at the start, and
    // the number of rounds is read once per cup, before its first round. The outer loop ends when
    // enough cups count as played; a count of zero or less plays nothing.
    void WinCups(int count)
    {
        auto& cups = Get<Tournament::TournamentFacade>();
        for (int end = cups.PlayedTournaments() + count; cups.PlayedTournaments() < end;)
            for (int round = 0, rounds = static_cast<int>(cups.GetTournamentToPlayBalancing().MatchesBalances.size()); round < rounds;
                 ++round)
                Wait(Get<Match::MatchFacade>().HandleMatchResultAsync({round, BackendModel::MatchResult::Win, 5, {}}));
    }
    BackendModel::Characters::CharacterItemUserData Card(int index, CharacterType type, RarityType rarity = RarityType::Common,
                                                         int level = 0)
    {
        // Takes the first character of that type; at(0) throws if the type has none, which ends
        // the test with a clear error.
        return {index, Get<Characters::CharactersFacade>().GetAllCharacterIdsForCharacterType(type).at(0), rarity, level};
    }
    // The result refers to data that the current match holds, so read it before starting another
    // match.
    const Ingame::IngameInitData& Start()
    {
        Get<Tournament::IngameTournamentFacade>().StartTournament();
        return *Get<Ingame::CurrentMatch>().data;
    }
    // G, D, L, R, H: the positions that play; g: a goalkeeper without a card.
    static std::string Describe(const Ingame::IngameTeamInitData& team)
    {
        std::string places;
        for (auto& member : team.Characters) {
            // The body is looked at before the position, so a dummy becomes 'g' wherever it is
            // placed. The letters follow the order of the members, which lets "GDLRH" also prove
            // that the hero comes last; other tests rely on that when they take back().
            if (member.BodyType == Ingame::CharacterBodyType::Dummy) places += 'g';
            else if (member.Position == HeroPosition) places += 'H';
            else if (member.Position == PositionOf(CharacterType::Goalkeeper)) places += 'G';
            else if (member.Position == PositionOf(CharacterType::Defender)) places += 'D';
            else places += member.Position.Side == CharacterSide::Left ? 'L' : 'R';
            EXPECT_TRUE(member.BehaviourSetup) << "nobody stands around";
            EXPECT_THAT(member.OutfitPartsData, testing::Not(IsEmpty()));
        }
        return places;
    }
};

TEST_F(MatchEntryTest, HelpsInTheFirstCups)
{
    // Cup 5 is the last one with help and cup 6 the first without, so the two cases enclose the
    // limit. Without help the opponents' keeper has the neutral multiplier 1 and ours has no
    // minimum chance to save.
    struct {
        int cup;
        const char *us, *them;
        float extraChance, theirKeeper, ourKeeper;
    } cases[] = {{0, "GH", "gH", 1, 0.5f, 0.9f}, {5, "GDLRH", "GDLRH", 0, 0.5f, 0.9f}, {6, "GDLRH", "GDLRH", 0, 1, 0}};
    auto& match = Get<Ingame::CurrentMatch>();
    // All four cards are owned from the beginning, so "GH" in the first cup is due to the cup and
    // not to missing cards.
    Change([&](UserData& player) {
        for (int index = 100; auto type : {CharacterType::Goalkeeper, CharacterType::Defender, CharacterType::MidfielderLeft,
                                           CharacterType::MidfielderRight})
            player.CharacterItemsUserData->Data.push_back(Card(index++, type));
    });
    for (auto& each : cases) {
        SCOPED_TRACE(each.cup);
        // Wins just the cups that are still lacking: 0 for the first case, then 5 - 0 = 5, then 6
        // - 5 = 1. It works because the index was set by the previous Start, and the cases must
        // therefore be sorted by cup.
        WinCups(each.cup - match.tournamentIndex);
        auto& data = Start();
        auto &us = data.TeamsData[0], &them = data.TeamsData[1];
        EXPECT_EQ(Describe(us), each.us);
        EXPECT_EQ(Describe(them), each.them);
        EXPECT_EQ(data.ForcePlayerTeamStart, each.cup < 6);
        EXPECT_EQ(data.LocalHeroShotExtraChance, each.extraChance);
        EXPECT_EQ(data.OppGoalieSaveChanceMultiplier, each.theirKeeper);
        EXPECT_EQ(data.PlayerGoalieMinSaveChance, each.ourKeeper);
        EXPECT_EQ(match.tournamentIndex, each.cup);

        auto& cups = Get<Tournament::TournamentFacade>();
        // Index 0, because after whole cups the next match is the first round of a new one.
        EXPECT_EQ(them.ConfigContainerName, cups.GetTournamentToPlayBalancing().MatchesBalances[0].BotId);
        EXPECT_EQ(them.PlayerData.Nick(), cups.GetCurrentOpponentForPlayer()->Nick());
        EXPECT_EQ(match.pitchTextures, "Arenas/" + cups.GetCurrentArenaId());
        EXPECT_EQ(match.goalWidth, 1.4f);
        // back() is the hero in both teams. Both get the same health bonus, while their shots may
        // differ by up to 4.
        auto &ours = us.Characters.back().DefaultStatistics, &theirs = them.Characters.back().DefaultStatistics;
        EXPECT_EQ(ours.HpBonus.Value, theirs.HpBonus.Value);
        EXPECT_LE(std::abs(ours.Shot.Value - theirs.Shot.Value), 4);
        EXPECT_GT(us.Health, 0);
        EXPECT_GT(them.Damage, 0);
    }
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(MatchEntryTest, MeasuresTheBestCardOfEachPlace)
{
    using Rarity = RarityType;
    // Rarity counts before level: an epic card of level 2 beats a common one of level 4. Both
    // orders of the cards are tried, so that taking simply the first or the last would fail.
    struct {
        std::vector<std::pair<Rarity, int>> defenders;  // and their levels
        Rarity best;
        int levels, count;
    } cases[] = {{{}, Rarity::Common, 0, 1},
                 {{{Rarity::Common, 3}, {Rarity::Common, 4}}, Rarity::Common, 4, 2},
                 {{{Rarity::Common, 4}, {Rarity::Common, 3}}, Rarity::Common, 4, 2},
                 {{{Rarity::Epic, 2}, {Rarity::Common, 4}}, Rarity::Epic, 2, 2},
                 {{{Rarity::Common, 4}, {Rarity::Epic, 2}}, Rarity::Epic, 2, 2}};
    for (int index = 10; auto& each : cases) {
        Change([&](UserData& player) {
            auto& cards = player.CharacterItemsUserData->Data;
            // Replaces the cards of the case before. The keeper has level 0 and adds nothing to
            // the sum, so two defenders of levels 3 and 4 give 4 and not 7, and they fill one
            // place: the count is 2 with the keeper.
            cards = {Card(5, CharacterType::Goalkeeper)};
            for (auto [rarity, level] : each.defenders) cards.push_back(Card(index++, CharacterType::Defender, rarity, level));
        });
        auto strength = Get<IngameEntry::IngameEntryFacade>().GetBasePlayerDataForMock();
        EXPECT_EQ(strength.MaxRarity, each.best);
        EXPECT_EQ(strength.CharactersLevelsSum, each.levels);
        EXPECT_EQ(strength.CharactersInTeamCount, each.count);
        EXPECT_TRUE(strength.HasGoalie);
    }
}

TEST_F(MatchEntryTest, OpponentsGrowWithThePlayersSuccess)
{
    int health = 0;
    for (float streak : {0.2f, 1.0f, 1.8f}) {
        Change([&](UserData& player) {
            // Cup, level factor and cards are the same in each pass, so that the streak alone can
            // change the opponents' health.
            player.TournamentUserData->CurrentTournamentId = "tournament_10";
            player.MatchUserData->CurrentLevelMul = 1;
            player.MatchUserData->CurrentStreakLevelMul = streak;
            player.CharacterItemsUserData->Data = {Card(1, CharacterType::Goalkeeper), Card(2, CharacterType::Defender),
                                                   Card(3, CharacterType::MidfielderLeft), Card(4, CharacterType::MidfielderRight)};
        });
        // exchange stores the new health and returns the one before; the first pass compares with
        // 0.
        int weaker = std::exchange(health, Start().Team(TeamId::TeamB).Health);
        EXPECT_GT(health, weaker);
    }
    // Damaged save data: a negative factor, and one so large that its product does not fit into an
    // int. Together with the largest rarity bonus, neither may push the health to zero or below.
    for (float damaged : {-5.0f, 1e30f}) {
        Change([&](UserData& player) {
            player.MatchUserData->CurrentStreakLevelMul = damaged;
            player.MatchUserData->CurrentRarityBonus = std::numeric_limits<int>::max();
        });
        EXPECT_GT(Start().Team(TeamId::TeamB).Health, 0);
    }
}

TEST_F(MatchEntryTest, TheOpponentsHeroWearsAnotherShirtAndHeadgear)
{
    auto& club = Get<Club::ClubFacade>();
    // These are references into the club's data, not copies, so the selected outfit must stay in
    // place during the loop.
    auto &shirt = club.GetSelectedOutfitDataForType(Club::OutfitType::UpperBody).Id(),
         &headwear = club.GetSelectedOutfitDataForType(Club::OutfitType::Headwear).Id();
    // One match could avoid the player's clothes by luck; a hundred make a wrong choice likely to
    // show.
    for (int match = 0; match < 100; ++match)
        EXPECT_THAT(Start().Team(TeamId::TeamB).Characters.back().OutfitPartsData,
                    testing::Not(testing::Contains(testing::AnyOf(shirt, headwear))));
}

TEST_F(MatchEntryTest, TheOpponentsDoNotPlayInTheColorOfThePlayersHero)
{
    // The opponents' usual kit is "kit_away"; the second shirt makes them change to "kit_spare".
    struct {
        const char *shirt, *kit;
    } cases[] = {{"upperbody_c_01", "kit_away"}, {"upperbody_c_02", "kit_spare"}, {"upperbody_r_03", "kit_away"}};
    for (auto& [shirt, kit] : cases) {
        Get<Club::ClubFacade>().SetOutfit(Club::OutfitType::UpperBody, shirt);
        EXPECT_THAT(Start().Team(TeamId::TeamB).Characters[0].OutfitPartsData, testing::Contains(kit)) << shirt;
    }
}

TEST_F(MatchEntryTest, TheCoachIsAnOpponentWithLessHealth)
{
    // The container of the module stands on the scene's container and must outlive teams, which is
    // a reference to an object inside it.
    Engine::Container module(&scene->GetContainer());
    module.Bind<IngameEntry::IngameEntryMockSettings>();
    module.Bind<PitchPositionSettings>().FromInstance(Engine::DataFiles::Current().Load<PitchPositionSettings>("Match/Places/Places"));
    module.Bind<IngameEntry::IngameEntryMockTeamService>();
    module.Bind<IngameEntry::IngameEntryMockService>();
    auto& teams = module.Resolve<IngameEntry::IngameEntryMockService>();
    auto anybody = teams.CreateOppTeamMock({}, {.BaseDamage = 4, .BaseHp = 20}, "", true);
    // The last argument makes the coach. From the same base values, health falls from 20 to 13
    // while damage stays at 4.
    auto coach = teams.CreateOppTeamMock({}, {.BaseDamage = 4, .BaseHp = 20}, "", true, true);
    EXPECT_EQ(anybody.Health, 20);
    EXPECT_EQ(coach.Health, 13);
    EXPECT_EQ(coach.Damage, 4);
    EXPECT_EQ(coach.Characters.back().OutfitPartsData, Get<Outfits::OutfitsFacade>().GetCoachOutfit());
}

TEST_F(WorldTest, LevelsOfOpponentsAddUp)
{
    // The last group takes what the others leave and may exceed the limit: 10 in one group with a
    // limit of 3 gives 10, and a limit of 0 puts all 3 into the last of four groups. The final
    // case has a limit above the total, where the draws must not run past it and leave a negative
    // rest.
    struct {
        int total, groups, most;
    } cases[] = {{10, 1, 3}, {12, 3, 4}, {0, 4, 4}, {1, 4, 4}, {3, 4, 0}, {44, 4, 104}};
    for (auto& [total, groups, most] : cases)
        for (int time = 0; time < 200; ++time) {
            // Repeated because the split is random. ASSERT stops at the first bad split, and the
            // size is checked first, since min_element and pop_back need at least one group.
            auto levels = IngameEntry::SplitIntoRandomGroups(total, groups, most);
            ASSERT_THAT(levels, SizeIs(groups));
            ASSERT_EQ(std::accumulate(levels.begin(), levels.end(), 0), total);
            ASSERT_GE(*std::ranges::min_element(levels), 0);
            // Drops the last group, the one the limit does not bind.
            levels.pop_back();
            for (int level : levels) ASSERT_LE(level, most);
        }
}

}  // namespace
