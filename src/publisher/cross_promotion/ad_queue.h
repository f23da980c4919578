// The ads of one placement, which take turns. One can be shown once its files are on this device, unless the player has its app already.
#pragma once
#include "publisher/cross_promotion/asset_downloads.h"

namespace Halvene::CrossPromo {

class AdQueue : public Engine::TaskOwner {
public:
    AdQueue(AssetDownloads& downloads, std::vector<AdData> ads);  // at least one
    ~AdQueue() { EndTasks(); }

    void StartDownloadingAssets(int adsDownloadedInAdvance);
    // Web views need a host page. The same ad again until it has been seen; one that was late comes as soon as it can.
    bool IsNextAdAvailable(bool requireHost) const;
    std::shared_ptr<const AdData> GetNextReadyQueueElement(bool requireHost);  // none when there is none
    void Advance();                                                            // an ad has been seen

private:
    using Ad = std::shared_ptr<AdData>;
    static bool CanShowAd(const AdData& ad);
    static bool IsAdReady(const AdData& ad, bool requireHost);
    void QueueNextAdForDownload();
    bool QueueMissingFiles(const Ad& ad);  // whether one was missing that does not wait yet
    Engine::Task<> Download(std::shared_ptr<AdFile> file);

    AssetDownloads& downloads_;
    std::vector<Ad> queue_;
    std::size_t currentAdIndex_ = 0;
    std::vector<Ad> notReadyElements_;  // whose turn it was before their files were there
};

}  // namespace Halvene::CrossPromo
