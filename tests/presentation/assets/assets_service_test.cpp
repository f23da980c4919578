/*
 * Runs the assets service against a small web server whose answer each test chooses, and looks at
 * what ends up in the cache folder. Begin writes the list of known resources and starts the game
 * anew. The cache folder stays as it was, which lets a test see what the service keeps, renews or
 * deletes at its start. A request is awaited through Ended, and its status code tells why it
 * failed. The number of requests the server saw shows whether the cache was used.
 */
#include "presentation/assets/assets_service.h"
#include "tests/support/data.h"
#include "tests/support/http_server.h"

#include <fmt/format.h>

#include <atomic>

using namespace Halvene;
using namespace Halvene::Assets;
using Code = AssetsRequestStatusCode;
using testing::HasSubstr;

namespace {

// One red pixel.
constexpr std::string_view png{"\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\0\x01\0\0\0\x01\x08\x02\0\0\0\x90wS\xde\0\0\0\x0cIDATx\x9c"
                               "c\xf8\xcf\xc0\0\0\x03\x01\x01\0\xc9\xfe\x92\xef\0\0\0\0IEND\xae"
                               "B`\x82",
                               69};

// Builds a tar archive with one file: a header of 512 bytes with the name at 0, the size at 124 as
// eleven octal digits, the type at 156 and the format's mark at 257. The content is filled up to a
// full block, and two blocks of zeros end the archive. "hello" gets 507 + 1024 zeros, which makes
// 2048 bytes in all.
std::string TarOf(const std::string& name, const std::string& text)
{
    std::string archive(512, '\0');
    archive.replace(0, name.size(), name);
    auto size = fmt::format("{:011o}", text.size());
    archive.replace(124, size.size(), size);
    archive[156] = '0';
    archive.replace(257, 5, "ustar");
    return archive + text + std::string(512 - text.size() % 512 + 1024, '\0');
}

struct AssetsTest : DataTest {
    AssetsTest()
    {
        services.Add<AssetsService, IAssetsService>();
        Begin(R"({"identifier": "hat"}, {"identifier": "flag", "variants": [{"identifier": "small"}, {"identifier": "large"}]})");
    }
    void Begin(std::string_view resources)
    {
        // Begins with a comma because it continues a larger JSON object; the doubled braces are
        // how fmt writes single ones.
        configuration = fmt::format(R"(, "CoreAssets": {{"serverConfig": {{"url": "{}"}}, "resources": [{}]}})", server.Url(), resources);
        Start();
    }
    AssetsService& assets() { return *Core::GetService<AssetsService>(); }
    static std::string Picture(std::string_view bytes = png) { return HttpServer::Reply("200 OK", bytes, "Content-Type: image/png\r\n"); }
    std::filesystem::path Kept(std::string_view path) { return world.directories.persistent / path; }

