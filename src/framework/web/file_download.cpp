/*
 * Downloads a file in two stages: the HTTP client writes the body to a part file beside the
 * destination, and a worker then puts that file in its place. StartDownload drives this and checks
 * the destination before it uses the network. Failures it handles are recorded as a status code
 * and a text by Fail, whose false result becomes the result of the task. Progress reports arrive
 * during the transfer and can cancel it through the same source as CancelDownload.
 */
#include "framework/web/file_download.h"

#include "engine/files/files.h"
#include "engine/threads/workers.h"
#include "framework/log/log.h"

#include <fmt/format.h>

namespace Halvene::Web {

using Code = FileDownloaderStatusCode;

namespace {
// Large files may take as long as they need; only the timeout without progress applies.
constexpr double noLimit = std::numeric_limits<double>::infinity();

// The last part of the URL's path, decoded. Empty if it is not a file name.
std::string FileNameOf(std::string_view url)
{
    // The query and the fragment go first, since they may contain slashes of their own.
    url = url.substr(0, url.find_first_of("?#"));
    auto encoded = url.substr(url.rfind('/') + 1);
    std::string name;
    for (std::size_t i = 0; i < encoded.size(); ++i) {
        unsigned character = 0;
        auto digits = encoded.substr(i + 1, 2);
        // Both characters after '%' must be hexadecimal digits, which from_chars shows by stopping
        // at their end. "a%20b" becomes "a b", while the '%' in "100%" or "%zz" is kept as it
        // stands.
        bool isEncoded = encoded[i] == '%' && digits.size() == 2 &&
                         std::from_chars(digits.data(), digits.data() + 2, character, 16).ptr == digits.data() + 2;
        name += isEncoded ? static_cast<char>(character) : encoded[i];
        if (isEncoded) i += 2;
    }
    // Tested after decoding, so that "%2F" counts as a slash and "%2E%2E" as "..". The explicit
    // length of 3 makes the zero byte part of the set.
    bool isName = name != "." && name != ".." && name.find_first_of(std::string_view("/\\\0", 3)) == std::string::npos;
    return isName ? name : std::string();
}
}  // namespace

std::string_view GetMessage(Code code)
{
    switch (code) {
    case Code::Success:
        return "File has been successfully downloaded.";
    case Code::UnknownError:
        return "Unknown file downloading error.";
    case Code::Timeout:
        return "Request timed out.";
    case Code::FileSaveFailed:
        return "Unknown error while saving file on disk.";
    case Code::NoSpaceOnDisk:
        return "Not enough space on disk to save file.";
    case Code::FileAlreadyExist:
        return "Destination target file exists. Set OverwriteIfExists to true, if you want to enable file overwrites";
    case Code::BadWebRequest:
        return "Invalid web request.";
    case Code::WebRequestCanceled:
        return "Web request has been cancelled.";
    case Code::ServerError:
        return "Unknown server error.";
    }
    // Reached only with a number that is not one of the enumerators.
    return {};
}

FileDownloadRequest::FileDownloadRequest(std::string fileUrl, std::filesystem::path destination, double timeout)
    : fileUrl_(std::move(fileUrl)),
      destination_(std::move(destination)),
      timeout_(timeout)
{
}
// A path that GetGlobalPathToFile rejects leaves the destination empty. Nothing is reported here;
// StartDownload fails on it later.
FileDownloadRequest::FileDownloadRequest(std::string fileUrl, std::string_view destination, Utility::TargetDirectory directory,
                                         double timeout)
    : FileDownloadRequest(std::move(fileUrl), std::filesystem::path(), timeout)
{
    if (!destination.empty()) destination_ = Utility::FileUtility::GetGlobalPathToFile(destination, directory).value_or("");
}
// If the URL yields no usable name, the name is empty and so is the destination.
FileDownloadRequest::FileDownloadRequest(const std::string& fileUrl, Utility::TargetDirectory directory, double timeout)
    : FileDownloadRequest(fileUrl, FileNameOf(fileUrl), directory, timeout)
{
}

Engine::Task<bool> FileDownloadRequest::StartDownload()
{
    if (destination_.empty()) co_return Fail(Code::FileSaveFailed, "There is no place for the file.");
    // Tested before anything is sent, so an unwanted overwrite costs no transfer.
    if (!OverwriteIfExists && std::filesystem::exists(destination_))
        co_return Fail(Code::FileAlreadyExist,
                       fmt::format("Destination target file ({}) exists. Set OverwriteIfExists to true, if you want "
                                   "to enable file overwrites.",
                                   destination_.string()));
    std::error_code ignored;
    std::filesystem::create_directories(destination_.parent_path(), ignored);
    // The number is shared by all requests of the process: "map.bin" is first loaded into
    // "map.bin.part1", and the next download, whatever its file, uses ".part2". Being beside the
    // destination, the part file needs the same directory, which is created above.
    static int downloads = 0;  // so that two downloads of one file do not collide
    auto part = destination_;
    part += fmt::format(".part{}", ++downloads);
    Engine::HttpRequest request{.url = fileUrl_, .timeout = timeout_, .timeLimit = noLimit, .file = part};
    request.onProgress = [this](auto received, auto expected) { SetProgress(received, expected); };
    auto response = co_await Engine::HttpClient::Current().Send(std::move(request), cancellation_.Token());
    // Check has already recorded the code and the text of a failure.
    if (!Check(response)) co_return false;
    if (auto* type = response.FindHeader("Content-Type")) contentType_ = *type;
    try {
        // The paths are copied into the function, so the worker does not touch the members of this
        // request.
        co_await Engine::Workers::Current().Run([part, whole = destination_] { Engine::PutInPlace(part, whole); });
        co_return true;
    } catch (const Engine::FileError& error) {
        co_return FailToSave(error.what());
    }
}

// Looks at failures of the transfer first, because the HTTP status only counts if there was none.
// Of the remaining answers, 200 to 299 succeed, 503 becomes ServerError, and 404 or an unfollowed
// redirect becomes BadWebRequest.
bool FileDownloadRequest::Check(const Engine::HttpResponse& response)
{
    switch (response.failure) {
    case Engine::HttpFailure::Cancelled:
        return Fail(Code::WebRequestCanceled, response.message);
    case Engine::HttpFailure::TimedOut:
        return Fail(Code::Timeout, response.message);
    case Engine::HttpFailure::Refused:
    case Engine::HttpFailure::TooLarge:
        return Fail(Code::BadWebRequest, response.message);
    case Engine::HttpFailure::NotSaved:
        return FailToSave(response.message);
    case Engine::HttpFailure::DiskFull:
        Log::Error("The download cannot be saved, because the disk is full");
        return Fail(Code::NoSpaceOnDisk, "There is no space on the disk to download the file");
    case Engine::HttpFailure::None:
        break;
    }
    if (response.code >= 200 && response.code < 300) return true;
    return Fail(response.code >= 500 ? Code::ServerError : Code::BadWebRequest, fmt::format("The server answered {}.", response.code));
}

bool FileDownloadRequest::FailToSave(std::string_view why)
{
    return Fail(Code::FileSaveFailed, fmt::format("Unhandled IO exception during file download.\n{} ", why));
}

// Returns false in every case, so that callers can record a failure and leave in one statement.
bool FileDownloadRequest::Fail(Code code, std::string error)
{
    statusCode_ = code;
    error_ = std::move(error);
    return false;
}

void FileDownloadRequest::SetProgress(std::int64_t received, std::int64_t expected)
{
    // The larger of the two values stops a file as soon as its announced size exceeds the limit,
    // or, if no size was announced, once too many bytes have arrived.
    if (std::max(received, expected) > SizeLimit) return CancelDownload();
    // Without a known size there is no fraction to report, and the division below needs a positive
    // one.
    if (expected <= 0) return;
    progress_ = static_cast<float>(static_cast<double>(received) / static_cast<double>(expected));
    DownloadProgressChangedTo.Raise(progress_);
}

}  // namespace Halvene::Web
