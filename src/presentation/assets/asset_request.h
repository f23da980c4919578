// The progress and outcome of a request to the assets service.
#pragma once
#include "engine/description/names.h"
#include "engine/flows/cancellation.h"
#include "engine/flows/completion.h"
#include "engine/graphics/device/picture.h"
#include "framework/primitives/event.h"
#include "presentation/assets/asset_bundle.h"

#include <filesystem>

namespace Halvene::Assets {

// A request goes from Idle through Downloading and Loading back to Idle, and skips Downloading if
// the file is already there. Idle therefore means either not begun or ended; IsDone tells which.
enum class AssetRequestState { Idle, Downloading, Loading };

// The numbers matter: the service casts most download statuses to this type by value, so they
// cannot be renumbered on their own.
enum class AssetsRequestStatusCode : std::int32_t {
    Success = 0,
    UnknownError = 1,
    ResourceSaveFailed = 100,
    NoSpaceOnDisk = 101,
    ResourceLoadFailed = 200,
    BadWebRequest = 400,
    WebRequestCanceled = 401,
    AlreadyDownloading = 402,
    ClientClosedRequest = 499,
    ServerError = 500
};
std::string_view GetMessage(AssetsRequestStatusCode code);

// Shared between the caller and the service's running task, which moves it through its states.
// Derived types override Load to turn the file into an object in memory.
class AssetRequest {
public:
    AssetRequest() = default;
    // Not copyable, since a running download reports progress to this very object through a
    // pointer.
    AssetRequest(const AssetRequest&) = delete;
    AssetRequest& operator=(const AssetRequest&) = delete;
    virtual ~AssetRequest() = default;

    Engine::Task<bool> Ended() const { return ended_.Task(); }  // whether it was successful
    Event<float> ProgressUpdated;                               // 0 to 1
    void CancelDownload();                                      // only while it is being downloaded

    AssetRequestState State() const { return state_; }
    bool IsDone() const { return ended_.IsCompleted(); }
    // statusCode_ starts as Success, so it says nothing before the request is done.
    bool IsSuccessful() const { return IsDone() && statusCode_ == AssetsRequestStatusCode::Success; }
    AssetsRequestStatusCode StatusCode() const { return statusCode_; }
    // Empty unless the request failed.
    const std::string& Error() const { return error_; }
    float Progress() const { return progress_; }
    const std::filesystem::path& DestinationPath() const { return destination_; }  // of the file, once it is there
    // An empty error is replaced by the standard message for the code.
    void Fail(AssetsRequestStatusCode code, std::string error = {});               // does nothing once it has ended

private:
    friend class AssetsService;
    // Runs before the request ends, so a result stored here is in place when Ended completes.
    virtual Engine::Task<> Load(std::filesystem::path file);  // throws if the file is damaged
    void SetProgress(float progress);
    void End();

    AssetRequestState state_ = AssetRequestState::Idle;
    AssetsRequestStatusCode statusCode_ = AssetsRequestStatusCode::Success;
    std::string error_;
    float progress_ = 0;
    std::filesystem::path destination_;
    // Cancelled by CancelDownload; the service's download listens to its token.
    Engine::CancellationSource cancellation_;
    Engine::Completion<bool> ended_;
};

class TextureRequest final : public AssetRequest, public Engine::TaskOwner {
public:
    std::shared_ptr<const Engine::Picture> LoadedTexture;  // null until it has ended successfully

private:
    Engine::Task<> Load(std::filesystem::path file) override;
};

class BundleRequest final : public AssetRequest, public Engine::TaskOwner {
public:
    // Null until loading succeeds. Holding this pointer is what keeps a named bundle in use, since
    // the service remembers it only weakly.
    std::shared_ptr<AssetBundle> Bundle;

private:
    Engine::Task<> Load(std::filesystem::path file) override;
};

}  // namespace Halvene::Assets
