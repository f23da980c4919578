/*
 * Merges requests for the same address into one download and copies its progress to all ads that
 * share it. ProcessNext fills a free slot when a request arrives and again when a download ends.
 * Requests stay in the list afterwards, so their outcome is remembered.
 */
#include "publisher/cross_promotion/asset_downloads.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "presentation/assets/assets_service.h"

#include <algorithm>

namespace Halvene::CrossPromo {

using State = AdFile::Download;

Engine::Task<bool> AssetDownloads::QueueAssetDownload(std::shared_ptr<AdFile> file)
{
    auto known = std::ranges::find(requests_, file->remoteUrl, [](auto& request) -> auto& { return request.file.remoteUrl; });
    auto& request = known != requests_.end() ? *known : requests_.emplace_back(AdFile{file->remoteUrl, {}, State::Waiting});
    request.elements.push_back(std::move(file));
    // Brings a late element up to date at once, including the local path if the file is already
    // there.
    Tell(request);
    ProcessNext();
    return request.ended.Task();
}

void AssetDownloads::Tell(const AssetRequest& request)
{
    for (auto& element : request.elements) *element = request.file;
}

void AssetDownloads::ProcessNext()
{
    if (activeDownloads_ >= MaximumActiveDownloads) return;
    AssetRequest* next = nullptr;
    // The strict comparison keeps the earlier request on a tie: with 1, 3 and 3 elements, the
    // second one wins.
    for (auto& request : requests_)
        if (request.file.download == State::Waiting && (!next || request.elements.size() > next->elements.size())) next = &request;
    if (next) Download(*next).Forget();
}

// The reference must survive the wait. It does because requests_ is a deque that only grows at its
// end, which leaves existing elements in place.
Engine::Task<> AssetDownloads::Download(AssetRequest& request)
{
    constexpr std::uint32_t version = 1;
    auto& [remoteUrl, localUrl, state] = request.file;
    ++activeDownloads_;
    state = State::Running;
    Tell(request);
    auto download = Core::GetService<Assets::AssetsService>()->DownloadTemporaryResource(remoteUrl, version);
    bool isThere = co_await download->Ended();
    --activeDownloads_;
    state = isThere ? State::Done : State::Failed;
    if (isThere) {
        localUrl = download->DestinationPath().string();
        Log::InfoFormat("[CP] Received asset {0} {1}", remoteUrl, localUrl);
    } else Log::ErrorFormat("[CP] Could not download asset {0}", remoteUrl);
    // Elements are updated before the completion, so that whoever is waiting finds the local path
    // already set.
    Tell(request);
    ProcessNext();
    request.ended.Complete(isThere);
}

}  // namespace Halvene::CrossPromo
