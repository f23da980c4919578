// The one way in which rules change the player's state.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "engine/actions/action.h"

namespace Tarnwick::Pellaro::BackendLogic {

using Backend::BackendResponse;

class PlayerState {
public:
    explicit PlayerState(IPlayerStore& store) : store_(store) {}

    // Runs the step on the live state, saves it, and answers with what has changed. All or nothing: when the step throws or refuses,
    // the state is as it was before.
    using Step = Engine::Action<BackendResponse<>(UserDataResource&)>;
    BackendResponse<> ReadAndWriteUserData(const Step& step) const;

    // The same for the start of the game: makes the state of a player who has none, and compares nothing.
    using StartStep = Engine::Action<void(UserDataResource&)>;
    std::shared_ptr<UserData> StartUserData(const StartStep& onNewUser, const StartStep& onLogin) const;

private:
    UserDataResource Read() const;  // with every record, whatever the save had

    IPlayerStore& store_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic
