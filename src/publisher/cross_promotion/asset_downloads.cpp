#include "publisher/cross_promotion/asset_downloads.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "presentation/assets/assets_service.h"

#include <algorithm>

namespace Halvene::CrossPromo {

const AssetDownloads::AssetRequest* AssetDownloads::Find(const AdFile& file) const
{
    auto found = std::ranges::find(requests_, file.remoteUrl, &AssetRequest::remoteUrl);
    return found == requests_.end() ? nullptr : &*found;
}

Engine::Task<bool> AssetDownloads::QueueAssetDownload(std::shared_ptr<AdFile> file)
{
    auto known = std::ranges::find(requests_, file->remoteUrl, &AssetRequest::remoteUrl);
    auto& request = known != requests_.end() ? *known : requests_.emplace_back(file->remoteUrl);
    file->localUrl = request.localUrl;
    request.files.push_back(std::move(file));
    ProcessNext();
    return request.ended.Task();
}

bool AssetDownloads::IsQueued(const AdFile& file) const
{
    auto* request = Find(file);
    return request && request->state == State::Waiting &&
           std::ranges::any_of(request->files, [&](auto& other) { return other.get() == &file; });
}

bool AssetDownloads::HasFailed(const AdFile& file) const
{
    auto* request = Find(file);
    return request && request->state == State::Failed;
}

void AssetDownloads::ProcessNext()
{
    if (activeDownloads_ >= MaximumActiveDownloads) return;
    AssetRequest* next = nullptr;
    for (auto& request : requests_)
        if (request.state == State::Waiting && (!next || request.files.size() > next->files.size())) next = &request;
    if (next) Download(*next).Forget();
}

Engine::Task<> AssetDownloads::Download(AssetRequest& request)
{
    constexpr std::uint32_t version = 1;
    ++activeDownloads_;
    request.state = State::Running;
    auto download = Core::GetService<Assets::AssetsService>()->DownloadTemporaryResource(request.remoteUrl, version);
    bool isThere = co_await download->Ended();
    --activeDownloads_;
    request.state = isThere ? State::Done : State::Failed;
    if (isThere) {
        request.localUrl = download->DestinationPath().string();
        for (auto& file : request.files) file->localUrl = request.localUrl;
        Log::InfoFormat("[CP] Received asset {0} {1}", request.remoteUrl, request.localUrl);
    } else Log::ErrorFormat("[CP] Could not download asset {0}", request.remoteUrl);
    ProcessNext();
    request.ended.Complete(isThere);
}

}  // namespace Halvene::CrossPromo
