/*
 * Buys perks and skills and checks the answer, the price paid and the last unlocked index. Both
 * kinds share Check(), which is told the request type, the rule's name, the index field and the
 * currency. The cases of a test share one player, so Check() sets index, level and amount before
 * each request.
 */
#include "tests/backend_rules/rules_test.h"

using namespace Tarnwick::BackendModel::Talents;

namespace {

struct TalentsRulesTest : RulesTest {
    // An empty message means that the purchase succeeds. The code cannot tell, since some refusals
    // have code 0.
    struct Case {
        int lastIndex, level, owned;  // what the player has
        int index;                    // what the player buys
        std::string message;          // of a refusal
        int code;
        int left;
    };
    template <class Parameters>
    void Check(const Case& test, const std::string& name, std::int16_t TalentsUserData::* lastIndex, const char* item)
    {
        SCOPED_TRACE(name + " " + std::to_string(test.index) + " " + test.message);
        (*State().TalentsUserData).*lastIndex = static_cast<std::int16_t>(test.lastIndex);
        State().PlayerUserData->Level = test.level;
        auto player = Document();
        rules.inventory.SetAmount(player, item, test.owned);
        // Saves the prepared values, so that the saved and the live state agree before the
        // request.
        store.ReplaceUserData(store.live);

        auto answer = Call(name, Parameters(test.index));
        EXPECT_EQ(answer.IsError, !test.message.empty());
        EXPECT_EQ(answer.Message.value_or(""), test.message);
        EXPECT_EQ(answer.ErrorCode, test.code);
        EXPECT_EQ(Amount(item), test.left);
        // A refusal must leave the index where it was.
        EXPECT_EQ((*State().TalentsUserData).*lastIndex, answer.IsError ? test.lastIndex : test.index);
    }
};

TEST_F(TalentsRulesTest, ArePurchasedInOrder)
{
    StartNewPlayer();
    // Perk 1 costs 5, so 9 leave 4. Perk 3 needs level 1, and once that is reached 9 are still too
    // few. An index of -7 counts like -1, as nothing unlocked, so perk 0 can be bought.
    for (auto& test : std::initializer_list<Case>{
             {-1, 0, 0, 0, "", 0, 0},
             {0, 0, 9, 1, "", 0, 4},
             {0, 0, 99, 2, "Wrong order of unlocking", 1, 99},
             {1, 0, 99, 1, "Wrong order of unlocking", 1, 99},
             {-1, 0, 99, -1, "Wrong order of unlocking", 1, 99},
             {2, 0, 99, 3, "Required level is not reached", 1, 99},
             {2, 1, 9, 3, "Not enough currency", 1, 9},
             {-7, 0, 9, 0, "", 0, 9},  // as a damaged save may have it
             {52, 20, 725, 53, "", 0, 0},
             {53, 20, 999, 54, "Index is bigger than max possible index", 1, 999},
         })
        Check<PurchasePerkParameters>(test, "TalentsPurchasePerk", &TalentsUserData::LastUnlockedPerkIndex, "SoftCurrency");
    // Skill 0 costs 1 token. Skill 3 needs level 4 and 5 tokens: 4 are refused, 5 leave 0.
    for (auto& test : std::initializer_list<Case>{
             {-1, 0, 3, 0, "", 0, 2},
             {-1, 0, 3, 1, "Wrong order of unlocking", 1, 3},
             {-7, 0, 3, 0, "", 0, 2},
             {2, 3, 9, 3, "Required level is not reached", 1, 9},
             {2, 4, 4, 3, "Not enough currency", 0, 4},
             {2, 4, 5, 3, "", 0, 0},
             {9, 20, 99, 10, "Skill index is bigger than max possible", 0, 99},
         })
        Check<PurchaseSkillParameters>(test, "TalentsPurchaseSkill", &TalentsUserData::LastUnlockedSkillIndex, "SkillTokens");
}

TEST_F(TalentsRulesTest, TellTheirPrice)
{
    StartNewPlayer();
    State().TalentsUserData->LastUnlockedPerkIndex = 0;
    EXPECT_EQ(Call<PurchasePerkResponseData>("TalentsPurchasePerk", PurchasePerkParameters(1)).Data->ConsumedSc, 5);
}

TEST_F(TalentsRulesTest, DevelopersUnlockAll)
{
    StartNewPlayer();
    Call("Debug_TalentsUnlockAllPerksAndSkills");
    // The last indexes there are: the purchase test has 54 and 10 refused as too big.
    EXPECT_EQ(State().TalentsUserData->LastUnlockedPerkIndex, 53);
    EXPECT_EQ(State().TalentsUserData->LastUnlockedSkillIndex, 9);
}

}  // namespace
