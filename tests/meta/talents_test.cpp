/*
 * Checks how perks and skills are bought and what they do for the hero. Perks cost coins and
 * skills cost tokens, and both are learned strictly in order, so the stored data needs only the
 * last index of each. One test buys through the facade and follows events, prices and statistics.
 * Another writes the indices directly to look at their effects, and the last one refuses a
 * purchase for want of a connection.
 */
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using Talents::PerkFacade;
using Talents::PerkType;
using Talents::SkillFacade;
using Talents::TalentFacade;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct TalentsTest : PlayerTest {
    Talents::TalentsFacade* talents = &Get<Talents::TalentsFacade>();
    Hero::HeroFacade* hero = &Get<Hero::HeroFacade>();

    void Grow(int level)  // with all rewards claimed
    {
        Change([&](UserData& player) { player.PlayerUserData->Level = level; });
    }
    // As the backend rules store it
    std::pair<int, int> Learned()
    {
        // Indices, not counts: (1, 1) means that the first two perks and the first two skills are
        // learned, and -1 means none.
        return {Player().TalentsUserData->LastUnlockedPerkIndex, Player().TalentsUserData->LastUnlockedSkillIndex};
    }
};

TEST_F(TalentsTest, AreLearnedOneAfterTheOther)
{
    std::vector<std::string> heard;
    // Each purchase raises its own event first and then the common one for talents, so four
    // purchases give eight entries in the list.
    talents->OnPerkUnlocked().Subscribe([&](const PerkFacade& perk) { heard.push_back(Engine::TextOf(perk.PerkType())); });
    talents->OnSkillUnlocked().Subscribe([&](const SkillFacade& skill) { heard.push_back(skill.Id()); });
    talents->OnTalentUnlocked().Subscribe([&](const TalentFacade& talent) { heard.push_back(talent.Name()); });

    auto& perks = talents->AllPerks();
    auto& skills = talents->AllSkills();
    // Replaces the whole inventory. 14 coins pay for perk 1 but leave too few for perk 2, and the
    // 2 tokens are just enough for two skills.
    Change([](UserData& player) { player.InventoryUserData->ItemsData = {{SoftCurrencyId, 14}, {SkillTokensId, 2}}; });
    auto before = Has();
    // Read before the first purchase, as the bonuses below are measured against these values.
    int damage = hero->GetHeroDamage(), health = hero->GetHeroHp();
    EXPECT_FALSE(talents->CanBeUnlocked(perks[1])) << "it can be paid, but is not the next one";
    EXPECT_FALSE(Wait(talents->TryPurchasePerkAsync(perks[1])));
    EXPECT_TRUE(Wait(talents->TryPurchasePerkAsync(perks[0])));  // it is free
    EXPECT_TRUE(Wait(talents->TryPurchasePerkAsync(perks[1])));
    EXPECT_FALSE(Wait(talents->TryPurchasePerkAsync(perks[1]))) << "it is already bought";
    EXPECT_FALSE(Wait(talents->TryPurchasePerkAsync(perks[2]))) << "it costs more than what is left";
    EXPECT_EQ(Has()[SoftCurrencyId], before[SoftCurrencyId] - perks[1].UnlockCostAmount());
    EXPECT_EQ(hero->GetHeroDamage(), damage + 5);
    EXPECT_EQ(hero->GetHeroHp(), health + 5);

    EXPECT_TRUE(Wait(talents->TryPurchaseSkillAsync(skills[0])));
    // Compares addresses, which works because skills is a reference to the facade's own container
    // and not a copy.
    EXPECT_EQ(talents->TryGetFirstLockedSkill(), &skills[1]);
    EXPECT_FALSE(Wait(talents->TryPurchaseSkillAsync(skills[1]))) << "the player's level is too low";
    Grow(1);
    EXPECT_TRUE(Wait(talents->TryPurchaseSkillAsync(skills[1])));
    // Two skills took one token each, so the attempt refused for the player's level must have cost
    // nothing.
    EXPECT_EQ(Has()[SkillTokensId], 0);
    EXPECT_EQ(Sees(), Has());
    EXPECT_EQ(Learned(), std::pair(1, 1));
    EXPECT_THAT(heard,
                ElementsAre("DamageBonus", "Damage", "HpBonus", "Health", "starting_boost", "Head start", "super_shot", "Super shot"));
    EXPECT_THAT(talents->UnlockedSkills(), ElementsAre(testing::Key("starting_boost"), testing::Key("super_shot")));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(TalentsTest, FollowTheRules)
{
    // Writes the stored indices directly, past all prices and conditions. Everything up to the
    // given index then counts as learned.
    auto set = [&](std::int16_t perk, std::int16_t skill) { Change([&](UserData& player) { player.TalentsUserData = {perk, skill}; }); };
    auto statistics = hero->GetHeroInitialStatisticsCopy();
    int sprint = hero->GetHeroStatValue(PerkType::Sprint), health = hero->GetHeroHp();
    EXPECT_EQ(sprint, statistics.Sprint.Value);

    set(6, -1);
    // Index 6 covers the first seven perks, whose sprint bonuses come to 4.
    EXPECT_EQ(hero->GetHeroStatValue(PerkType::Sprint), sprint + 4);
    auto modified = talents->GetModifiedStatisticsBasedOnTalents(statistics);
    EXPECT_EQ(modified.Sprint.Value, sprint + 4);
    EXPECT_EQ(modified.HpBonus.Value, statistics.HpBonus.Value) << "health perks strengthen the team, not this figure";
    EXPECT_EQ(hero->GetHeroHp(), health + 5);

    set(0, 9);
    // A half goes to the even whole number, so 49.5 becomes 50 while 48.5 would become 48.
    EXPECT_EQ(hero->GetHeroHp(), 50) << "49.5, to the even neighbour";
    // Indices 0 to 9 make ten skills. These are all there are, so no locked one is found.
    EXPECT_EQ(talents->UnlockedSkills().size(), 10);
    EXPECT_FALSE(talents->TryGetFirstLockedSkill());
    set(-1, -1);
    // Taking the talents away must bring back the first value, which shows that bonuses are
    // computed from the stored indices and not added up for good.
    EXPECT_EQ(hero->GetHeroHp(), health);
    EXPECT_FALSE(talents->IsSkillUnlocked("starting_boost"));

    // Tries both sides of the limit: one played tournament is not enough, the second opens the
    // talents.
    for (int cups : {1, 2}) {
        Change([&](UserData& player) { player.TournamentUserData->PlayedTournamentsCount = cups; });
        EXPECT_EQ(talents->AreTalentsUnlocked(), cups == 2);
    }
}

TEST_F(TalentsTest, KeepTheirPriceWhenTheyAreRefused)
{
    // The token pays for the first skill, so only the missing connection can be the reason for the
    // refusal.
    Win(RewardId::CurrencySkillTokens, 1);
    auto before = Has();
    game.Resolve<Backend::BackendModel>().HasConnection.SetValue(false);
    EXPECT_FALSE(Wait(talents->TryPurchaseSkillAsync(talents->AllSkills()[0])));
    EXPECT_EQ(Has(), before);
    // The visible amount has to be back at its old value as well, not only the stored one.
    EXPECT_EQ(Sees(), before);
    EXPECT_FALSE(talents->IsSkillUnlocked("starting_boost"));
    EXPECT_THAT(neighbours.tooltips, testing::SizeIs(1));
}

}  // namespace
