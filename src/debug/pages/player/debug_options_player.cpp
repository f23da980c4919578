/*
 * Shows the player's id, previews a level-up with fixed example rewards, and wipes the player. The
 * preview makes no request; the reset is a chain of steps in which the backend comes first and
 * quitting last.
 */
#include "debug/pages/player/debug_options_player.h"

#include "engine/files/preferences.h"
#include "engine/window/application.h"
#include "meta/player/profile/player_facade.h"
#include "screens/popup_queue/level_up_window.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

using BackendModel::Rewards::RewardId;

DebugOptions_Player::DebugOptions_Player()
    : PlayerPage("Player", In<Game::MenuState, Game::MatchGameState, Game::IngameTutorialState>()),
      levelUp_{.PlainRewards = {{RewardId::CurrencySc, 200, {}, {}}}, .LootBoxes = {{"Common", {{RewardId::CurrencyHc, 30, {}, {}}}}}}
{
    Reading("PlayerId", [] {
        auto* player = Resolve<Player::PlayerFacade>(true);
        return player ? player->PlayerId() : "";
    });
    Button("ShowLevelUp", this, &DebugOptions_Player::ShowLevelUp);
    Button("ResetProgressAndQuit", this, &DebugOptions_Player::ResetProgressAndQuit);
}

Engine::Task<> DebugOptions_Player::ShowLevelUp()
{
    auto* ui = Resolve<UI::UiFacade>();
    if (!ui) co_return;
    // The counters are held until this goes out of scope, which the wait at the end puts off until
    // the window has closed.
    PreviewedRewards given(levelUp_, Rewards::RewardSources::LevelUp);
    auto provider = std::make_shared<Player::RewardsProvider>();
    *provider = {given.Results(), levelUp_.LootBoxes, true, levelUp_.RewardId};
    ui->ShowWindow<UI::LevelUpWindow>({2, provider});
    co_await ui->WaitUntilClosed<UI::LevelUpWindow>();
}

// Deletes nothing on this device unless the rules have deleted the player.
Engine::Task<> DebugOptions_Player::ResetProgressAndQuit()
{
    auto answer = co_await Call(BackendModel::DebugConstants::DeletePlayerMethodName, BackendModel::EmptyParameters(), LockUi::Silent);
    // Call has logged the backend's own message by now. Leaving here keeps the local data, so the
    // reset can be tried again.
    if (answer.IsError) co_return Halvene::Log::Error("Failed! Try later...");
    if (auto* storage = Resolve<StorageFacade>()) storage->ClearAllData();
    Engine::Preferences::Current().Clear();
    // Flush comes before Quit, so that the emptied preferences are written before the application
    // ends.
    Engine::Preferences::Current().Flush();
    Engine::Application::Current().Quit();
}

}  // namespace Tarnwick::Pellaro::DebugOptions
