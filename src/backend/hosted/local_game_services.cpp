/*
 * Plays the part of the platform's sign-in with one player from a file. Authenticate must succeed
 * before RequestServerSideAccess gives out a code, and Redeem turns that code back into the
 * player's identifier. Enter changes the player and writes the choice to the file.
 */
#include "backend/hosted/local_game_services.h"

#include "engine/files/files.h"
#include "engine/flows/waits.h"
#include "engine/values/guid.h"
#include "framework/json/json.h"

namespace Halvene::GameServices {

using Engine::Task;
namespace Json = Serialization::Json;

LocalGameServicesPlatform::LocalGameServicesPlatform() : file_(Engine::Directories::Current().persistent / "platform_player.json")
{
    file_.Read([this](std::string_view text) { player_ = *Json::DeserializeFromString<Player>(text); });
}

void LocalGameServicesPlatform::Enter(Player player)
{
    player_ = std::move(player);
    // The new player has to pass Authenticate, even if the last one was signed in.
    isAuthenticated_ = false;
    file_.Write(Json::SerializeToString(player_));
}

Task<SignInStatus> LocalGameServicesPlatform::Authenticate(Manner)
{
    // Waits for a frame even with Seconds at 0, so the answer does not come at once.
    co_await Engine::NextFrame{};
    if (Seconds > 0) co_await Engine::Delay(Seconds);
    isAuthenticated_ = !player_.id.empty();
    co_return isAuthenticated_ ? SignInStatus::Success : SignInStatus::Canceled;
}

Task<std::string> LocalGameServicesPlatform::RequestServerSideAccess(bool)
{
    co_await Engine::NextFrame{};
    if (Seconds > 0) co_await Engine::Delay(Seconds);
    if (!isAuthenticated_) co_return "";
    auto code = Engine::Guid::New().ToText();
    // Bound to the player of this moment: a later Enter does not change whose code it is.
    codes_.emplace(code, player_.id);
    co_return code;
}

std::optional<std::string> LocalGameServicesPlatform::Redeem(const std::string& code)
{
    // Taking the entry out makes a code work once; a second try finds nothing.
    auto player = codes_.extract(code);
    if (!player) return std::nullopt;
    return std::move(player.mapped());
}

}  // namespace Halvene::GameServices
