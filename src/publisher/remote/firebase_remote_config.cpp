/*
 * Loads key-value texts from the configuration, from a file kept on the device or from a server,
 * in this order of preference. FetchRemoteConfig hands out one common task, Fetch stores the
 * result and raises the events, and Load picks the source. A failed load changes neither the
 * values in memory nor the kept file.
 */
#include "publisher/remote/firebase_remote_config.h"

#include "engine/files/files.h"
#include "engine/flows/waits.h"
#include "engine/network/http_client.h"
#include "engine/time/clock.h"
#include "framework/core/core.h"
#include "framework/json/json.h"
#include "framework/log/log.h"
#include "framework/web/addresses.h"

namespace Halvene::Firebase {

using Engine::Task;
namespace Json = Serialization::Json;

namespace {
// The server's last answer, as cached on this device.
struct KeptAnswer {
    // An answer is reused only for the address it came from, so a changed configuration takes
    // effect at once.
    std::string address;
    Engine::Ticks time = 0;
    RemoteValues values;
    FIELDS(KeptAnswer, address, time, values)
};
std::filesystem::path FileOfAnswer() { return Engine::Directories::Current().cache / "remote_values.json"; }

std::optional<RemoteValues> FindKept(const std::string& address)
{
    constexpr auto minimumFetchInterval = Engine::ticksPerHour;
    try {
        auto text = Engine::ReadFile(FileOfAnswer());
        auto kept = text ? Json::DeserializeFromString<KeptAnswer>(*text) : nullptr;
        // An answer kept at 10:00 is used at 10:59 but no longer at 11:00. A negative age means
        // that the clock was set back; without that check, the answer could stay in use far longer
        // than an hour.
        auto age = kept ? Engine::Clock::Current().UtcNow() - kept->time : 0;
        if (kept && kept->address == address && age >= 0 && age < minimumFetchInterval) return kept->values;
    } catch (const std::exception&) {  // unreadable: the server is asked again
    }
    return std::nullopt;
}

// Handles its own failures, because Load calls it inside a try block: an exception from here would
// discard values that have arrived intact.
void Keep(const std::string& address, const RemoteValues& values)
{
    try {
        Engine::WriteFile(FileOfAnswer(), Json::SerializeToString(KeptAnswer{address, Engine::Clock::Current().UtcNow(), values}));
    } catch (const std::exception& error) {
        Log::WarningFormat("The remote values cannot be kept: {0}", error.what());
    }
}

// Ignores everything but texts, numbers and the like.
RemoteValues Read(std::string_view text)
{
    // A cheap check of the outer shape before parsing: the first character after any blanks must
    // be an opening brace, and a closing one must exist. Empty text and an HTML page fail here.
    auto first = text.find_first_not_of(" \t\r\n");
    if (first == text.npos || text[first] != '{' || text.find_last_of('}') == text.npos)
        throw std::invalid_argument("this is no JSON object");
    auto tree = Json::GetPropertyTreeFromJson(text);
    RemoteValues values;
    for (auto& [key, value] : tree->Properties())
        if (!value.IsNull()) values.emplace(key, value.Value());
    return values;
}
}  // namespace

std::shared_ptr<FirebaseRemoteConfig> FirebaseRemoteConfig::Shared()
{
    // Being weak, this does not keep the object alive. After the last user has let go, the next
    // call creates a new one without values.
    static std::weak_ptr<FirebaseRemoteConfig> shared;
    auto config = shared.lock();
    if (!config) shared = config = std::make_shared<FirebaseRemoteConfig>();
    return config;
}

Task<bool> FirebaseRemoteConfig::FetchRemoteConfig()
{
    // Callers during a running fetch share its result instead of sending a second request.
    if (pending_) return pending_->Task();
    Engine::Completion<bool> answer;
    pending_ = answer;
    Fetch(answer).Forget();
    return answer.Task();
}

Task<> FirebaseRemoteConfig::Fetch(Engine::Completion<bool> answer)
{
    auto loaded = co_await Load();
    // Cleared before the events and the answer, so that whoever reacts to them can start a new
    // fetch instead of receiving the finished one.
    pending_.reset();
    if (loaded) {
        values_ = std::move(*loaded);
        LoadingSucceeded.Raise(values_);
    } else LoadingFailed.Raise();
    // Comes last: when the callers continue, the values are in place and the event handlers have
    // been called.
    answer.Complete(loaded.has_value());
}

Task<std::optional<RemoteValues>> FirebaseRemoteConfig::Load()
{
    auto settings = Core::Config().GetDeserializedPropertyTree<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode::ConfigKey);
    auto address = settings->address;
    // Even configured or kept values arrive no earlier than the next frame, so a caller can still
    // subscribe to the events right after it has asked for the fetch.
    co_await Engine::NextFrame{};
    // If the address does not pass this check, no request is sent, and the configured values count
    // as a successful load.
    if (!Web::IsSafeAddress(address)) co_return settings->values;
    if (auto kept = FindKept(address)) co_return kept;
    // As redirections are not followed, an answer such as 302 counts as a failure below.
    auto response = co_await Engine::HttpClient::Current().Send(
        {.url = address, .timeout = 3, .timeLimit = 10, .sizeLimit = 1 << 20, .followsRedirections = false});
    try {
        if (response.code != 200 || response.failure != Engine::HttpFailure::None)
            throw std::runtime_error(response.message.empty() ? "HTTP status " + std::to_string(response.code) : response.message);
        auto values = Read(response.body);
        Keep(address, values);
        co_return values;
    } catch (const std::exception& error) {
        Log::WarningFormat("The remote values cannot be loaded: {0}", error.what());
        co_return std::nullopt;
    }
}

}  // namespace Halvene::Firebase
