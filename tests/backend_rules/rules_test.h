// Calls rules by name, as the game does, with a clock that stands still and seeded random draws. Checks after every call that the player's
// state is valid and that the response's diff contains what has changed.
#pragma once
#include "backend_rules/backend_rules.h"
#include "data/records/general/random_helper.h"
#include "data/records/player_state/user_data_helper.h"
#include "tests/support/player_states.h"
#include "tests/support/world.h"

using Tarnwick::Backend::BackendResponse;
using Tarnwick::Pellaro::BackendLogic::UserData;

// As the player's state counts time.
constexpr Engine::Ticks second = Engine::ticksPerSecond, hour = 3600 * second, day = 24 * hour;

struct MemoryPlayerStore final : Tarnwick::Pellaro::BackendLogic::IPlayerStore {
    std::string GetPlayerId() const override { return playerId; }
    std::shared_ptr<UserData> GetUserData() const override { return live; }
    void ReplaceUserData(const std::shared_ptr<UserData>& data) override
    {
        live = data;
        saved = Engine::ToJson(*data);
    }
    void Restart()  // from what was saved
    {
        if (!saved.empty()) live = std::make_shared<UserData>(Engine::FromJson<UserData>(saved));
    }

    std::string playerId = "player";
    std::shared_ptr<UserData> live;
    std::string saved;
};

struct RulesTest : WorldTest {
    RulesTest()
    {
        Tarnwick::BackendModel::RandomHelper::Seed(1);
        rules.functions.SetDebugTooling(true);
    }

    // A new player as after the first start of the game, or one who has everything.
    void StartNewPlayer() { ASSERT_FALSE(Call("ApplicationStartClient").IsError); }
    void StartRichPlayer() { store.ReplaceUserData(std::make_shared<UserData>(PlayerStates::Rich())); }

    template <class Data = void>
    BackendResponse<Data> Call(const std::string& name, const Tarnwick::BackendModel::RequestParameters& parameters)
    {
        auto before = store.live ? Tarnwick::Pellaro::BackendLogic::UserDataHelper::CreateCopy(State()) : UserData();
        auto answer = Engine::FromJson<BackendResponse<Data>>(rules.functions.Run(name, &parameters));
        CheckState(before, answer);
        return answer;
    }
    template <class Data = void> BackendResponse<Data> Call(const std::string& name)
    {
        return Call<Data>(name, Tarnwick::BackendModel::EmptyParameters());
    }

    // For operations that features offer to each other.
    Tarnwick::Pellaro::BackendLogic::UserDataResource Document() { return {store.playerId, store.live}; }
    UserData& State() { return *store.live; }
    int Amount(std::string_view id) { return rules.inventory.GetCurrentAmount(Document(), id); }
    void SetAmount(std::string_view id, int amount)
    {
        auto player = Document();
        rules.inventory.SetAmount(player, id, amount);
    }

    void CheckState(const UserData& before, const BackendResponse<>& answer);

    Engine::Ticks now = 639'000'000'000'000'000;  // in the year 2025
    MemoryPlayerStore store;
    Tarnwick::Pellaro::BackendLogic::BackendRules rules{store, [this] { return now; }};
};
