/*
 * Checks the player's own profile and the made-up players around it. A change of nick or avatar
 * goes through the backend, and the shown profile keeps its old values when that fails. Opponents
 * are random, so they are checked in large numbers by which values occur and how often. The
 * numbers of guests are drawn from a pool that the caller keeps.
 */
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct PlayerProfileTest : PlayerTest {
    Player::PlayerFacade& player = Get<Player::PlayerFacade>();
};

TEST_F(PlayerProfileTest, ChangesOnlyWhenTheBackendAcceptsIt)
{
    auto& profile = player.PlayerData();
    std::vector<std::string> shown;
    profile.OnDataChange().Subscribe([&] { shown.push_back(fmt::format("{} {}", profile.Nick(), profile.IconIndex())); });
    Wait(player.SetNickAsync("Zosia"));
    EXPECT_TRUE(Wait(player.SetAvatarIndexAsync(7)));
    EXPECT_EQ(Player().PlayerUserData->Nick, "Zosia");
    EXPECT_EQ(Player().PlayerUserData->IconIndex, 7);

    game.Resolve<Backend::BackendModel>().HasConnection.SetValue(false);
    Wait(player.SetNickAsync("Ola"));
    EXPECT_FALSE(Wait(player.SetAvatarIndexAsync(3)));
    // The third entry comes from the time without a connection: subscribers are told once more,
    // but with the values that were kept.
    EXPECT_THAT(shown, ElementsAre("Zosia 0", "Zosia 7", "Zosia 7"));
    EXPECT_THAT(neighbours.tooltips, testing::SizeIs(2));

    NextRun();
    Start();
    EXPECT_EQ(Get<Player::PlayerFacade>().PlayerData().Nick(), "Zosia");
}

TEST_F(PlayerProfileTest, OpponentsLookLikePeople)
{
    std::map<std::string, int> names, countries;
    std::map<int, int> levels, faces;
    int count = 2000;
    for (int i = 0; i < count; ++i) {
        // The upper end of the level range is excluded: {0, 3} gives 0, 1 and 2.
        auto opponent = player.CreateMock(Player::PlayerMockProperties::Any({0, 3}));
        ++names[opponent.Nick()];
        ++countries[opponent.CountryKey()];
        ++levels[opponent.Level()];
        ++faces[opponent.IconIndex()];
    }
    EXPECT_GT(names.size(), 1000);
    EXPECT_FALSE(names.contains(""));
    // The map is sorted by key, so the order here is alphabetical and says nothing about
    // frequency.
    EXPECT_THAT(countries, ElementsAre(testing::Key("pl"), testing::Key("ua"), testing::Key("uk"), testing::Key("us")));
    EXPECT_THAT(levels, ElementsAre(testing::Key(0), testing::Key(1), testing::Key(2)));
    EXPECT_EQ(faces.size(), Get<DataFacade>().GetIcons().size());
    // With 2000 opponents this expects 666 with the first face, give or take 200, which leaves
    // room for chance.
    EXPECT_NEAR(faces[0], count / 3, count / 10) << "many never choose a face";
    EXPECT_EQ(player.CreateMock({}).Level(), 5);
    EXPECT_EQ(player.CreateMock({true, "77", {2, 2}}).IconIndex(), 0);
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(PlayerProfileTest, GuestsGetDifferentNumbers)
{
    std::set<int> used;
    // All five-digit numbers but one are taken, so the random draw has a single possible result.
    for (int number = 10'000; number < 100'000; ++number)
        if (number != 48'213) used.insert(number);
    EXPECT_EQ(Player::GenerateNick("Guest", &used), "Guest_48213");
    // The call before has used up the last free number. The full set is emptied and then holds
    // just the new one.
    Player::GenerateNick("Guest", &used);
    EXPECT_EQ(used.size(), 1u) << "all were used, so they begin anew";
}

}  // namespace
