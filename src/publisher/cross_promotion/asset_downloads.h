// Brings the files of ads to this device, a few at a time: first those that most ads share, then in the order of asking. A file that fails
// is not tried again in this run.
#pragma once
#include "engine/flows/completion.h"
#include "publisher/cross_promotion/ad_data.h"

#include <deque>
#include <memory>

namespace Halvene::CrossPromo {

class AssetDownloads : public Engine::TaskOwner {
public:
    ~AssetDownloads() { EndTasks(); }
    int MaximumActiveDownloads = 3;

    // Whether it is there now. Perhaps at once: files last for some days.
    Engine::Task<bool> QueueAssetDownload(std::shared_ptr<AdFile> file);

private:
    struct AssetRequest {
        AdFile file;
        std::vector<std::shared_ptr<AdFile>> elements = {};  // of ads that want it; they learn what becomes of it
        Engine::Completion<bool> ended = {};
    };
    static void Tell(const AssetRequest& request);
    void ProcessNext();
    Engine::Task<> Download(AssetRequest& request);

    std::deque<AssetRequest> requests_;
    int activeDownloads_ = 0;
};

}  // namespace Halvene::CrossPromo