    std::string answer = Picture();
    std::atomic<int> asked = 0;
    // Declared last, so the answer and the counter exist before the first request and outlive the
    // server. The answer is copied before the counter rises: a test that has seen the counter
    // change may set the next answer without altering this one.
    HttpServer server{[this](const std::string&) {
        auto given = answer;
        ++asked;
        return given;
    }};
};

TEST_F(AssetsTest, APictureIsDownloadedOnceAndLastsThroughARestart)
{
    auto request = assets().LoadTexture("hat");
    // A request can be looked up only while it runs; after its end the lookup gives nothing.
    EXPECT_TRUE(assets().GetCurrentDownloadRequest("hat"));
    ASSERT_TRUE(Wait(request->Ended())) << request->Error();
    EXPECT_EQ(request->LoadedTexture->width, 1);
    EXPECT_EQ(request->DestinationPath(), Kept("AssetBundles/hat.png"));
    EXPECT_FALSE(assets().GetCurrentDownloadRequest("hat"));

    Begin(R"({"identifier": "hat"})");
    EXPECT_TRUE(assets().IsResourceUpToDate("hat"));
    EXPECT_TRUE(Wait(assets().LoadTexture("hat")->Ended()));
    // The restarted service must find the picture in the cache and not ask the server again.
    EXPECT_EQ(asked, 1);

    std::string huge(png), text = "no picture";
    // In a PNG the width is stored at bytes 16 to 19, highest byte first, so a 1 at byte 17 adds
    // 65,536 to the width of 1.
    huge[17] = '\x01';  // 65,537 pixels wide
    for (int version = 2; auto& damaged : {huge, text}) {
        // Each pass requires a higher version, 2 and then 3, so the picture in the cache is out of
        // date and has to be fetched.
        Begin(fmt::format(R"({{"identifier": "hat", "defaultVariant": {{"requiredVersion": {}}}}})", version++));
        answer = Picture(damaged);
        auto newer = assets().LoadTexture("hat");
        EXPECT_FALSE(Wait(newer->Ended()));
        // The transfer itself succeeds and only the decoding fails. The damaged file must not
        // count as up to date, or it would never be replaced.
        EXPECT_EQ(newer->StatusCode(), Code::ResourceLoadFailed);
        EXPECT_FALSE(assets().IsResourceUpToDate("hat"));
        answer = Picture();
        EXPECT_TRUE(Wait(assets().LoadTexture("hat")->Ended())) << "the picture must be downloaded again";
    }

    // A resource that is no longer configured loses its file at the next start, and its name
    // becomes an error.
    Begin("");
    EXPECT_FALSE(std::filesystem::exists(Kept("AssetBundles/hat.png")));
    EXPECT_THROW(assets().IsResourceUpToDate("hat"), std::invalid_argument);
}

TEST_F(AssetsTest, TheFirstMatchingDefaultVariantIsUsed)
{
    // The flag has only named variants, so without a default there is nothing to choose from.
    EXPECT_THROW(assets().DownloadResource("flag"), std::invalid_argument);
    assets().AddDefaultVariant("large");
    assets().AddDefaultVariant("small");
    EXPECT_TRUE(Wait(assets().DownloadResource("flag")->Ended()));
    // Small is taken although large was registered before it.
    EXPECT_TRUE(std::filesystem::exists(Kept("AssetBundles/flag/small.png")));
    assets().DeleteCachedResource("flag", "small");
    // With its last variant gone, the folder of the resource goes as well.
    EXPECT_FALSE(std::filesystem::exists(Kept("AssetBundles/flag")));
}

TEST_F(AssetsTest, LocalResourcesNeedNoServer)
{
    // The record and the picture lie under the path on the server, not under the identifier. The
    // service must still find them, with no server configured, and have the picture in its new
    // place afterwards.
    Engine::WriteFile(Kept("AssetBundles/files/hat.png.meta"), R"({"fileVersion": 1, "fileExtension": ".png"})");
    Engine::WriteFile(Kept("AssetBundles/files/hat.png.png"), png);  // where an earlier version of the game kept it
    Engine::WriteFile(Kept("AssetBundles/flag/large.part1"), "half of a do");
    configuration = R"(, "CoreAssets": {"resources": [
        {"identifier": "hat", "defaultVariant": {"serverRelativePath": "/files/hat.png"}},
        {"identifier": "flag", "defaultVariant": {"streamingAssetsPath": "Core/config.json"}},
        {"identifier": "coat"}]})";
    Start();
    EXPECT_TRUE(Wait(assets().LoadTexture("hat")->Ended()));
    EXPECT_TRUE(std::filesystem::exists(Kept("AssetBundles/hat.png")));
    EXPECT_TRUE(assets().IsResourceUpToDate("flag"));
    // The coat has neither a server path nor a local one, so its request has already failed when
    // it is returned.
    EXPECT_EQ(assets().DownloadResource("coat")->StatusCode(), Code::BadWebRequest);
    EXPECT_FALSE(std::filesystem::exists(Kept("AssetBundles/flag")));
}

TEST_F(AssetsTest, ADownloadThatFailsLeavesNothing)
{
    const struct {
        std::string answer;
        Code code;
    } cases[] = {{HttpServer::Reply("503 Unavailable", "page"), Code::ServerError},
                 {HttpServer::Reply("404 Not Found", "page"), Code::BadWebRequest}};
    for (auto& [given, code] : cases) {
        answer = given;
        auto request = assets().DownloadResource("hat");
        EXPECT_FALSE(Wait(request->Ended()));
        EXPECT_EQ(request->StatusCode(), code);
        // Neither the error page nor a part or a record of it may stay behind.
        EXPECT_TRUE(std::filesystem::is_empty(Kept("AssetBundles")));
    }
}

