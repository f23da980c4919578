// The ads of one placement, which are shown in turn. One can be shown once its files have been downloaded, unless the player already has
// its app.
#pragma once
#include "publisher/cross_promotion/asset_downloads.h"

namespace Halvene::CrossPromo {

class AdQueue : public Engine::TaskOwner {
public:
    AdQueue(AssetDownloads& downloads, std::vector<AdData> ads);  // at least one
    ~AdQueue() { EndTasks(); }

    void StartDownloadingAssets(int adsDownloadedInAdvance);
    // Web views need a host page. The same ad is returned until Advance; one that missed its turn comes as soon as it is ready.
    bool IsNextAdAvailable(bool requireHost) const;
    std::shared_ptr<const AdData> GetNextReadyQueueElement(bool requireHost);  // null if none is ready
    void Advance();                                                            // to the next ad

private:
    using Ad = std::shared_ptr<AdData>;
    static bool CanShowAd(const AdData& ad);
    static bool IsAdReady(const AdData& ad, bool requireHost);
    void QueueNextAdForDownload();
    bool QueueMissingFiles(const Ad& ad);  // whether any is missing that was not waiting yet
    Engine::Task<> Download(std::shared_ptr<AdFile> file);

    AssetDownloads& downloads_;
    std::vector<Ad> queue_;
    std::size_t currentAdIndex_ = 0;
    std::vector<Ad> notReadyElements_;  // those that missed their turn, as their files were missing
};

}  // namespace Halvene::CrossPromo
