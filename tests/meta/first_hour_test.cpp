/*
 * Plays up to 60 matches as a new player who levels up, improves cards and buys talents whenever
 * possible. After each match, each card and each round of purchases, ExpectToAgree compares what
 * the features show with the record the backend rules have written. This finds features that drift
 * away from the rules over a long run, which tests of single actions miss. The random choices have
 * a fixed start value, so each run takes the same course.
 */
#include "meta/economy/energy/energy_installer.h"
#include "meta/game/time/time_installer.h"
#include "tests/meta/player_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
using BackendModel::MatchResult;
using Characters::CharacterItem;

namespace {

// A new player tries everything possible, again and again.
struct FirstHourTest : PlayerTest {
    // The references to cards, team and talents are bound before this body runs, so the base class
    // has to provide those features already.
    FirstHourTest()
    {
        Install<TimeInstaller>();
        Install<Energy::EnergyInstaller>();
        Begin();
    }

    // Wins three matches of four, as Below(0, 4) gives 0 to 3 and only 0 loses. Rewards are
    // unlocked right away, because ExpectToAgree wants the counters to show the full amounts.
    void PlayMatch()
    {
        auto& matches = Get<Match::MatchFacade>();
        int rounds = static_cast<int>(Get<Tournament::TournamentFacade>().GetTournamentToPlayBalancing().MatchesBalances.size());
        bool isWon = chance.Below(0, 4) > 0;
        Wait(matches.HandleMatchResultAsync({round, isWon ? MatchResult::Win : MatchResult::Lose, 5, {}}));
        for (auto& reward : matches.LastProvidedRewards()->RewardResults) reward.UnlockVisualQty(false);
        // A win leads to the next round; a defeat or a win in the last round starts a new cup.
        // With three rounds, wins go 0, 1, 2 and back to 0.
        round = isWon && round + 1 < rounds ? round + 1 : 0;
    }
    // Ends only because each ShowLevelUp takes at least one level off the pending ones.
    void GrowUp()
    {
        auto& player = Get<Player::PlayerFacade>();
        while (player.PendingLevelUps() > 0) Wait(player.ShowLevelUp());
    }
    void ImproveCards()
    {
        // Works on a copy of the list, because merging removes cards from the collection while the
        // loop runs.
        std::vector<CharacterItem> owned;
        for (auto& [index, card] : cards.AllCharacterItems()) owned.push_back(card);
        for (auto& card : owned) {
            if (!cards.TryGetCharacterItem(card->Index())) continue;  // merged away
            if (cards.CanUpgrade(*card)) EXPECT_TRUE(Wait(cards.TryUpgradeAsync(card, cards.GetMaxUpgradeData(*card).LevelsToUpgrade)));
            // Besides the best cards, about one in five of the others is put into the team too.
            // This happens before merging, so cards in a slot also get upgraded or merged away.
            if (team.IsItemBestOptionToEquip(*card) || chance.Below(0, 5) == 0) team.AssignItemToSlot(card);
            if (cards.IsItemPossibleToMerge(*card)) EXPECT_TRUE(Wait(cards.TryMergeCharacters(card, OthersFor(*card))));
            ExpectToAgree();
        }
    }
    // Collects other cards of the same type and rarity, up to the number a merge needs besides the
    // card itself: if three are required, two are returned. There can be fewer, so callers ask
    // IsItemPossibleToMerge first.
    std::vector<CharacterItem> OthersFor(const Characters::CharacterItemFacade& card)
    {
        std::vector<CharacterItem> others;
        for (auto& [index, other] : cards.AllCharacterItems())
            if (other.get() != &card && other->CharacterType() == card.CharacterType() && other->Rarity() == card.Rarity() &&
                std::ssize(others) + 1 < cards.GetCardsRequiredToMergeForCharacter(card))
                others.push_back(other);
        return others;
    }
    // Each pointer is null once nothing of its kind is locked. The perk's purchase is finished
    // before the skill is checked, so the skill is judged by what is left to spend.
    void Learn()
    {
        auto* perk = talents.TryGetFirstLockedPerk();
        auto* skill = talents.TryGetFirstLockedSkill();
        if (perk && talents.CanBeUnlocked(*perk)) EXPECT_TRUE(Wait(talents.TryPurchasePerkAsync(*perk)));
        if (skill && talents.CanBeUnlocked(*skill)) EXPECT_TRUE(Wait(talents.TryPurchaseSkillAsync(*skill)));
    }

