/*
 * Rotates through a placement's ads and requests their files ahead of time. currentAdIndex_ marks
 * whose turn it is; ads passed over for missing files wait in notReadyElements_ and take
 * precedence once ready. Advance moves the turn on and requests more files, and a failed download
 * also triggers a further request.
 */
#include "publisher/cross_promotion/ad_queue.h"

#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "publisher/cross_promotion/ad_device.h"

#include <algorithm>

namespace Halvene::CrossPromo {

AdQueue::AdQueue(AssetDownloads& downloads, std::vector<AdData> ads) : downloads_(downloads)
{
    for (auto& ad : ads) queue_.push_back(std::make_shared<AdData>(std::move(ad)));
}

void AdQueue::StartDownloadingAssets(int adsDownloadedInAdvance)
{
    // Limits the number of requests to the queue's size: 5 in advance with 2 ads gives 2.
    auto count = std::min(adsDownloadedInAdvance, static_cast<int>(queue_.size()));
    for (int i = 0; i < count; ++i) QueueNextAdForDownload();
}

bool AdQueue::CanShowAd(const AdData& ad) { return !Core::GetService<IAdDevice>()->HasApp(ad.info.promotedAppId); }

bool AdQueue::IsAdReady(const AdData& ad, bool requireHost)
{
    // A file without an address counts as ready in HasFiles, so a missing picture or host page
    // must be ruled out here first.
    if (ad.content.remoteUrl.empty() || (requireHost && ad.host.remoteUrl.empty())) return false;
    return ad.HasFiles() && CanShowAd(ad);
}

bool AdQueue::IsNextAdAvailable(bool requireHost) const
{
    return std::ranges::any_of(queue_, [=](auto& ad) { return IsAdReady(*ad, requireHost); });
}

std::shared_ptr<const AdData> AdQueue::GetNextReadyQueueElement(bool requireHost)
{
    // This check also guarantees that the loop below ends, as at least one ad in the queue is
    // ready.
    if (!IsNextAdAvailable(requireHost)) return nullptr;
    auto isReady = [=](auto& ad) { return IsAdReady(*ad, requireHost); };
    if (auto late = std::ranges::find_if(notReadyElements_, isReady); late != notReadyElements_.end()) {
        // Moved out before erase, which would otherwise destroy the pointer to be returned.
        auto ad = std::move(*late);
        notReadyElements_.erase(late);
        return ad;
    }
    while (!isReady(queue_[currentAdIndex_])) {
        auto& ad = queue_[currentAdIndex_];
        bool isNoted = std::ranges::find(notReadyElements_, ad) != notReadyElements_.end();
        // Ads whose app is already installed are passed over without a note, because only missing
        // files can make an ad late.
        if (!ad->HasFiles() && !isNoted) notReadyElements_.push_back(ad);
        currentAdIndex_ = (currentAdIndex_ + 1) % queue_.size();
    }
    return queue_[currentAdIndex_];
}

void AdQueue::Advance()
{
    // Wraps around: with 3 ads, index 2 is followed by 0. The modulo needs a queue that isn't
    // empty.
    currentAdIndex_ = (currentAdIndex_ + 1) % queue_.size();
    QueueNextAdForDownload();
}

// An ad that is being downloaded holds up those behind it.
void AdQueue::QueueNextAdForDownload()
{
    for (auto& ad : queue_)
        if (!ad->HasFiles() && CanShowAd(*ad) && QueueMissingFiles(ad)) return;
}

bool AdQueue::QueueMissingFiles(const Ad& ad)
{
    using enum AdFile::Download;
    // One failed file makes the ad unusable, so its other file isn't requested and the search goes
    // on to the next ad.
    if (ad->host.download == Failed || ad->content.download == Failed) return false;
    bool isMissing = false;
    for (auto* file : {&ad->content, &ad->host}) {
        if (file->IsReady() || file->download == Waiting) continue;
        // This pointer refers to the file but shares ownership of the whole ad, so the file stays
        // valid while it is downloaded.
        Download({ad, file}).Forget();
        isMissing = true;
    }
    return isMissing;
}

Engine::Task<> AdQueue::Download(std::shared_ptr<AdFile> file)
{
    if (co_await downloads_.QueueAssetDownload(std::move(file))) co_return;
    co_await Engine::NextFrame{};  // many may fail at once: their calls must not nest
    QueueNextAdForDownload();
}

}  // namespace Halvene::CrossPromo
