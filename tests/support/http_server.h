// A web server on the loopback device, within the test. It serves one request at a time.
#pragma once
#include <fmt/format.h>
#include <netinet/in.h>
#include <sys/socket.h>

#include <functional>
#include <string>
#include <thread>
#include <unistd.h>
#include <vector>

// The constructor binds a socket, then starts a thread that accepts a client, reads its request,
// passes the text to the callback and writes back what it returns. The callback therefore runs on
// that thread, not on the test's. The destructor joins the thread before it closes the sockets
// that are left, so the list of unanswered clients needs no lock.
class HttpServer {
public:
    // Returns the text of a whole HTTP response; if it is empty, the client waits until the server ends.
    using Serve = std::function<std::string(const std::string& request)>;

    explicit HttpServer(Serve serve) : serve_(std::move(serve)), listening_(::socket(AF_INET, SOCK_STREAM, 0))
    {
        // The port stays zero here, so bind takes a free one; getsockname then writes it into
        // address_, where Url finds it.
        address_.sin_family = AF_INET;
        address_.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address_;
        ::bind(listening_, reinterpret_cast<sockaddr*>(&address_), size);
        ::listen(listening_, 8);
        ::getsockname(listening_, reinterpret_cast<sockaddr*>(&address_), &size);
        thread_ = std::thread([this] { Run(); });
    }
    HttpServer(const HttpServer&) = delete;
    HttpServer& operator=(const HttpServer&) = delete;
    ~HttpServer()
    {
        ::shutdown(listening_, SHUT_RDWR);
        // The shutdown makes the waiting accept fail, which ends the loop in Run; without it, join
        // would wait forever.
        thread_.join();
        for (int client : unanswered_) ::close(client);
        ::close(listening_);
    }

    std::string Url(std::string_view path = "") const { return fmt::format("http://127.0.0.1:{}/{}", ntohs(address_.sin_port), path); }

    static std::string Reply(std::string_view status, std::string_view body, std::string_view headers = "")
    {
        // Extra headers must each end with \r\n, since the format adds only the blank line before
        // the body.
        return fmt::format("HTTP/1.1 {}\r\nContent-Length: {}\r\nConnection: close\r\n{}\r\n{}", status, body.size(), headers, body);
    }

private:
    void Run()
    {
        for (int client; (client = ::accept(listening_, nullptr, nullptr)) >= 0;) {
            auto answer = serve_(Read(client));
            if (answer.empty()) {
                unanswered_.push_back(client);
                continue;
            }
            for (std::string_view rest = answer; !rest.empty();) {
                // A send may take only a part, so the rest goes round again. MSG_NOSIGNAL keeps a
                // client that has left from ending the process with SIGPIPE.
                auto sent = ::send(client, rest.data(), rest.size(), MSG_NOSIGNAL);
                if (sent <= 0) break;
                rest.remove_prefix(static_cast<std::size_t>(sent));
            }
            ::close(client);
        }
    }
    static std::string Read(int client)
    {
        std::string request;
        char block[4096];
        std::size_t whole = std::string::npos;
        while (request.size() < whole) {
            auto count = ::recv(client, block, sizeof block, 0);
            if (count <= 0) break;
            request.append(block, static_cast<std::size_t>(count));
            auto end = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
            // Until the headers are complete, whole is npos and reading goes on. If they end at
            // 120 and announce 30 bytes, whole is 120 + 4 + 30 = 154.
            if (end != std::string::npos) whole = end + 4 + (length < end ? std::stoul(request.substr(length + 16)) : 0);
        }
        return request;
    }

    Serve serve_;
    int listening_;
    sockaddr_in address_{};
    std::vector<int> unanswered_;
    std::thread thread_;
};
