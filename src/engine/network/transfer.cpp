/*
 * Carries one request through libcurl. Prepare sets the handle's options and callbacks before the
 * network thread gets it; OnHeader, OnBody and OnProgress then fill the response or the file while
 * IsOver watches the clock. Fail and SetResult set over_, and once it is set a result from libcurl
 * changes only the status code. At the end DiscardIfCancelled turns a success into a cancellation
 * if one was asked for.
 */
#include "engine/network/transfer.h"

#include <fmt/format.h>

#include <cerrno>
#include <cstring>

namespace Engine {

HttpClient::Transfer::Transfer(HttpRequest request, MainThread& mainThread)
    : request_(std::move(request)),
      mainThread_(mainThread),
      handle_(curl_easy_init())
{
}

HttpClient::Transfer::~Transfer()
{
    // A file still open here is incomplete; Fail closes and deletes it.
    if (file_) Fail(HttpFailure::Cancelled, "");
    curl_easy_cleanup(handle_);
    curl_slist_free_all(headers_);
}

bool HttpClient::Transfer::Prepare()
{
    if (curl_easy_setopt(handle_, CURLOPT_URL, request_.url.c_str()) != CURLE_OK || !SetHeaders()) {
        Fail(HttpFailure::Refused, "The request is not valid.");
        return false;
    }
    Set(CURLOPT_PRIVATE, this);
    Set(CURLOPT_NOSIGNAL, 1L);
    Set(CURLOPT_PROTOCOLS_STR, "http,https");
    Set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    Set(CURLOPT_FOLLOWLOCATION, request_.followsRedirections ? 1L : 0L);
    Set(CURLOPT_MAXREDIRS, 20L);
    if (request_.acceptsCompression) Set(CURLOPT_ACCEPT_ENCODING, "");
    SetBody();

    Set(CURLOPT_HEADERDATA, this);
    Set(CURLOPT_HEADERFUNCTION, &OnHeader);
    Set(CURLOPT_WRITEDATA, this);
    Set(CURLOPT_WRITEFUNCTION, &OnBody);
    Set(CURLOPT_XFERINFODATA, this);
    Set(CURLOPT_XFERINFOFUNCTION, &OnProgress);
    // Without this OnProgress is not called, so lastMove_ would stand still and a download longer
    // than `timeout` would fail even while bytes arrive.
    Set(CURLOPT_NOPROGRESS, 0L);
    return true;
}

bool HttpClient::Transfer::SetHeaders()
{
    for (auto& [name, value] : request_.headers) {
        auto line = name + ": " + value;
        // A line break would start another header line.
        if (name.empty() || line.find_first_of("\r\n") != std::string::npos) return false;
        // libcurl sends a header without a value only if it is given as "Name;", while "Name:"
        // would leave the header out.
        headers_ = curl_slist_append(headers_, (value.empty() ? name + ";" : line).c_str());
    }
    Set(CURLOPT_HTTPHEADER, headers_);
    return true;
}

void HttpClient::Transfer::SetBody()
{
    if (request_.method == "HEAD") return Set(CURLOPT_NOBODY, 1L);
    if (request_.method == "POST" || !request_.body.empty()) {
        // The explicit size allows zero bytes in the body. libcurl keeps only the pointer, so
        // request_.body must stay unchanged during the transfer.
        Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request_.body.size()));
        Set(CURLOPT_POSTFIELDS, request_.body.data());
    }
    // Replaces only the verb: a PUT with a body is set up like a POST but sent as PUT.
    if (request_.method != "GET" && request_.method != "POST") Set(CURLOPT_CUSTOMREQUEST, request_.method.c_str());
}

void HttpClient::Transfer::SetResult(CURLcode result)
{
    response.code = Code();
    if (std::exchange(over_, true)) return;  // it has already failed
    if (result == CURLE_OPERATION_TIMEDOUT) Fail(HttpFailure::TimedOut, "Request timed out.");
    else if (result != CURLE_OK) Fail(HttpFailure::Refused, curl_easy_strerror(result));
    else if (GoesToFile() && Save({})) {
        // Save({}) has created the file even if the body was empty. Flushing brings out write
        // errors that buffering has held back, such as a full disk.
        if (std::fflush(file_) != 0) FailToSave();
        else std::fclose(std::exchange(file_, nullptr));
    }
}