    // Compares what the features show with what the backend rules have stored
    void ExpectToAgree()
    {
        auto& player = Player();
        Amounts written;
        // Each known item starts at zero, as the stored list may lack items the player has none
        // of. Without this the maps would differ in their keys.
        for (auto& [id, amount] : Has()) written[id] = 0;
        for (auto& item : player.InventoryUserData->ItemsData) written[item.Id] = item.Amount;
        EXPECT_EQ(Has(), written);
        EXPECT_EQ(Sees(), written);

        auto& profile = Get<Player::PlayerFacade>();
        EXPECT_EQ(profile.Level().QtyValue(), player.PlayerUserData->Level);
        EXPECT_EQ(profile.PendingLevelUps(), std::ssize(*player.PlayerUserData->PendingLevelsToReward));
        EXPECT_EQ(Get<Tournament::TournamentFacade>().PlayedTournaments(), player.TournamentUserData->PlayedTournamentsCount);

        auto& writtenCards = player.CharacterItemsUserData->Data;
        // Equal sizes together with a match for each stored entry mean that the feature has no
        // extra card.
        EXPECT_EQ(cards.AllCharacterItems().size(), writtenCards.size());
        for (auto& entry : writtenCards) {
            auto card = cards.TryGetCharacterItem(entry.ItemIndex);
            // Leaves only this method when a card is missing; the loop over the matches then stops
            // by HasFailure.
            ASSERT_TRUE(card);
            EXPECT_EQ(std::tuple(card->CharacterId(), card->Rarity(), card->Level().QtyValue()),
                      std::tuple(entry.CharacterId, entry.Rarity, entry.Level));
        }
        int power = 0;
        for (auto& slot : team.AllSlots())
            if (auto& card = slot.Card.Value()) {
                // Compares the card objects and not their values, so a slot that still holds a
                // card merged away is noticed.
                EXPECT_EQ(cards.TryGetCharacterItem(card->Index()), card);
                power += card->GetPower();
            }
        EXPECT_EQ(team.TeamPower().Value(), power);

        for (auto& perk : talents.AllPerks())
            EXPECT_EQ(perk.IsUnlocked().Value(), perk.Index() <= player.TalentsUserData->LastUnlockedPerkIndex);
        for (auto& skill : talents.AllSkills())
            EXPECT_EQ(skill.IsUnlocked().Value(), skill.Index() <= player.TalentsUserData->LastUnlockedSkillIndex);
        auto& outfits = Get<Outfits::OutfitsFacade>();
        auto isUnlocked = [&](auto& outfit) { return outfits.IsUnlocked(outfit.Id()); };
        EXPECT_EQ(std::ranges::count_if(outfits.Outfits(), isUnlocked), std::ssize(player.VanityItemsUserData->ItemsData));
    }

    Engine::Random chance{1};
    int round = 0;  // of the current cup
    Characters::CharactersFacade& cards = Get<Characters::CharactersFacade>();
    Team::TeamFacade& team = Get<Team::TeamFacade>();
    Talents::TalentsFacade& talents = Get<Talents::TalentsFacade>();
};

TEST_F(FirstHourTest, KeepsFeaturesInLineWithTheRules)
{
    // Stops after the first match with a failure, since later ones would mostly repeat it.
    for (int match = 0; match < 60 && !HasFailure(); ++match) {
        SCOPED_TRACE(match);
        PlayMatch();
        GrowUp();
        ExpectToAgree();
        ImproveCards();
        Learn();
        ExpectToAgree();
        Step(1, 60);
    }
    // Makes sure the player really got somewhere; otherwise features and rules could agree simply
    // because nothing had happened.
    EXPECT_GE(Player().PlayerUserData->Level, 3);
    EXPECT_GE(talents.UnlockedSkills().size(), 3u);
    EXPECT_GT(team.GetTeamHp(), Get<Hero::HeroFacade>().GetHeroHp());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
