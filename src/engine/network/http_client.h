// Requests over HTTP and HTTPS. All run on one thread of their own; answers arrive on the main thread.
// The certificate must be valid and made out to the host; there is no way around it.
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
    std::vector<HttpHeader> headers = {};  // neither name nor value may hold a line break
    std::string body = {};
    double timeout = 10;               // seconds without any progress
    double timeLimit = 3600;           // seconds for the whole request
    std::size_t sizeLimit = 64 << 20;  // bytes of an answer's body
    std::filesystem::path file = {};   // receives the body of a success, of any size, in place of the response
    bool acceptsCompression = false;
    bool followsRedirections = true;
    std::function<void(std::int64_t received, std::int64_t expected)> onProgress =
        {};  // in bytes; expected: 0 while unknown; not after a cancellation
};

enum class HttpFailure { None, Refused, TimedOut, Cancelled, TooLarge, NotSaved, DiskFull };

struct HttpResponse {
    int code = 0;  // 0 when the server did not answer
    std::vector<HttpHeader> headers;
    std::string body;
    HttpFailure failure = HttpFailure::None;  // an answer such as 404 is none
    std::string message;                      // why it failed

    const std::string* FindHeader(std::string_view name) const;  // in any letter case
};

class HttpClient {
public:
    explicit HttpClient(MainThread& mainThread);
    HttpClient(const HttpClient&) = delete;
    HttpClient& operator=(const HttpClient&) = delete;
    ~HttpClient();  // whoever still waits gets no answer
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
