// HTTP and HTTPS requests. They all run on one network thread; responses arrive on the main thread.
// Certificates must be valid and issued for the host; this check cannot be switched off.
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "engine/threads/main_thread.h"

#include <cstdint>
#include <filesystem>
#include <string>

namespace Engine {

struct HttpHeader {
    std::string name;
    std::string value;
};

struct HttpRequest {
    std::string url;
    std::string method = "GET";
    std::vector<HttpHeader> headers = {};  // names and values must not contain line breaks
    std::string body = {};
    double timeout = 10;               // seconds without any progress
    double timeLimit = 3600;           // seconds for the whole request
    std::size_t sizeLimit = 64 << 20;  // bytes of the response's body
    std::filesystem::path file = {};   // receives the body of a successful response, of any size, in place of HttpResponse::body
    bool acceptsCompression = false;
    bool followsRedirections = true;
    std::function<void(std::int64_t received, std::int64_t expected)> onProgress =
        {};  // in bytes; `expected` is 0 while unknown; not called after a cancellation
};

enum class HttpFailure { None, Refused, TimedOut, Cancelled, TooLarge, NotSaved, DiskFull };

struct HttpResponse {
    int code = 0;  // 0 if the server did not respond
    std::vector<HttpHeader> headers;
    std::string body;
    HttpFailure failure = HttpFailure::None;  // a status such as 404 is not a failure
    std::string message;                      // why it failed

    const std::string* FindHeader(std::string_view name) const;  // ignores case
};

class HttpClient {
public:
    explicit HttpClient(MainThread& mainThread);
    HttpClient(const HttpClient&) = delete;
    HttpClient& operator=(const HttpClient&) = delete;
    ~HttpClient();  // pending requests never complete
    static HttpClient& Current();

    Task<HttpResponse> Send(HttpRequest request, const CancellationToken& cancellation = {});

private:
    class Transfer;
    void Run();
    bool TakeNew();  // false when the client ends
    void TakeResults();
    void Answer(std::shared_ptr<Transfer> transfer);

    MainThread& mainThread_;
    void* transfers_ = nullptr;                       // the library's own list
    std::vector<std::shared_ptr<Transfer>> running_;  // on the network thread
    std::mutex mutex_;
    std::vector<std::shared_ptr<Transfer>> new_;
    bool ending_ = false;
    std::thread thread_;  // started by the first request
};

}  // namespace Engine
