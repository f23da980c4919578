// Downloads one file. It appears at its destination only when it is complete.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "engine/network/http_client.h"
#include "framework/primitives/event.h"
#include "framework/utilities/file_utility.h"

namespace Halvene::Web {

enum class FileDownloaderStatusCode : std::int32_t {
    Success = 0,
    UnknownError = 1,
    Timeout = 2,
    FileSaveFailed = 100,
    NoSpaceOnDisk = 101,
    FileAlreadyExist = 102,
    BadWebRequest = 400,
    WebRequestCanceled = 401,
    ServerError = 500
};
std::string_view GetMessage(FileDownloaderStatusCode code);

class FileDownloadRequest : public Engine::TaskOwner {
public:
    // The timeout is in seconds without any progress.
    FileDownloadRequest(std::string fileUrl, std::filesystem::path destination, double timeout = 60);
    FileDownloadRequest(std::string fileUrl, std::string_view destination, Utility::TargetDirectory directory, double timeout = 60);
    // Keeps the file name from the URL.
    FileDownloadRequest(const std::string& fileUrl, Utility::TargetDirectory directory, double timeout = 60);

    ~FileDownloadRequest() { cancellation_.Cancel(); }

    bool OverwriteIfExists = false;
    std::int64_t SizeLimit = std::numeric_limits<std::int64_t>::max();  // bytes; the download of a larger file fails
    Event<float> DownloadProgressChangedTo;                             // 0 to 1

    Engine::Task<bool> StartDownload();  // returns whether the file is there; call it only once
    void CancelDownload() { cancellation_.Cancel(); }

    const std::string& FileUrl() const { return fileUrl_; }
    const std::filesystem::path& DestinationPath() const { return destination_; }  // empty if the name is not allowed
    float DownloadProgress() const { return progress_; }
    FileDownloaderStatusCode StatusCode() const { return statusCode_; }
    const std::string& Error() const { return error_; }              // empty while there is none
    const std::string& ContentType() const { return contentType_; }  // as given by the server: "image/png"

private:
    bool Fail(FileDownloaderStatusCode code, std::string error);
    bool FailToSave(std::string_view why);
    bool Check(const Engine::HttpResponse& response);
    void SetProgress(std::int64_t received, std::int64_t expected);

    std::string fileUrl_;
    std::filesystem::path destination_;
    double timeout_;
    Engine::CancellationSource cancellation_;
    float progress_ = 0;
    FileDownloaderStatusCode statusCode_ = FileDownloaderStatusCode::Success;
    std::string error_;
    std::string contentType_;
};

}  // namespace Halvene::Web
