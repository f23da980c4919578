/*
 * Turns signals from the windows, the ads and the backend into analytics events. The constructor
 * does all the subscribing, and from then on each signal leads to one call of PlayerReports. The
 * facades of the UI, the ads and the backend are needed only for subscribing, while the reports
 * and the player are kept by reference and have to outlive this object.
 */
#pragma once
#include "backend/backend_facade.h"
#include "meta/player/profile/player_facade.h"
#include "publisher/ads/ads_facade.h"
#include "publisher/events/player_reports.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::Analytics {

// Reports which screens and videos the player sees, and how long the backend takes.
class AppEvents final : public Engine::TaskOwner {
public:
    AppEvents(PlayerReports& reports, const Player::PlayerFacade& player, const UI::UiFacade& ui, const Ads::AdsFacade& ads,
              const Backend::BackendFacade& backend)
        : reports_(reports),
          player_(player)
    {
        ui.WindowAnalyticShown().Subscribe({this, &AppEvents::TellScreen});
        ads.OnAdWatched().Subscribe({this, &AppEvents::TellVideo});
        backend.OnMethodProcessed().Subscribe({this, &AppEvents::TellCall});
    }

private:
    // The level is read when the screen is shown, so the report has the level of that moment.
    void TellScreen(const std::string& section) { reports_.TellScreen(section, player_.Level().QtyValue()); }
    void TellVideo(const std::string& placement) { reports_.Tell("ad_watched", {{"ad_id", placement}}); }
    void TellCall(const Backend::BackendMethodData& call)
    {
        reports_.Tell("backend_method_processed",
                      {{"method_name", call.Name}, {"processing_time", call.ExecutionDuration}, {"is_error", call.Error}});
    }

    PlayerReports& reports_;
    const Player::PlayerFacade& player_;
};

}  // namespace Tarnwick::Pellaro::Analytics
