/*
 * Carries a request to its single outcome and loads the kinds that need more than a file on disk.
 * Success, failure and cancellation all finish in End, which completes the task that callers
 * await. The loaders read and decode on a worker and store the result once that work is done.
 */
#include "presentation/assets/asset_request.h"

#include "engine/files/files.h"
#include "engine/threads/workers.h"
#include "framework/log/log.h"

namespace Halvene::Assets {

using Code = AssetsRequestStatusCode;
using Engine::Task;
using std::filesystem::path;

namespace {
// Turns a missing file into an exception, so that the loaders have one way to fail.
std::string ReadWhole(const path& file)
{
    auto bytes = Engine::ReadFile(file);
    if (!bytes) throw std::runtime_error(fmt::format("Resource \"{}\" is read as null, please check if file exist.", file.string()));
    return *std::move(bytes);
}
}  // namespace

std::string_view GetMessage(Code code)
{
    switch (code) {
    case Code::Success:
        return "Loading the resource has loaded successfully.";
    case Code::UnknownError:
        return "Unknown assets request error.";
    case Code::ResourceSaveFailed:
        return "Unknown error while saving the resource on disk.";
    case Code::NoSpaceOnDisk:
        return "Not enough space on disk to save the resource.";
    case Code::ResourceLoadFailed:
        return "Unknown error while loading the resource to memory.";
    case Code::BadWebRequest:
        return "Invalid web request. Check settings of the resource variant in the config.";
    case Code::WebRequestCanceled:
        return "Web request has been cancelled.";
    case Code::AlreadyDownloading:
        return "Already downloading the assets resource by another request.";
    case Code::ClientClosedRequest:
        return "Client closed the request.";
    case Code::ServerError:
        return "Unknown server error.";
    }
    // Reached by a number that was cast to Code without being one of its values.
    return {};
}

void AssetRequest::CancelDownload()
{
    if (state_ != AssetRequestState::Downloading) return Log::Warning("Cannot cancel request which is currently not downloading file.");
    // Failing first fixes the outcome as closed by the client; whatever the stopped download
    // reports afterwards finds the request done and is ignored.
    Fail(Code::ClientClosedRequest);
    cancellation_.Cancel();
}

void AssetRequest::SetProgress(float progress)
{
    progress_ = progress;
    ProgressUpdated.Raise(progress);
}

void AssetRequest::Fail(Code code, std::string error)
{
    // The first outcome wins, so callers may report a failure without checking whether the request
    // has ended.
    if (IsDone()) return;
    statusCode_ = code;
    error_ = error.empty() ? std::string(GetMessage(code)) : std::move(error);
    if (code != Code::ClientClosedRequest) Log::ErrorFormat("Asset request finished with an error: \"{0}\".", error_);
    End();
}

// Progress becomes 1 after a failure too. Completion comes last, so whoever awaits the request
// finds its state and progress final.
void AssetRequest::End()
{
    state_ = AssetRequestState::Idle;
    SetProgress(1);
    ended_.Complete(statusCode_ == Code::Success);
}

// A plain request needs only the file on disk, so there is nothing to load.
Task<> AssetRequest::Load(path) { return Engine::CompletedTask(); }

Task<> TextureRequest::Load(path file)
{
    // The worker gets its own copy of the path and does not touch the request; the member is
    // assigned after the wait.
    LoadedTexture = co_await Engine::Workers::Current().Run(
        [file] { return std::make_shared<const Engine::Picture>(Engine::DecodePicture(ReadWhole(file))); });
}

Task<> BundleRequest::Load(path file)
{
    Bundle = co_await Engine::Workers::Current().Run([file] { return std::make_shared<AssetBundle>(ReadWhole(file)); });
}

}  // namespace Halvene::Assets
