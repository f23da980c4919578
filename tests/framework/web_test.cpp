/*
 * Runs web requests and downloads against a small HttpServer within the test, whose handler gets
 * the text of a request and returns the complete text of the answer. Send() and Run() start a task
 * and step the world until it is done, so that a test can go on as if the call had blocked. The
 * request tests compare what the server heard with what the response holds, while the download
 * tests look at the status code and at the file on disk. The address checks at the end need no
 * server.
 */
#include "engine/files/files.h"
#include "framework/web/addresses.h"
#include "framework/web/file_download.h"
#include "framework/web/json_payload.h"
#include "framework/web/web_request.h"
#include "tests/support/http_server.h"
#include "tests/support/world.h"

using namespace Halvene::Web;
using testing::HasSubstr;

namespace {

struct WebTest : WorldTest {
    WebResponse Send(const WebRequest& request)
    {
        auto task = request.Send();
        while (!task.IsCompleted()) Step();
        return task.await_resume();
    }
};

TEST_F(WebTest, SendsItsPayloadAndHeaders)
{
    // Declared before the server, whose handler writes to it, so that it is destroyed after the
    // server.
    std::string heard;
    HttpServer server([&](const std::string& request) {
        heard = request;
        return HttpServer::Reply("200 OK", "fine");
    });
    // This payload travels in the query of a GET. A space becomes %20, é becomes its two UTF-8
    // bytes, and & and = are escaped so that "a b&c=d" stays a single value.
    WebRequest get(server.Url("ask"), UrlEncodedPayload({{"name", "a b&c=d"}, {"odd key&", "é"}}));
    get.SetRequestHeader("X-Kind", "first");
    // Header names are compared without regard to case, so this replaces the first value instead
    // of adding a second header.
    get.SetRequestHeader("x-kind", "second");
    auto response = Send(get);
    EXPECT_TRUE(response.success);
    EXPECT_EQ(response.text, "fine");
    EXPECT_TRUE(heard.starts_with("GET /ask?name=a%20b%26c%3Dd&odd%20key%26=%C3%A9 HTTP/1.1")) << heard;
    EXPECT_THAT(heard, HasSubstr("x-kind: second"));
    EXPECT_THAT(heard, testing::Not(HasSubstr("first")));

    // A JSON payload turns the request into a POST, and its text must be all that follows the
    // blank line after the headers.
    Send(WebRequest(server.Url(), JsonPayload(std::map<std::string, int>{{"a", 1}})));
    EXPECT_THAT(heard,
                testing::AllOf(HasSubstr("POST / "), HasSubstr("Content-Type: application/json"), testing::EndsWith("\r\n\r\n{\"a\":1}")));
}

TEST_F(WebTest, KeepsTheTextOfAnErrorPage)
{
    HttpServer server([](const std::string&) { return HttpServer::Reply("404 Not Found", "no such page"); });
    auto response = Send(WebRequest(server.Url()));
    EXPECT_FALSE(response.success);
    EXPECT_EQ(response.code, 404);
    // The body is kept although the request failed; the message is made from the status code and
    // not from the page.
    EXPECT_EQ(response.text, "no such page");
    EXPECT_EQ(response.message, "The server answered 404.");
}

TEST_F(WebTest, SendsNoAuthorizationToOtherServers)
{
    std::string first, second;
    HttpServer other([&](const std::string& request) {
        second = request;
        return HttpServer::Reply("200 OK", "");
    });
    HttpServer server([&](const std::string& request) {
        first = request;
        // The redirect leads to the other server, and the request follows it by itself. The
        // authorization belongs to the first server only, so it has to be dropped on the way, or
        // the target of the redirect would learn it.
        return HttpServer::Reply("302 Found", "", "Location: " + other.Url() + "\r\n");
    });
    WebRequest request(server.Url());
    request.authorization = "Bearer secret";
    EXPECT_TRUE(Send(request).success);
    EXPECT_THAT(first, HasSubstr("Authorization: Bearer secret"));
    EXPECT_THAT(second, testing::AllOf(HasSubstr("GET / "), testing::Not(HasSubstr("secret"))));
}

struct DownloadTest : WorldTest {
    bool Run(FileDownloadRequest& request)
    {
        auto task = request.StartDownload();
        while (!task.IsCompleted()) Step();
        return task.await_resume();
    }
    std::string answer;
    // The handler reads the answer anew for each request, so a test may change it between two
    // downloads.
    HttpServer server{[this](const std::string&) { return answer; }};
    std::filesystem::path file = folder.path / "downloads" / "file";
};

TEST_F(DownloadTest, FilesAppearWholeOrNotAtAll)
{
    using Code = FileDownloaderStatusCode;
    // The third answer promises 10 bytes and delivers 4, so it counts as failed in spite of its
    // status 200. The last one is empty, which lets the request run into its time limit.
    const struct {
        std::string answer;
        Code code;
    } failures[] = {
        {HttpServer::Reply("404 Not Found", "page"), Code::BadWebRequest},
        {HttpServer::Reply("503 Unavailable", "page"), Code::ServerError},
        {"HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nhalf", Code::BadWebRequest},
        {"", Code::Timeout},
    };
    for (auto& [given, code] : failures) {
        answer = given;
        FileDownloadRequest request(server.Url("x"), file, 0.2);
        EXPECT_FALSE(Run(request)) << given;
        EXPECT_EQ(request.StatusCode(), code) << given;
        EXPECT_FALSE(request.Error().empty()) << given;
        // Neither the file nor a partial one may be left behind. The folder itself must exist, as
        // is_empty throws otherwise.
        EXPECT_TRUE(std::filesystem::is_empty(file.parent_path())) << given;
    }
    answer = HttpServer::Reply("200 OK", "whole");
    // All three requests are made before the file exists, so the second one can be refused only if
    // the check happens once its download is started.
    FileDownloadRequest first(server.Url("x"), file), refused(server.Url("x"), file), second(server.Url("x"), file);
    EXPECT_TRUE(Run(first));
    EXPECT_EQ(first.DownloadProgress(), 1);
    EXPECT_EQ(Engine::ReadFile(file), "whole");
    answer = HttpServer::Reply("200 OK", "new");
    EXPECT_FALSE(Run(refused));
    EXPECT_EQ(refused.StatusCode(), Code::FileAlreadyExist);
    second.OverwriteIfExists = true;
    EXPECT_TRUE(Run(second));
    EXPECT_EQ(Engine::ReadFile(file), "new");
}

TEST_F(DownloadTest, TakesItsNameFromTheAddressButNoFolder)
{
    using Halvene::Utility::TargetDirectory;
    // The name is the last part of the path, decoded, and the query is cut off first: the slash in
    // ?d=/e does not count, and b%20c.png becomes "b c.png".
    EXPECT_EQ(FileDownloadRequest("http://host/a/b%20c.png?d=/e", TargetDirectory::Cache).DestinationPath(),
              Engine::Directories::Current().cache / "b c.png");
    // Decoded, the first three would name a parent folder or contain slashes, and the last has no
    // name at all. An empty destination tells that there is no usable name.
    for (auto* url : {"http://host/..", "http://host/%2E%2E", "http://host/a%2F..%2Fb", "http://host/a/"})
        EXPECT_EQ(FileDownloadRequest(url, TargetDirectory::Cache).DestinationPath(), "") << url;
}

TEST(Addresses, AreEncryptedOrOfThisDevice)
{
    for (auto safe : {"https://pellaro.example/values", "http://127.0.0.1:8080/a", "http://localhost?a"})
        EXPECT_TRUE(IsSafeAddress(safe)) << safe;
    // The host must match as a whole: 127.0.0.1.example only begins like a local address, and in
    // localhost:1@example the part before the @ is a user with a password while the host is
    // example.
    for (auto unsafe : {"", "pellaro.example", "http://pellaro.example", "file:///etc/passwd", "http://127.0.0.1.example",
                        "http://localhost@example", "http://localhost:1@example/"})
        EXPECT_FALSE(IsSafeAddress(unsafe)) << unsafe;
}

}  // namespace
