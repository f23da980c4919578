/*
 * Sends Graph requests one after another and invites friends in batches. GraphRequest hands the
 * newest request, kept in lastRequest_, to AskAfter as the one to wait for, and puts the new one
 * in its place, so that they form a chain. AskAfter turns failures into a GraphAnswer with an
 * error, so a failed request does not stop the next. Invite calls sdk_ directly, outside this
 * chain.
 */
#include "publisher/social/facebook.h"

#include "engine/text/utf8.h"
#include "framework/json/json_parser.h"

#include <algorithm>
#include <utility>

namespace Halvene::VantakitPlugins {

using Engine::Task;
using Serialization::Json::GetPropertyTreeFromJson;

namespace {
constexpr std::size_t longestTitle = 50, mostRecipients = 50;  // the network's limits for one request

std::vector<std::string> TakeFirst(std::vector<std::string>& users)
{
    auto end = users.begin() + static_cast<std::ptrdiff_t>(std::min(users.size(), mostRecipients));
    std::vector<std::string> first(users.begin(), end);
    users.erase(users.begin(), end);
    return first;
}

bool IsSent(const std::string& answer)
{
    auto tree = GetPropertyTreeFromJson(answer);
    return tree->ContainsKey("request") && !tree->ContainsKey("cancelled");
}
}  // namespace

Task<GraphAnswer> Facebook::GraphRequest(GraphCall call)
{
    lastRequest_ = AskAfter(std::exchange(lastRequest_, std::nullopt), std::move(call));
    return *lastRequest_;
}

Task<GraphAnswer> Facebook::AskAfter(std::optional<Task<GraphAnswer>> previous, GraphCall call)
{
    if (previous) co_await *previous;
    try {
        auto text = co_await sdk_.Ask(call);
        if (text.empty()) co_return GraphAnswer{.error = "FB_RESULT_IS_EMPTY"};
        auto value = GetPropertyTreeFromJson(text);
        if (value->ContainsKey("error")) co_return GraphAnswer{.error = text};
        co_return GraphAnswer{.value = value};
    } catch (const std::exception& error) {
        co_return GraphAnswer{.error = error.what()};
    }
}

Task<std::optional<std::string>> Facebook::GetUserName()
{
    auto answer = co_await GraphRequest({.path = "me?fields=name"});
    // The player may have logged out while the request was under way. An answer without a name
    // gives an empty text instead of nullopt.
    if (!answer.value || !sdk_.IsLoggedIn()) co_return std::nullopt;
    auto name = answer.value->GetProperty("name");
    co_return name ? name->Value() : "";
}

Task<bool> Facebook::Invite(Invitation invitation)
{
    // The title is cut after decoding, because a cut between bytes could split a letter.
    auto title = Engine::EncodeUtf8(Engine::DecodeUtf8(invitation.subject).substr(0, longestTitle));
    // 120 users make requests for 50, 50 and 20, and an empty list still makes one. The first
    // request that is not sent ends the loop, but those before it have already gone out.
    do {
        AppRequest request{title, invitation.inviteMessage + invitation.inviteLink, TakeFirst(invitation.toFacebookUsers)};
        if (!IsSent(co_await sdk_.Send(request))) co_return false;
    } while (!invitation.toFacebookUsers.empty());
    co_return true;
}

}  // namespace Halvene::VantakitPlugins
