// The publisher's own ads with a server inside the test, and with a device that only records its calls.
#pragma once
#include "data/classes.h"
#include "framework/classes.h"
#include "framework/core/services_facade_config.h"
#include "presentation/assets/assets_service.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_service.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/cross_promotion/ad_device.h"
#include "publisher/cross_promotion/cross_promo_service.h"
#include "publisher/cross_promotion/web_view_ad.h"
#include "publisher/cross_promotion/yomble/yomble_server.h"
#include "tests/support/framework.h"
#include "tests/support/http_server.h"

#include <fmt/ranges.h>

#include <mutex>
#include <set>

namespace Halvene::CrossPromo {

// Hide drops nothing from the list, so shown is a history of the ads handed over and says nothing
// about which one is still on the screen. The shared pointers also keep those ads alive as long as
// they are listed.
struct NotingAdDevice final : CoreService, IAdDevice {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    void Show(std::shared_ptr<WebViewAd> ad) override { shown.push_back(std::move(ad)); }
    void Hide(WebViewAd&) override {}
    bool HasApp(const std::string& identifier) const override { return apps.contains(identifier); }
    bool OpenLink(const std::string& address) override
    {
        // An address such as "app:open" gives false and leaves no trace in opened, which lets a
        // test play a device that can't follow a link. Both http and https pass the check.
        if (!address.starts_with("http")) return false;
        opened.push_back(address);
        return true;
    }
    std::vector<std::shared_ptr<WebViewAd>> shown;
    std::vector<std::string> opened;
    // It is static so that a test can fill it before Start() creates the service. For the same
    // reason it outlives the device, and the fixture's constructor has to clear it for the next
    // test.
    static inline std::set<std::string> apps;  // that the player has
};

// Fields left out become empty strings in the JSON of Queue(), not nulls or missing keys.
struct AdOfServer {
    std::string name, click = {}, impression = {}, alternative = {};
};

struct OwnAdsTest : FrameworkTest {
    OwnAdsTest()
    {
        AddFrameworkClasses();
        Data::AddDataClasses();
        AddFrameworkServices(services);
        Data::AddDataServices(services);
        services.Add<Assets::AssetsService, Assets::IAssetsService>();
        AddPublisherServices(services);
        services.Add<NotingAdDevice, IAdDevice>();
        // The services are chosen by the full names of their types, so renaming or moving either
        // class means changing these strings too.
        facade->servicesConfig["crossPromoServiceType"] = "Halvene.CrossPromo.CrossPromoService";
        facade->servicesConfig["adDeviceType"] = "Halvene.CrossPromo.NotingAdDevice";
        settings->waterfallsSource = "Halvene.CrossPromo.Yomble.YombleWaterfallSource";
        yomble->serviceUrl = server.Url("ignored");
        // All three queries start switched off; a test turns on the ones it needs before Start().
        yomble->queryForBanners = yomble->queryForEmbeddedSquare = yomble->queryForInterstitials = false;
        yomble->bannerHtmlContainer = server.Url("banner.html");
        NotingAdDevice::apps.clear();
        Privacy::GrantEverything();
    }
    // The framework must go while this class's members still exist, since the base destructor
    // would run only after the server and the settings were destroyed.
    ~OwnAdsTest() override { framework.reset(); }

