/*
 * Takes the player from the start of the game to a usable backend: platform sign-in, backend
 * login, version check, then loading of the player's data. Each stage returns whether it succeeded
 * and writes what it learned to the shared model, which the next stages read. Only when all are
 * through does TryLogInAsync announce the connection and the ready backend.
 */
#include "backend/start/backend_service.h"

#include "backend/calls/backend_constants.h"
#include "backend/login/game_services.h"
#include "backend/login/login_controller.h"
#include "data/records/general/messages.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

#include <charconv>

namespace Tarnwick::Backend {

using Engine::Task;
using Halvene::Core;
using Halvene::Log;

Task<> BackendService::TryLogInAsync()
{
    model_.IsLoggingIn = true;
    co_await TakeStep([this] { return Enter(); }, screens_);
    // Enter also returns true for an outdated game, so this check is needed before the backend is
    // announced as ready.
    if (IsTooOld()) co_return screens_.ShowForceUpdate();
    model_.IsLoggingIn = false;
    SetSafely(model_.HasConnection, true);  // first, since many features make calls as soon as the backend is ready
    SetSafely(model_.IsBackendReady, true);
}

Task<bool> BackendService::Enter()
{
    // The result is ignored, so a player without a platform account can still log in. It comes
    // first because LinkPlatformAccount links only if the platform is already signed in.
    if (auto* platform = Core::GetService<Halvene::GameServices::IGameServicesService>()) co_await platform->LogIn();
    if (!co_await LogIn()) co_return false;
    co_return IsTooOld() || co_await LoadPlayer();
}

Task<bool> BackendService::LogIn()
{
    auto player = co_await Core::GetService<Halvene::GameBackend::IGameBackendLoginService>()->LogInAsync();
    if (!player) {
        auto& [code, message] = *player.error;
        // The code decides only how severe the log entry is; the step fails either way.
        if (Halvene::PlayFab::PlayFabLoginController::RetryWorthCode(code)) Log::WarningFormat("The player cannot log in: {0}", message);
        else Log::ErrorFormat("The player cannot log in, and trying again will hardly help: {0}", message);
        co_return false;
    }
    co_await links_.LinkPlatformAccount();
    model_.PlayerId = player.result.PlayFabId;
    // Missing title data becomes an empty map, which DefineCodeVersions then rejects.
    model_.TitleData = player.result.TitleData.value_or(Halvene::PlayFab::Records());
    co_return DefineCodeVersions();
}

bool BackendService::DefineCodeVersions()
{
    auto stable = ReadTitleNumber("StableCodeVersion"), minimum = ReadTitleNumber("MinimumCodeVersion");
    // Both numbers are checked before either is stored, so the model does not get one without the
    // other.
    if (!stable || !minimum) {
        Log::Error("The backend does not say which versions of the game it answers.");
        return false;
    }
    model_.StableCodeVersion = *stable;
    model_.MinimumCodeVersion = *minimum;
    return true;
}

std::optional<int> BackendService::ReadTitleNumber(const std::string& key) const
{
    auto found = model_.TitleData.find(key);
    if (found == model_.TitleData.end()) return std::nullopt;
    auto& text = found->second;
    int number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be a number that fits an int: "12" gives 12, while "12a", " 12" and an
    // empty text give nothing.
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

// With a minimum of 12, a game of version 11 is too old and one of version 12 is not.
bool BackendService::IsTooOld() const { return model_.MinimumCodeVersion > BackendConstants::CodeVersion; }

Task<bool> BackendService::LoadPlayer()
{
    co_await storage_.Initialize({});
    co_await storage_.LoadDataToConsumerAsync(BackendModel::SaveKey, model_, model_, {});
    using namespace Tarnwick::BackendModel;
    auto answer = co_await calls_.CallMethod<StartClientResponse>("ApplicationStartClient", std::make_shared<StartClientParameters>());
    // An answer without user data counts as a failure even if it reports no error.
    if (answer.IsError || !answer.Data || !answer.Data->UserData) {
        Log::ErrorFormat("The player cannot be loaded: {0}", answer.Message.value_or(""));
        co_return false;
    }
    // Comes after the saved data was loaded into the model, so the backend's state prevails.
    SetSafely(model_.UserData, answer.Data->UserData);
    co_return true;
}

}  // namespace Tarnwick::Backend
