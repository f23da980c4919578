// Downloads the files of ads, a few at a time: those that most ads share first, otherwise in the order of the requests. A file that fails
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

    // Returns whether the download succeeded. That can be quick, as files are kept for some days.
    Engine::Task<bool> QueueAssetDownload(std::shared_ptr<AdFile> file);

private:
    struct AssetRequest {
        AdFile file;
        std::vector<std::shared_ptr<AdFile>> elements = {};  // those of all ads that need this file, kept up to date
        Engine::Completion<bool> ended = {};
    };
    static void Tell(const AssetRequest& request);
    void ProcessNext();
    Engine::Task<> Download(AssetRequest& request);

    std::deque<AssetRequest> requests_;
    int activeDownloads_ = 0;
};

}  // namespace Halvene::CrossPromo