    // A second call works as a restart with the same services and settings. Ads() and Device()
    // look their service up on every call, so they go on working after it.
    void Start()
    {
        framework.reset();
        framework.emplace(services);
        Wait(Core::Initialize());
    }
    CrossPromoService& Ads() { return *Core::GetService<CrossPromoService>(); }
    NotingAdDevice& Device() { return *Core::GetService<NotingAdDevice>(); }
    // Waits until the condition holds, or for many seconds, during which hardly any time passes in the game.
    bool Comes(const std::function<bool()>& holds, double secondsEach = 0.001)
    {
        // The sleeps alone give the server at least 10 seconds of real time, as 10'000 frames wait
        // 1 ms each. A condition that already holds costs no frame.
        for (int frames = 0; frames < 10'000; ++frames) {
            if (holds()) return true;
            Step(1, secondsEach);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return false;
    }

    static std::string Ok(std::string_view body) { return HttpServer::Reply("200 OK", body); }
    // An ad named "foo" gets the id "com.foo" and the picture foo.png for both standard and video,
    // while all ads share page.html. Values go into the JSON unescaped, so they must hold no
    // quotes or backslashes.
    std::string Queue(std::string_view unit, const std::vector<AdOfServer>& ads, std::string_view app = "com.tarnwick.pellaro")
    {
        std::vector<std::string> elements;
        for (auto& ad : ads)
            elements.push_back(fmt::format(
                R"({{"app_id":"com.{0}","app_name":"{0}","app_type":null,"click_url":"{1}","impression_url":"{2}","alternative_click_url":"{3}",)"
                R"("assets":{{"standard":"{4}","video":"{4}","html":"{5}"}}}})",
                ad.name, ad.click, ad.impression, ad.alternative, server.Url(ad.name + ".png"), server.Url("page.html")));
        return Ok(fmt::format(R"({{"app":"{}","ad_units":{{"{}":[{}]}}}})", app, unit, fmt::join(elements, ",")));
    }
    bool HasAd(AdUnit unit = AdUnit::Rewarded) { return Ads().GetAd(unit) != nullptr; }
    // An empty name means either that there is no ad or that it isn't a WebViewAd.
    std::string NextAd(AdUnit unit = AdUnit::Rewarded)
    {
        auto ad = std::dynamic_pointer_cast<WebViewAd>(Ads().GetAd(unit));
        return ad ? ad->Data().info.promotedAppName : "";
    }

    // The server's responses for the path, in order; the last one is repeated. An empty one never ends.
    void Answer(const std::string& path, std::vector<std::string> answers)
    {
        std::scoped_lock lock(mutex_);
        // This replaces the earlier list for the path. The new one must hold at least one answer,
        // because Serve() takes the front without looking.
        answers_[path] = std::move(answers);
    }
    std::vector<std::string> Requests(std::string_view path)
    {
        std::scoped_lock lock(mutex_);
        std::vector<std::string> found;
        // A request without a body still adds an empty string, so the size of the result is the
        // number of requests for the path.
        for (auto& request : requests_)
            if (PathOf(request) == path) found.push_back(request.substr(request.find("\r\n\r\n") + 4));
        return found;
    }

private:
    static std::string PathOf(const std::string& request)
    {
        // From "GET /banner.html?x=1 HTTP/1.1" this takes "banner.html", without the leading
        // slash, which is how paths must be given to Answer() and Requests().
        auto begin = request.find('/') + 1;
        return request.substr(begin, request.find_first_of(" ?", begin) - begin);
    }
    std::string Serve(const std::string& request)
    {
        std::scoped_lock lock(mutex_);
        requests_.push_back(request);
        auto found = answers_.find(PathOf(request));
        // Paths without an answer still succeed, so a test needs to describe only the responses it
        // cares about. The request has been recorded by then.
        if (found == answers_.end()) return HttpServer::Reply("200 OK", "<html>");
        auto answer = found->second.front();
        // With the answers a and b, three requests receive a, b and b.
        if (found->second.size() > 1) found->second.erase(found->second.begin());
        return answer;
    }

    std::mutex mutex_;
    std::vector<std::string> requests_;
    std::map<std::string, std::vector<std::string>> answers_;

protected:
    // It is declared after the mutex and both containers because its handler uses them: it is
    // built last of these and destroyed first.
    HttpServer server{[this](const std::string& request) { return Serve(request); }};
    template <class Node> static std::shared_ptr<Node> Read() { return Core::Config().GetDeserializedPropertyTree<Node>(Node::ConfigKey); }
    std::shared_ptr<ServicesFacadeConfigNode> facade = Read<ServicesFacadeConfigNode>();
    std::shared_ptr<CrossPromoConfigNode> settings = Read<CrossPromoConfigNode>();
    std::shared_ptr<Yomble::YombleConfigNode> yomble = Read<Yomble::YombleConfigNode>();
};

}  // namespace Halvene::CrossPromo
