// What the features do when a player starts the game. Hooks run in the order of these enumerations, whichever was added first.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "engine/actions/action.h"

#include <map>

namespace Tarnwick::Pellaro::BackendLogic::Application {

// Once in a player's life, before the login hooks.
enum class OnNewUser { Inventory, DailyQuests, SeasonPass, CharacterItems };
// At every start.
enum class OnLogin { Player, Leagues, Inventory, Energy, MatchAi, SeasonPass, DailyQuests, AdsLadder, VanityItems, Tournament };

class StartHooks {
public:
    using Hook = Engine::Action<void(UserDataResource&)>;

    void Add(OnNewUser place, Hook hook) { newUserHooks_[place] = std::move(hook); }
    void Add(OnLogin place, Hook hook) { loginHooks_[place] = std::move(hook); }

    void RunNewUserHooks(UserDataResource& userData) const
    {
        for (auto& [place, hook] : newUserHooks_) hook(userData);
    }
    void RunLoginHooks(UserDataResource& userData) const
    {
        for (auto& [place, hook] : loginHooks_) hook(userData);
    }

private:
    std::map<OnNewUser, Hook> newUserHooks_;
    std::map<OnLogin, Hook> loginHooks_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Application
