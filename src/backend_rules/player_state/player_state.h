// The only way for rules to change the player's state.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "engine/actions/action.h"

namespace Tarnwick::Pellaro::BackendLogic {

using Backend::BackendResponse;

class PlayerState {
public:
    explicit PlayerState(IPlayerStore& store) : store_(store) {}

    // Runs the step on the live state, saves it, and returns what has changed. If the step throws or fails, the state is restored.
    using Step = Engine::Action<BackendResponse<>(UserDataResource&)>;
    BackendResponse<> ReadAndWriteUserData(const Step& step) const;

    // The same for the start of the game. Creates the state of a new player, and returns the whole state.
    using StartStep = Engine::Action<void(UserDataResource&)>;
    std::shared_ptr<UserData> StartUserData(const StartStep& onNewUser, const StartStep& onLogin) const;

private:
    UserDataResource Read() const;  // with all records, even if the save lacked some

    IPlayerStore& store_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic
