// A request in progress. The network thread works on it; it is created and destroyed on the main thread.
#pragma once
#include "engine/flows/completion.h"
#include "engine/network/http_client.h"

#include <curl/curl.h>

#include <atomic>
#include <chrono>
#include <cstdio>

namespace Engine {

class HttpClient::Transfer : public std::enable_shared_from_this<Transfer> {
public:
    Transfer(HttpRequest request, MainThread& mainThread);
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;
    ~Transfer();

    bool Prepare();  // false if the request is not valid; the response then says why
    void SetResult(CURLcode result);
    bool IsOver();  // also true once it was cancelled or has timed out
    void Cancel() { cancelled_ = true; }
    void DiscardIfCancelled();  // also a response that was complete before the network thread noticed the cancellation
    CURL* Handle() const { return handle_; }

    HttpResponse response;
    Completion<HttpResponse> completion;
    CancellationToken::Registration cancellation;

private:
    using Clock = std::chrono::steady_clock;
    using Seconds = std::chrono::duration<double>;
    template <class T> void Set(CURLoption option, T value) { curl_easy_setopt(handle_, option, value); }
    void SetBody();
    bool SetHeaders();
    void Fail(HttpFailure failure, std::string message);
    int Code() const;
    bool Keep(std::string_view bytes);  // adds to the body; false ends the request
    bool GoesToFile() const { return !request_.file.empty() && Code() / 100 == 2; }
    bool Save(std::string_view bytes);
    void FailToSave();
    static std::size_t OnHeader(char* bytes, std::size_t one, std::size_t count, void* transfer);
    static std::size_t OnBody(char* bytes, std::size_t one, std::size_t count, void* transfer);
    static int OnProgress(void* transfer, curl_off_t expected, curl_off_t received, curl_off_t toSend, curl_off_t sent);
    void ReportProgress();

    HttpRequest request_;
    MainThread& mainThread_;
    CURL* handle_;
    curl_slist* headers_ = nullptr;
    std::atomic<bool> cancelled_ = false;
    std::atomic<bool> isReporting_ = false;
    std::atomic<std::int64_t> received_ = 0;
    std::atomic<std::int64_t> expected_ = 0;
    bool over_ = false;
    std::int64_t moved_ = 0;  // bytes sent and received
    Clock::time_point start_ = Clock::now(), lastMove_ = start_;
    std::FILE* file_ = nullptr;  // while it is being written
};

}  // namespace Engine