TEST_F(AssetsTest, ASecondDownloadIsRefusedAndTheFirstCanBeCancelled)
{
    // Without an answer the first download cannot succeed, so it is still running when the second
    // is asked for.
    answer.clear();
    auto first = assets().DownloadResource("hat"), second = assets().DownloadResource("hat");
    EXPECT_EQ(second->StatusCode(), Code::AlreadyDownloading);
    while (asked == 0) Step();
    assets().CancelDownload("hat");
    EXPECT_EQ(first->StatusCode(), Code::ClientClosedRequest);
    // Gives the cancelled transfer a few frames to end. Its late end must change neither its own
    // status nor the new download.
    Step(3);
    answer = Picture();
    auto next = assets().DownloadResource("hat");
    EXPECT_TRUE(Wait(next->Ended())) << next->Error();
    EXPECT_EQ(first->StatusCode(), Code::ClientClosedRequest);
}

TEST_F(AssetsTest, UnusedTemporaryResourcesAreDeleted)
{
    auto url = server.Url("ads/banner.png?size=2");
    // Both are asked for before either has arrived, and they must share one request to the server.
    auto first = assets().LoadTemporaryTexture(url, 3), second = assets().LoadTemporaryTexture(url, 3);
    EXPECT_TRUE(Wait(first->Ended()) && Wait(second->Ended()));
    EXPECT_EQ(asked, 1);
    EXPECT_TRUE(assets().IsTemporaryResourceUpToDate(url, 3));
    EXPECT_FALSE(assets().IsTemporaryResourceUpToDate(url, 4));

    auto record = *assets().GetCachedTemporaryResourcePath(url);
    record.replace_extension(".meta");
    // The age is read from the time the record was written: after 6 days the picture survives the
    // next start, after 8 it is gone.
    for (auto [days, isLeft] : {std::pair(6, true), std::pair(8, false)}) {
        std::filesystem::last_write_time(record, std::filesystem::file_time_type::clock::now() - std::chrono::days(days));
        Begin("");
        EXPECT_EQ(assets().GetCachedTemporaryResourcePath(url).has_value(), isLeft) << days;
    }
}

TEST_F(AssetsTest, NoPathLeadsOutOfTheCache)
{
    Engine::WriteFile(Kept("save.png"), "mine");
    // The file extension in this record leads back to the save, so a service that simply joined it
    // to the path would touch a file outside its folder.
    Engine::WriteFile(Kept("AssetBundles/odd.meta"), R"({"fileVersion": 1, "fileExtension": "/../../save.png"})");
    Begin(R"({"identifier": "../save"}, {"identifier": "hat", "defaultVariant": {"serverRelativePath": "../../save"}})");
    for (auto* name : {"../save", "hat"}) EXPECT_FALSE(Wait(assets().DownloadResource(name)->Ended())) << name;
    // In the second address everything before the @ is user information, so its host is not
    // localhost although it begins that way.
    for (auto* url : {"http://elsewhere.example/a.png", "http://localhost:1@elsewhere.example/a.png"})
        EXPECT_EQ(assets().DownloadTemporaryResource(url, 1)->StatusCode(), Code::BadWebRequest) << url;
    EXPECT_EQ(Engine::ReadFile(Kept("save.png")), "mine");
    EXPECT_EQ(asked, 0);
}

TEST_F(AssetsTest, ABundleIsLoadedOnceAndDamageIsNoticed)
{
    Begin(R"({"identifier": "voices", "defaultVariant": {"resourceName": "voices"}})");
    answer = HttpServer::Reply("200 OK", TarOf("Assets/Voices/Coach.ogg", "hello"));
    auto bundle = assets().LoadBundle("voices");
    ASSERT_TRUE(Wait(bundle->Ended())) << bundle->Error();
    EXPECT_EQ(Wait(bundle->Bundle->Read("assets/voices/coach.ogg")), "hello");
    // The second request has the same bundle at once, without a wait.
    EXPECT_EQ(assets().LoadBundle("voices")->Bundle, bundle->Bundle);

    // A block that is no header, an archive that ends after two of its five bytes of content, and
    // an empty one.
    for (auto& archive : {std::string(600, 'x'), TarOf("a", "hello").substr(0, 514), std::string()})
        EXPECT_THROW(AssetBundle{archive}, std::runtime_error);
}

}  // namespace
