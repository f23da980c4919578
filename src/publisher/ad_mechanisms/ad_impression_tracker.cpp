/*
 * Takes each ad impression through fixed steps: its revenue joins a lifetime sum, the sum is
 * compared with two rising lists of milestones, and a record joins a queue that one coroutine
 * uploads from the front. The sum and the queue are read from the preferences at construction, so
 * a new run goes on where the last one stopped. Address() decides whether records are queued and
 * sent at all, while the milestones do not depend on it.
 */
#include "publisher/ad_mechanisms/ad_impression_tracker.h"

#include "engine/files/preferences.h"
#include "engine/flows/waits.h"
#include "engine/network/http_client.h"
#include "engine/time/clock.h"
#include "framework/core/core.h"
#include "framework/json/json.h"
#include "framework/log/log.h"
#include "framework/web/addresses.h"
#include "publisher/remote/firebase_remote_config_service.h"
#include "publisher/reports/firebase_service.h"
#include "publisher/sdk/apps_flyer_provider.h"

#include <algorithm>
#include <cmath>

namespace Dravendt::Vantaplay {

using namespace Halvene;
namespace Json = Serialization::Json;

namespace {
constexpr auto revenueKey = "Vk_LIFETIME_REVENUE", queueKey = "MP_IMP_LIST";
constexpr auto serverVersion = "v1";
constexpr auto socialNetwork = "Facebook";
constexpr std::size_t longestQueue = 500;

// In US dollars.
constexpr double revenueFloors[] = {0.1, 0.2, 0.3, 0.4, 0.5, 1, 2};
constexpr double fbImpressionFloors[] = {0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1, 1.5, 2, 2.5, 3, 3.5, 4, 4.5, 5, 10, 20, 50};
constexpr std::size_t maxFbEventFloor = 11;

struct ServerAnswer {
    std::string status, message;
    FIELDS(ServerAnswer, status, message)
};

// Queue() and Upload() both ask this anew each time, and treat an empty result as the signal to do
// nothing.
std::string Address()  // empty if nothing should be sent
{
    auto address = Core::Config().GetDeserializedPropertyTree<AdImpressionsConfigNode>(AdImpressionsConfigNode::ConfigKey)->address;
    if (!Web::IsSafeAddress(address)) return {};
    return address.ends_with('/') ? address : address + '/';  // or the path would become part of the host's name
}

std::string UnixTime() { return std::to_string((Engine::Clock::Current().UtcNow() - Engine::year1970) / Engine::ticksPerSecond); }

double ReadRevenue()
{
    auto revenue = Engine::Preferences::Current().GetNumber(revenueKey).value_or(0);
    // A NaN would make every later comparison with a milestone false, and adding to it would never
    // repair the sum, so such a value counts as zero, as does a negative one.
    return std::isfinite(revenue) && revenue > 0 ? revenue : 0;
}

// A missing entry gives an empty queue. So does text that cannot be parsed, which is logged and
// then overwritten or removed by the next Keep().
std::vector<ImpressionRecord> ReadQueue()
{
    try {
        auto text = Engine::Preferences::Current().Get(queueKey);
        auto queue = text ? Json::DeserializeFromString<std::vector<ImpressionRecord>>(*text) : nullptr;
        return queue ? *queue : std::vector<ImpressionRecord>();
    } catch (const std::exception& error) {
        Log::ErrorFormat("AdImpressionTracker :: DeserializeImpressions :: Can't Deserialize impression list :: {0}", error.what());
        return {};
    }
}

// It identifies the player, so redirections are not followed.
Engine::HttpRequest RequestFor(const ImpressionRecord& record)
{
    // Address() must not be empty here, or the URL would have no host. Upload() checks that just
    // before, without suspending in between.
    return {.url = Address() + "send-data/ironsource/" + serverVersion,
            .method = "POST",
            .headers = {{"Content-Type", "application/json"}},
            .body = Json::SerializeToString(record),
            .timeLimit = 60,
            .sizeLimit = 1 << 16,
            .followsRedirections = false};
}

// Only writes to the log: whether the record leaves the queue is decided in Upload() by the HTTP
// code alone. An answer with code 200 but an unreadable body is therefore logged as an error and
// still counts as delivered.
void Report(const Engine::HttpResponse& response)
{
    constexpr auto prefix = "AdImpressionTracker :: SendingImpressionData :: ";
    if (response.code != 200) return Log::ErrorFormat("{0}Server Error :: HTTP status {1}", prefix, response.code);
    try {
        auto answer = Json::DeserializeFromString<ServerAnswer>(response.body);
        if (answer && answer->status == "ok") Log::InfoFormat("{0}OK", prefix);
        else if (answer && !answer->status.empty()) Log::ErrorFormat("{0}Server Error :: {1}", prefix, answer->message);
        else throw std::invalid_argument("there is no status");
    } catch (const std::exception& error) {
        Log::ErrorFormat("{0}Can't Deserialize server response :: {1}", prefix, error.what());
    }
}
}  // namespace

AdImpressionTracker::AdImpressionTracker(const SdkParameters& parameters)
    : parameters_(parameters),
      queue_(ReadQueue()),
      lifetimeRevenue_(ReadRevenue())
{
    // Skips the milestones that earlier runs had already reached, so they are not reported again.
    // With a stored sum of 0.35 the index stops at 3, the entry for 0.3, and the next one to
    // report is 0.4.
    while (actualFbFloor_ + 1 < std::size(fbImpressionFloors) && lifetimeRevenue_ >= fbImpressionFloors[actualFbFloor_ + 1])
        ++actualFbFloor_;
    // Records left over from the last run are sent without waiting for a new impression.
    SendOn();
}

void AdImpressionTracker::TrackImpression(const AdImpression& impression)
{
    // The sum has to grow first, because the Facebook step compares it with its milestones. An
    // impression without a revenue adds nothing but is still queued.
    IncreaseLifetimeRevenue(impression.revenue.value_or(0));
    TrackImpressionInFacebook();
    Queue(impression);
    SendOn();
}

void AdImpressionTracker::IncreaseLifetimeRevenue(double revenue)
{
    lifetimeRevenue_ += revenue;
    // One impression can pass several milestones, and each gets its own event: going from 0 to
    // 0.35 reports 0.1, 0.2 and 0.3 and leaves the index at 3. A sum exactly equal to a milestone
    // has not passed it yet.
    for (; actualFloor_ < std::size(revenueFloors) && lifetimeRevenue_ > revenueFloors[actualFloor_]; ++actualFloor_) {
        auto event = fmt::format("ad_revenue_over_{}", revenueFloors[actualFloor_]);
        // Event names get no dots: 0.5 becomes "ad_revenue_over_0_5".
        std::ranges::replace(event, '.', '_');
        if (auto* analytics = Core::GetService<Firebase::FirebaseService>()) analytics->LogEventOnce(event);
        if (SaysTrue(parameters_.GetRemoteParameter("AF_TRACKING_IMPRESSION"))) Reports::LogEvent(AppsFlyerProvider::service, event);
    }
    Engine::Preferences::Current().SetNumber(revenueKey, lifetimeRevenue_);
}

void AdImpressionTracker::TrackImpressionInFacebook()
{
    auto* remote = Core::GetService<Firebase::FirebaseRemoteConfigService>();
    // The index does not move while the remote values are missing, so milestones passed in the
    // meantime are made up for by a later call in the same run.
    if (!remote || !remote->IsRemoteConfigLoaded()) return;
    while (actualFbFloor_ + 1 < std::size(fbImpressionFloors) && lifetimeRevenue_ >= fbImpressionFloors[actualFbFloor_ + 1]) {
        // The index is raised before it is used, so it names the milestone just reached. The first
        // entry, 0, is where it starts and is never reported. Two decimals are kept: 0.4 gives
        // "ad_revenue_0_40_usd".
        auto floor = fmt::format("{:.2f}", fbImpressionFloors[++actualFbFloor_]);
        std::ranges::replace(floor, '.', '_');
        Reports::LogEvent(socialNetwork, "ad_revenue_" + floor + "_usd");
        // Holds up to index 10, the milestone of 1 dollar. Up to there the milestones are 0.1
        // apart, which is the amount of each purchase event below.
        bool isPurchase = actualFbFloor_ < maxFbEventFloor && SaysTrue(parameters_.GetRemoteParameter("FB_TRACKING_IMPRESSION"));
        if (isPurchase && !parameters_.GetLocalParameter("Facebook_appId").empty())
            Reports::LogEvent(socialNetwork, "purchase", {{"amount", 0.1}, {"currency", std::string("USD")}});
    }
}

void AdImpressionTracker::Queue(const AdImpression& impression)
{
    if (Address().empty()) return;
    // The first record may be on its way, and Upload() erases the front once the answer arrives.
    // Removing it here would make that erase hit a record that was never sent.
    if (queue_.size() >= longestQueue) queue_.erase(queue_.begin() + 1);  // the oldest waiting one
    queue_.push_back({.adNetwork = impression.adNetwork,
                      .adUnit = impression.adUnit,
                      .placement = impression.placement,
                      .instanceName = impression.instanceName,
                      .revenue = impression.revenue.value_or(0),
                      .adMediation = "IronSource",
                      .appId = parameters_.GetLocalParameter("appId"),
                      .appsFlyerId = AppsFlyerProvider::DeviceIdentifier(),
                      .serverVersion = serverVersion,
                      .eventTimestamp = UnixTime()});
    Keep();
}

void AdImpressionTracker::Keep()
{
    auto& preferences = Engine::Preferences::Current();
    // An empty queue removes the entry, so that ReadQueue() finds nothing in the next run.
    if (queue_.empty()) preferences.Remove(queueKey);
    else preferences.Set(queueKey, Json::SerializeToString(queue_));
    preferences.FlushOnWorker().Forget();
}

void AdImpressionTracker::SendOn()
{
    // One upload runs at a time. If it is already running, it finds the new record itself, since
    // its loop looks at the queue again after each one.
    if (!uploading_.IsRunning()) uploading_.Start(this, &AdImpressionTracker::Upload);
}

// A record is sent again, after longer and longer waits, until the service accepts or refuses it. Refused ones are dropped, or they would
// block the queue.
Engine::Task<> AdImpressionTracker::Upload()
{
    // The address is checked again before each attempt, so the loop also stops if it is no longer
    // there.
    while (!queue_.empty() && !Address().empty()) {
        queue_.front().requestTimestamp = UnixTime();
        auto response = co_await Engine::HttpClient::Current().Send(RequestFor(queue_.front()));
        // These codes turn down the request itself, so sending the same record again would hardly
        // help. Other failures, such as 500, lead to another attempt.
        bool isRefused = response.code == 400 || response.code == 413 || response.code == 422;
        if (response.code != 200 && !isRefused) {
            ++failCount_;
            // The wait is the cube of the failures in a row: 1, 8, 27, 64 and so on, counted down
            // by the clock's Delta() in each frame.
            for (auto left = failCount_ * failCount_ * failCount_; left > 0; left -= Engine::Clock::Current().Delta())
                co_await Engine::NextFrame{};
            continue;
        }
        failCount_ = 0;
        Report(response);
        // The record stays stored until its answer is there. If the app ends before Keep(), the
        // record is sent once more in the next run rather than lost.
        queue_.erase(queue_.begin());
        Keep();
    }
}

}  // namespace Dravendt::Vantaplay
