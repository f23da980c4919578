/*
 * Keeps a queue of ads for each pair of unit and placement, and wraps the next ready element in an
 * ad object on request. At initialization it reads the settings, creates the waterfalls source by
 * its configured class name and hands it SetWaterfallsData, which replaces a unit's queues at each
 * delivery. ExecuteImpression moves the queue on and then reports, while ExecuteClickAsync opens
 * what the ad leads to. Both give a list of targets to Handle, which stops at the first that
 * accepts.
 */
#include "publisher/cross_promotion/cross_promo_service.h"

#include "engine/description/classes.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/cross_promotion/embedded_square.h"
#include "publisher/cross_promotion/targets.h"
#include "publisher/cross_promotion/web_view_ad.h"
#include "publisher/cross_promotion/yomble/yomble_impression.h"

namespace Halvene::CrossPromo {

using Engine::Task;

namespace {
using Target = Task<bool> (*)(AdUnit, DisplayedAdInfo);

// After an error in one target, the next one is tried.
Task<bool> Handle(std::vector<Target> targets, AdUnit unit, DisplayedAdInfo info, std::string_view what)
{
    // One target runs at a time, so the order of the list is the priority. Each call gets its own
    // copy of info, so a target that changes its copy does not affect the next one.
    for (auto target : targets) {
        try {
            if (co_await target(unit, info)) co_return true;
        } catch (const std::exception& error) {
            Log::WarningFormat("[cp] Error when processing {0}.\n{1}", what, error.what());
        }
    }
    co_return false;
}
}  // namespace

// The result refers into this node, so it must not outlive the settings.
const AdUnitConfiguration& CrossPromoConfigNode::Of(AdUnit unit) const
{
    switch (unit) {
    case AdUnit::EmbeddedSquare:
        return embeddedSquareConfiguration;
    case AdUnit::Banner:
        return bannerConfiguration;
    case AdUnit::Interstitial:
        return interstitialConfiguration;
    case AdUnit::Rewarded:
        return rewardedConfiguration;
    }
    // Reached only by a value outside the enumeration, such as a cast number.
    throw std::out_of_range("adUnit");
}

void CrossPromoService::OnInitialize()
{
    settings_ = Core::Config().GetDeserializedPropertyTree<CrossPromoConfigNode>(CrossPromoConfigNode::ConfigKey);
    downloads_.MaximumActiveDownloads = settings_->maximumConcurrentDownloads;
    auto& source = settings_->waterfallsSource;
    if (source.empty()) throw std::invalid_argument("Could not initialize Cross-Promotion service. The waterfall source is not set!");
    source_ = Engine::Classes::Known().Create<IWaterfallsSource>(source);
    if (!source_)
        throw std::invalid_argument(
            "Could not initialize Cross-Promotion service. The waterfall source instance type is not assignable to IWaterfallsSource!");
    // This comes last because the source may call SetWaterfallsData from here on, and that needs
    // settings_ and the limit of downloads_.
    source_->Initialize({this, &CrossPromoService::SetWaterfallsData});
}

void CrossPromoService::OnDeinitialize()
{
    // The source is released first. Tasks and downloads then end while the queues they may work
    // for still exist.
    source_ = nullptr;
    EndTasks();
    downloads_.EndTasks();
    queues_.clear();
}

// An empty list leaves the unit without queues. Ads for the placements a, b, a become two queues,
// of which a holds the first and third ad in that order.
void CrossPromoService::SetWaterfallsData(AdUnit unit, std::vector<AdData> ads)
{
    Log::InfoFormat("[CP] Received waterfalls for {0}. Entries: {1}", Engine::NameOf(unit), ads.size());
    std::map<std::string, std::vector<AdData>> placements;
    for (auto& ad : ads) placements[ad.info.placementIdentifier].push_back(std::move(ad));
    // try_emplace leaves an existing queue as it is, so without this step the new ads of a known
    // placement would be ignored.
    std::erase_if(queues_, [=](auto& queue) { return queue.first.first == unit; });
    for (auto& [placement, itsAds] : placements)
        queues_.try_emplace({unit, placement}, downloads_, std::move(itsAds))
            .first->second.StartDownloadingAssets(settings_->Of(unit).adsDownloadedInAdvance);
}

std::shared_ptr<IAd> CrossPromoService::GetAd(AdUnit unit) { return GetAd(unit, settings_->Of(unit).defaultPlacementIdentifier); }

std::shared_ptr<IAd> CrossPromoService::GetAd(AdUnit unit, const std::string& placement)
{
    bool isSquare = unit == AdUnit::EmbeddedSquare;
    auto queue = queues_.find({unit, placement});
    auto ad = queue == queues_.end() ? nullptr : queue->second.GetNextReadyQueueElement(!isSquare);
    // An unknown placement and a queue without a ready ad look the same to the caller.
    if (!ad) return nullptr;
    if (isSquare) return std::make_shared<EmbeddedSquare>(unit, *ad);
    return std::make_shared<WebViewAd>(unit, *ad);
}

bool CrossPromoService::IsAdAvailable(AdUnit unit) const { return IsAdAvailable(unit, settings_->Of(unit).defaultPlacementIdentifier); }

bool CrossPromoService::IsAdAvailable(AdUnit unit, const std::string& placement) const
{
    auto queue = queues_.find({unit, placement});
    return queue != queues_.end() && queue->second.IsNextAdAvailable(false);
}

void CrossPromoService::AdvanceQueue(AdUnit unit, const std::string& placement)
{
    // The queue may be gone by now: a new delivery can drop the placement after its ad was handed
    // out.
    if (auto queue = queues_.find({unit, placement}); queue != queues_.end()) queue->second.Advance();
}

Task<> CrossPromoService::ExecuteImpression(AdUnit unit, DisplayedAdInfo info)
{
    // Done before the first wait, so the queue moves on at once and whatever the targets answer.
    AdvanceQueue(unit, info.placementIdentifier);
    // The two exclude each other: SendImpression declines an ad without an impression address,
    // SendDisplayEvent one that has it. If all requests to the ad's address fail, the warning
    // follows.
    std::vector<Target> targets{&SendImpression, &Yomble::SendDisplayEvent};
    if (!co_await Handle(std::move(targets), unit, info, "impression")) Log::Warning("[cp] Could not find suitable target for impression!");
}

Task<> CrossPromoService::ExecuteClickAsync(AdUnit unit, DisplayedAdInfo info)
{
    // OpenStorePage declines ads with an alternative address and leaves them to OpenClickUrl.
    // OpenClickUrl also opens the tracking address directly if OpenStorePage got no answer from
    // it.
    std::vector<Target> targets{&OpenStorePage, &OpenClickUrl};
    if (!co_await Handle(std::move(targets), unit, info, "click")) Log::Warning("[cp] Could not find suitable target for invoking click!");
}

}  // namespace Halvene::CrossPromo
