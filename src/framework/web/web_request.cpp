/*
 * Builds an HTTP request from a URL, a payload and headers, sends it through the shared client and
 * turns the answer into a WebResponse. Failures of the transfer and error codes of the server both
 * end up in its success flag and message, so callers need to test only one thing.
 */
#include "framework/web/web_request.h"

#include <fmt/format.h>

#include <algorithm>
#include <strings.h>

namespace Halvene::Web {

namespace {
std::string PercentEncoded(std::string_view text)
{
    constexpr std::string_view plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_.~";
    std::string encoded;
    for (char c : text) {
        // Works byte by byte, so "é" becomes "%C3%A9". The cast keeps bytes from 0x80 on from
        // being formatted as negative numbers.
        if (plain.find(c) != std::string_view::npos) encoded += c;
        else encoded += fmt::format("%{:02X}", static_cast<unsigned char>(c));
    }
    return encoded;
}
}  // namespace

WebRequestPayload UrlEncodedPayload(const Parameters& parameters)
{
    WebRequestPayload payload;
    for (auto& [key, value] : parameters) {
        // Yields "?a=1&b=x%20y". FullUrl appends this unchanged, so the URL itself should not have
        // a query yet.
        payload.query += payload.query.empty() ? '?' : '&';
        payload.query += PercentEncoded(key) + "=" + PercentEncoded(value);
    }
    return payload;
}

void WebRequest::SetRequestHeader(std::string name, std::string value)
{
    // Header names do not depend on case, so "accept" replaces "Accept".
    std::erase_if(headers_, [&](auto& header) { return ::strcasecmp(header.name.c_str(), name.c_str()) == 0; });
    headers_.push_back({std::move(name), std::move(value)});
}

Engine::Task<WebResponse> WebRequest::Send(Engine::CancellationToken cancellation) const
{
    // The headers are copied and the additions below go only into the copy, so the same request
    // can be sent again.
    Engine::HttpRequest request{
        .url = FullUrl(), .method = payload_.method, .headers = headers_, .body = payload_.body, .timeout = timeout};
    request.timeLimit = timeLimit;
    request.acceptsCompression = automaticDecompression;
    // A type set by SetRequestHeader takes precedence over that of the payload.
    if (std::ranges::none_of(headers_, [](auto& header) { return ::strcasecmp(header.name.c_str(), "Content-Type") == 0; }))
        request.headers.push_back({"Content-Type", payload_.contentType});
    if (!authorization.empty()) request.headers.push_back({"Authorization", authorization});

    auto answer = co_await Engine::HttpClient::Current().Send(std::move(request), cancellation);
    WebResponse response;
    response.success = answer.failure == Engine::HttpFailure::None && answer.code < 400;
    response.code = answer.code;
    response.message = answer.code >= 400 && answer.message.empty() ? fmt::format("The server answered {}.", answer.code) : answer.message;
    response.text = std::move(answer.body);
    response.headers = std::move(answer.headers);
    co_return response;
}

}  // namespace Halvene::Web
