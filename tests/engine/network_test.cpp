/*
 * Sends requests through HttpClient to small servers inside the test and checks the answers, the
 * reasons for failure and what happens on cancellation. Completion reaches the caller through the
 * world's steps, so Get keeps stepping until its task is done. A test that wants something to
 * happen between arrival and completion holds the task itself and decides when to step.
 */
#include "engine/network/http_client.h"
#include "tests/support/http_server.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

struct NetworkTest : WorldTest {
    // Returns failures as part of the response, so callers compare response.failure. The loop has
    // no bound of its own: a request that never completes hangs the test.
    HttpResponse Get(HttpRequest request, const CancellationToken& token = {})
    {
        auto task = HttpClient::Current().Send(std::move(request), token);
        while (!task.IsCompleted()) Step();
        return task.await_resume();
    }
};

TEST_F(NetworkTest, SendsTheWholeRequestAndReadsTheWholeAnswer)
{
    std::string heard;
    HttpServer server([&](const std::string& request) {
        heard = request;
        // The body is large enough to need more than one read, and the header's value is padded
        // with blanks and a tab that must be trimmed.
        return HttpServer::Reply("404 Not Found", std::string(300'000, 'x'), "X-Reason: \t gone\r\n");
    });
    std::int64_t received = 0;
    auto response = Get({.url = server.Url("path?a=1"),
                         .method = "PUT",
                         .headers = {{"Content-Type", "text/plain"}, {"X-Empty", ""}},
                         .body = "the body",
                         .onProgress = [&](std::int64_t bytes, std::int64_t) { received = bytes; }});
    EXPECT_TRUE(heard.starts_with("PUT /path?a=1 HTTP/1.1\r\n")) << heard;
    EXPECT_TRUE(heard.ends_with("\r\n\r\nthe body")) << heard;
    EXPECT_THAT(heard, testing::HasSubstr("Content-Type: text/plain\r\nX-Empty:\r\n"));
    EXPECT_EQ(response.code, 404);
    // A 404 is still an answer: failure tells only whether a response came through.
    EXPECT_EQ(response.failure, HttpFailure::None);
    EXPECT_EQ(response.body.size(), 300'000u);
    // Found in lower case although the server wrote X-Reason, since header names ignore case.
    EXPECT_EQ(*response.FindHeader("x-reason"), "gone");
    EXPECT_EQ(received, 300'000);
}

TEST_F(NetworkTest, SaysWhyThereIsNoAnswer)
{
    HttpServer silent([](const std::string&) { return ""; });
    HttpServer page([](const std::string&) { return HttpServer::Reply("200 OK", "0123456789"); });
    HttpServer cut([](const std::string&) { return "HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nhalf"; });
    auto full = folder.path / "full";
    // On Linux each write to /dev/full fails for lack of space, so a full disk can be had without
    // filling one.
    std::filesystem::create_symlink("/dev/full", full);
    CancellationSource cancelled;
    cancelled.Cancel();
    // Each row has one cause. The page has 10 characters against a limit of 9; cut announces 10
    // bytes and sends 4; the folder "none" does not exist; and a line break within a header's
    // value would smuggle in a second header.
    const struct {
        HttpRequest request;
        CancellationToken token;
        HttpFailure failure;
    } cases[] = {
        {{.url = silent.Url(), .timeout = 0.2}, {}, HttpFailure::TimedOut},
        {{.url = silent.Url(), .timeLimit = 0.2}, {}, HttpFailure::TimedOut},
        {{.url = page.Url(), .sizeLimit = 9}, {}, HttpFailure::TooLarge},
        {{.url = page.Url(), .file = full}, {}, HttpFailure::DiskFull},
        {{.url = page.Url(), .file = folder.path / "none" / "file"}, {}, HttpFailure::NotSaved},
        {{.url = silent.Url()}, cancelled.Token(), HttpFailure::Cancelled},
        {{.url = cut.Url()}, {}, HttpFailure::Refused},
        {{.url = "http://127.0.0.1:1/"}, {}, HttpFailure::Refused},
        {{.url = "file:///etc/passwd"}, {}, HttpFailure::Refused},
        {{.url = cut.Url(), .headers = {{"A", "1\r\nB: 2"}}}, {}, HttpFailure::Refused},
    };
    for (auto& [request, token, failure] : cases) {
        auto response = Get(request, token);
        EXPECT_EQ(response.failure, failure) << request.url;
        EXPECT_FALSE(response.message.empty()) << request.url;
    }
}

TEST_F(NetworkTest, DiscardsAResponseThatArrivesAfterACancellation)
{
    HttpServer page([](const std::string&) { return HttpServer::Reply("200 OK", "text"); });
    auto file = folder.path / "file";
    CancellationSource source;
    // The loop below waits for the four bytes of "text" without stepping, so the body has arrived
    // but the main thread has not yet completed the task when Cancel comes.
    auto task = HttpClient::Current().Send({.url = page.Url(), .file = file}, source.Token());
    while (!std::filesystem::exists(file) || std::filesystem::file_size(file) < 4) std::this_thread::yield();
    source.Cancel();
    while (!task.IsCompleted()) Step();
    EXPECT_EQ(task.await_resume().failure, HttpFailure::Cancelled);
    // A cancelled download takes its file along, even when it was complete.
    EXPECT_FALSE(std::filesystem::exists(file));
}

TEST_F(NetworkTest, MayEndInTheMiddleOfARequest)
{
    HttpServer silent([](const std::string&) { return ""; });
    // A client of its own, destroyed at the end of the test while the server is still silent. The
    // test passes if that neither hangs nor crashes.
    HttpClient client(world.mainThread);
    auto task = client.Send({.url = silent.Url()});
}

}  // namespace
