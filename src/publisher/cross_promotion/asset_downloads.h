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

    // Whether it is there now, and knows its path. Perhaps at once: files last for some days.
    Engine::Task<bool> QueueAssetDownload(std::shared_ptr<AdFile> file);
    bool IsQueued(const AdFile& file) const;  // it waits for others
    bool HasFailed(const AdFile& file) const;

private:
    enum class State { Waiting, Running, Done, Failed };
    struct AssetRequest {
        std::string remoteUrl;
        State state = State::Waiting;
        std::string localUrl = {};
        std::vector<std::shared_ptr<AdFile>> files = {};  // that are this one
        Engine::Completion<bool> ended = {};
    };
    const AssetRequest* Find(const AdFile& file) const;
    void ProcessNext();
    Engine::Task<> Download(AssetRequest& request);

    std::deque<AssetRequest> requests_;
    int activeDownloads_ = 0;
};

}  // namespace Halvene::CrossPromo
