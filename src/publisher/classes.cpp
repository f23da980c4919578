#include "publisher/classes.h"

#include "engine/description/classes.h"
#include "publisher/consent/consent_service.h"
#include "publisher/consent/privacy_policy_view.h"

namespace Halvene {

void AddPublisherServices(ServiceClasses& services)
{
    services.Add<AdvertisingId::LocalAdvertisingIdDevice, AdvertisingId::IAdvertisingIdDevice>();
    services.Add<AdvertisingId::AdvertisingIdService>();
    services.Add<Privacy::ConsentService, Privacy::IConsentService>();

    auto& classes = Engine::Classes::Known();
    classes.Add<Privacy::PrivacyPolicyView>().As<Privacy::IConsentView>();
    classes.Add<Privacy::AdvertisingIdentifierConsentView>().As<Privacy::IConsentView>();
    classes.Add<Privacy::PreferencesConsentStatusData>().As<Privacy::IConsentStatusData>();
    classes.Add<Privacy::DataServiceConsentStatusData>().As<Privacy::IConsentStatusData>();
}

}  // namespace Halvene
