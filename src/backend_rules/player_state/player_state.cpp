/*
 * Runs changes on the live player state as transactions. A guard copies the state before the steps
 * run and puts it back if they throw or report an error; on success the state is saved first and
 * the guard released last.
 */
#include "backend_rules/player_state/player_state.h"

#include "data/records/player_state/user_data_helper.h"

namespace Tarnwick::Pellaro::BackendLogic {

namespace {
// Restores the state, within the same instance, unless Keep is called.
class Guard {
public:
    explicit Guard(UserData& live) : live_(live), previous_(UserDataHelper::CreateCopy(live)) {}
    Guard(const Guard&) = delete;
    Guard& operator=(const Guard&) = delete;
    ~Guard() { PutBack(); }
    const UserData& Previous() const { return previous_; }
    void Keep() { isOver_ = true; }
    void PutBack()
    {
        // The flag lets this run once, so the destructor cannot restore again from a copy that was
        // already moved away.
        if (!std::exchange(isOver_, true)) live_ = std::move(previous_);
    }

private:
    UserData& live_;
    UserData previous_;
    bool isOver_ = false;
};
}  // namespace

UserDataResource PlayerState::Read() const
{
    UserDataResource userData{store_.GetPlayerId(), store_.GetUserData()};
    // Done before the guard takes its copy, so added records are not in the diff and survive a
    // rollback.
    if (userData.Data) UserDataHelper::FillAbsentRecords(*userData.Data);
    return userData;
}

BackendResponse<> PlayerState::ReadAndWriteUserData(const Step& step) const
{
    auto userData = Read();
    if (!userData.Data) return BackendResponse<>::Fail("The player has no data yet", 1);
    Guard guard(*userData.Data);
    auto answer = step(userData);
    if (answer.IsError) guard.PutBack();
    store_.ReplaceUserData(userData.Data);
    if (answer.IsError) return answer;
    // Released only after saving, so that an exception from the store also restores the state.
    guard.Keep();
    return BackendResponse<>::Ok(UserDataHelper::CreateDiff(guard.Previous(), *userData.Data));
}

std::shared_ptr<UserData> PlayerState::StartUserData(const StartStep& onNewUser, const StartStep& onLogin) const
{
    auto userData = Read();
    bool isNew = !userData.Data;
    if (isNew) userData.Data = std::make_shared<UserData>();
    Guard guard(*userData.Data);
    if (isNew) onNewUser(userData);
    onLogin(userData);
    store_.ReplaceUserData(userData.Data);
    guard.Keep();
    return userData.Data;
}

}  // namespace Tarnwick::Pellaro::BackendLogic
