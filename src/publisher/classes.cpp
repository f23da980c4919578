/*
 * Registers the publisher's classes in two places. Services go into the ServiceClasses passed in,
 * from which the framework's core provides them; handlers, views and data classes go into the
 * engine's global class list, from which they are created by name. A class that is named in the
 * configuration but not added here cannot be found through this list.
 */
#include "publisher/classes.h"

#include "engine/description/classes.h"
#include "publisher/analytics/analytics_sdk.h"
#include "publisher/consent/advertisements_service.h"
#include "publisher/consent/consent_service.h"
#include "publisher/consent/privacy_policy_view.h"
#include "publisher/cross_promotion/cross_promo_service.h"
#include "publisher/cross_promotion/local_ad_device.h"
#include "publisher/cross_promotion/yomble/yomble_waterfall_source.h"
#include "publisher/remote/firebase_remote_config_handler.h"
#include "publisher/remote/firebase_remote_config_service.h"
#include "publisher/reports/firebase_service.h"
#include "publisher/sdk/local_mediation_sdk.h"
#include "publisher/vantakit/plugins_service.h"
#include "publisher/vantakit/vantakit.h"

namespace Halvene {

void AddPublisherServices(ServiceClasses& services)
{
    // The second type is the interface under which other code requests the service, as
    // AnalyticsConsent does with IConsentService. AdvertisingIdService has none and is requested
    // by its own class.
    services.Add<AdvertisingId::LocalAdvertisingIdDevice, AdvertisingId::IAdvertisingIdDevice>();
    services.Add<AdvertisingId::AdvertisingIdService>();
    services.Add<Advertisements::AdvertisementsService, Advertisements::IAdvertisementsService>();
    services.Add<Privacy::ConsentService, Privacy::IConsentService>();
    services.Add<Reports::ReportsInLog, Reports::IReports>();
    services.Add<Firebase::FirebaseService>();
    services.Add<Firebase::FirebaseCrashlyticsService>();
    services.Add<Firebase::FirebaseRemoteConfigService>();
    // TypeKey in IAnalyticsSdk spells out the namespace and name of this class as text, so keep
    // both in step when renaming.
    services.Add<Tarnwick::Pellaro::Analytics::LocalAnalyticsSdk, Tarnwick::Pellaro::Analytics::IAnalyticsSdk>();
    services.Add<CrossPromo::LocalAdDevice, CrossPromo::IAdDevice>();
    services.Add<CrossPromo::CrossPromoService, CrossPromo::ICrossPromoAds>();
    services.Add<Dravendt::Vantaplay::LocalAttributionSdk, Dravendt::Vantaplay::IAttributionSdk>();
    services.Add<Dravendt::Vantaplay::LocalMediationSdk, Dravendt::Vantaplay::IMediationSdk>();
    services.Add<Dravendt::Vantaplay::Vantakit>();
    services.Add<VantakitPlugins::LocalSocialSdk, VantakitPlugins::ISocialSdk>();
    services.Add<VantakitPlugins::VantakitPluginsService, IPluginsService>();

    auto& classes = Engine::Classes::Known();
    classes.Add<Firebase::FirebaseRemoteConfigHandler>().As<IRemoteConfigHandler>();
    // ConsentService creates views by the names in its configuration and asks for IConsentView, so
    // a view needs this interface here to be found.
    classes.Add<Privacy::PrivacyPolicyView>().As<Privacy::IConsentView>();
    classes.Add<Privacy::AdvertisingIdentifierConsentView>().As<Privacy::IConsentView>();
    classes.Add<Privacy::PreferencesConsentStatusData>().As<Privacy::IConsentStatusData>();
    classes.Add<Privacy::DataServiceConsentStatusData>().As<Privacy::IConsentStatusData>();
    classes.Add<CrossPromo::Yomble::YombleWaterfallSource>().As<CrossPromo::IWaterfallsSource>();
}

}  // namespace Halvene
