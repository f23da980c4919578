// An HTTP request whose response is a text.
//
//     WebRequest request(address, UrlEncodedPayload({{"user", name}}));
//     auto response = co_await request.Send();
#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "engine/network/http_client.h"

namespace Halvene::Web {

struct WebRequestPayload {
    std::string query = {};  // appended to the URL
    std::string contentType = "application/x-www-form-urlencoded";
    std::string method = "GET";
    std::string body = {};
};

using Parameters = std::vector<std::pair<std::string, std::string>>;
WebRequestPayload UrlEncodedPayload(const Parameters& parameters);

struct WebResponse {
    bool success = false;
    int code = 0;         // HTTP status; 0 if the server did not respond
    std::string message;  // why it failed
    std::string text;     // also that of an error page
    std::vector<Engine::HttpHeader> headers;
};

class WebRequest {
public:
    explicit WebRequest(std::string url, WebRequestPayload payload = {}) : url_(std::move(url)), payload_(std::move(payload)) {}

    std::string authorization;  // never logged, never forwarded to another host
    double timeout = 10;        // seconds without any progress
    double timeLimit = 600;     // seconds for the whole request
    bool automaticDecompression = false;

    void SetRequestHeader(std::string name, std::string value);  // replaces an earlier one of that name
    std::string FullUrl() const { return url_ + payload_.query; }
    Engine::Task<WebResponse> Send(Engine::CancellationToken cancellation = {}) const;

private:
    std::string url_;
    WebRequestPayload payload_;
    std::vector<Engine::HttpHeader> headers_;
};

}  // namespace Halvene::Web
