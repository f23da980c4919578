// The publisher's own ads, for its other games. The service exists if the configuration names it:
//
//     "servicesFacade": { "servicesConfig": { "crossPromoServiceType": "Halvene.CrossPromo.CrossPromoService" } },
//     "CrossPromo": { "waterfallsSource": "Halvene.CrossPromo.Yomble.YombleWaterfallSource" },
//     "CrossPromo.Yomble": { "serviceUrl": "https://ads.example", "bannerHtmlContainer": "https://ads.example/banner.html" }
#pragma once
#include "framework/core/service_class.h"
#include "publisher/cross_promotion/ad_queue.h"
#include "publisher/cross_promotion/cross_promo_config.h"
#include "publisher/cross_promotion/waterfalls_source.h"

namespace Halvene {

namespace Assets {
struct IAssetsService;
}
namespace Metadata {
struct IApplicationMetadataService;
}
namespace Privacy {
struct IConsentService;
}
namespace AdvertisingId {
class AdvertisingIdService;
}

namespace CrossPromo {

struct IAdDevice;

class CrossPromoService final : public CoreService, public ICrossPromoAds {
public:
    using RequiredServices = ServiceTypes<Assets::IAssetsService, IAdDevice>;
    using InitializeAfterServices =
        ServiceTypes<Privacy::IConsentService, AdvertisingId::AdvertisingIdService, Metadata::IApplicationMetadataService>;
    ~CrossPromoService() override { EndTasks(); }

    std::shared_ptr<IAd> GetAd(AdUnit unit) override;
    std::shared_ptr<IAd> GetAd(AdUnit unit, const std::string& placement) override;
    bool IsAdAvailable(AdUnit unit) const;
    bool IsAdAvailable(AdUnit unit, const std::string& placement) const;

    void AdvanceQueue(AdUnit unit, const std::string& placement);  // to the next ad

    // These report to the first target that accepts the event.
    Engine::Task<> ExecuteImpression(AdUnit unit, DisplayedAdInfo info);
    Engine::Task<> ExecuteClickAsync(AdUnit unit, DisplayedAdInfo info);

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    void SetWaterfallsData(AdUnit unit, std::vector<AdData> ads);

    std::shared_ptr<const CrossPromoConfigNode> settings_ = std::make_shared<CrossPromoConfigNode>();
    AssetDownloads downloads_;
    std::map<std::pair<AdUnit, std::string>, AdQueue> queues_;  // by placement
    std::shared_ptr<IWaterfallsSource> source_;
};

}  // namespace CrossPromo
}  // namespace Halvene
