/*
 * Sends one reward, edited field by field on the page, to the backend and then shows what the
 * answer contains, not what was typed in. The page starts with 10 CurrencySc.
 */
#pragma once
#include "debug/pages/player/player_page.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Gives the player any reward, as the game would.
class DebugOptions_Rewards final : public PlayerPage {
public:
    DebugOptions_Rewards() : PlayerPage("Rewards", In<Game::MenuState, Game::MatchGameState>())
    {
        Value("RewardId", reward_.RewardId);
        Value("Amount", reward_.Amount, {.order = 1});
        Value("Parameter1", reward_.Parameter1, {.order = 2});
        Value("Parameter2", reward_.Parameter2, {.order = 3});
        Button("Provide", this, &DebugOptions_Rewards::Provide, 10);
    }

private:
    Engine::Task<> Provide()
    {
        using namespace BackendModel::Rewards;
        auto answer = co_await Call<AllRewardsData>(RewardConstants::Debug_ProvideRewardMethodName,
                                                    Debug_ProvideRewardsParameters({reward_}), LockUi::Visible);
        // The facade is resolved after the wait, as it may have been replaced meanwhile. An error
        // leaves it null, so answer.Data is read only for a successful call.
        auto* rewards = answer.IsError ? nullptr : Resolve<Rewards::RewardsFacade>();
        if (rewards) co_await rewards->ProvideRewardsWithView(*answer.Data, "Debug", Rewards::AccrualType::None);
    }

    Rewards::RewardData reward_{Rewards::RewardId::CurrencySc, 10, {}, {}};
};

}  // namespace Tarnwick::Pellaro::DebugOptions