bool HttpClient::Transfer::IsOver()
{
    if (over_ || cancelled_) return true;
    // With a timeout of 10, a transfer that last moved at second 4 ends after second 14.
    if (auto now = Clock::now(); now - lastMove_ > Seconds(request_.timeout) || now - start_ > Seconds(request_.timeLimit))
        Fail(HttpFailure::TimedOut, "Request timed out.");
    return over_;
}

void HttpClient::Transfer::DiscardIfCancelled()
{
    if (!cancelled_ || response.failure != HttpFailure::None) return;
    std::error_code ignored;
    // A finished file is already closed, so Fail would not delete it.
    if (GoesToFile()) std::filesystem::remove(request_.file, ignored);
    Fail(HttpFailure::Cancelled, "Request has been cancelled.");
}

void HttpClient::Transfer::Fail(HttpFailure failure, std::string message)
{
    over_ = true;
    response.failure = failure;
    response.message = std::move(message);
    if (!file_) return;
    std::fclose(std::exchange(file_, nullptr));
    std::error_code ignored;
    std::filesystem::remove(request_.file, ignored);
}

int HttpClient::Transfer::Code() const
{
    long code = 0;
    curl_easy_getinfo(handle_, CURLINFO_RESPONSE_CODE, &code);
    return static_cast<int>(code);
}

std::size_t HttpClient::Transfer::OnHeader(char* bytes, std::size_t, std::size_t count, void* transfer)
{
    auto& headers = static_cast<Transfer*>(transfer)->response.headers;
    std::string_view line(bytes, count);
    if (line.starts_with("HTTP/")) headers.clear();  // another response, after a redirection
    else if (auto colon = line.find(':'); colon != std::string_view::npos) {
        auto value = line.substr(colon + 1);
        // For "Content-Type: text/html\r\n" the value is " text/html\r\n", begin is 1 and end is
        // 9, which leaves the 9 characters "text/html".
        auto begin = value.find_first_not_of(" \t\r\n"), end = value.find_last_not_of(" \t\r\n");
        headers.push_back(
            {std::string(line.substr(0, colon)), begin == std::string_view::npos ? "" : std::string(value.substr(begin, end - begin + 1))});
    }
    return count;
}

std::size_t HttpClient::Transfer::OnBody(char* bytes, std::size_t, std::size_t count, void* transfer)
{
    return static_cast<Transfer*>(transfer)->Keep({bytes, count}) ? count : CURL_WRITEFUNC_ERROR;
}

bool HttpClient::Transfer::Keep(std::string_view bytes)
{
    if (GoesToFile()) return Save(bytes);
    // The limit itself still fits: with 8 of 10 bytes used, 2 more pass and 3 fail. The body of a
    // 404 lands here even when a file was asked for, because GoesToFile wants a 2xx status.
    if (response.body.size() + bytes.size() <= request_.sizeLimit) return response.body.append(bytes), true;
    Fail(HttpFailure::TooLarge, "The response is too large.");
    return false;
}

bool HttpClient::Transfer::Save(std::string_view bytes)
{
    if (!file_) file_ = std::fopen(request_.file.c_str(), "wbe");
    if (file_ && std::fwrite(bytes.data(), 1, bytes.size(), file_) == bytes.size()) return true;
    FailToSave();
    return false;
}

void HttpClient::Transfer::FailToSave()
{
    // errno is read before Fail closes and removes the file, which could change it.
    Fail(errno == ENOSPC ? HttpFailure::DiskFull : HttpFailure::NotSaved,
         fmt::format("{}: {}", request_.file.string(), std::strerror(errno)));
}

int HttpClient::Transfer::OnProgress(void* itself, curl_off_t expected, curl_off_t received, curl_off_t, curl_off_t sent)
{
    auto& transfer = *static_cast<Transfer*>(itself);
    if (received + sent == transfer.moved_) return 0;
    transfer.moved_ = received + sent;
    transfer.lastMove_ = Clock::now();
    transfer.received_ = received;
    transfer.expected_ = expected;
    if (transfer.request_.onProgress) transfer.ReportProgress();
    return 0;
}

// Only one report is queued at a time; it passes on the numbers that are current when it runs.
void HttpClient::Transfer::ReportProgress()
{
    if (isReporting_.exchange(true)) return;
    mainThread_.Post([self = shared_from_this()] {
        // Cleared before the numbers are read, so that a change from now on queues another report
        // and is not lost.
        self->isReporting_ = false;
        if (!self->cancelled_) self->request_.onProgress(self->received_, self->expected_);
    });
}

}  // namespace Engine
