/*
 * Compares the live state with the saved JSON, then a reported diff with one computed from the
 * copy made before the call, and last examines the state itself.
 */
#include "tests/backend_rules/rules_test.h"

#include "tests/support/sound_state.h"

void RulesTest::CheckState(const UserData& before, const BackendResponse<>& answer)
{
    // A call may leave the store without a player, and State() would then dereference null.
    if (!store.live) return;
    auto& state = State();
    EXPECT_EQ(Engine::ToJson(state), store.saved) << "the live state is not the saved one";
    if (answer.UserDataDiff) {
        auto changes = Tarnwick::Pellaro::BackendLogic::UserDataHelper::CreateDiff(before, state);
        EXPECT_EQ(Engine::ToJson(*answer.UserDataDiff), Engine::ToJson(changes)) << "the response reports other changes than were made";
    }
    SoundState::Expect(state);
}
