// A strip with an ad at the edge of the screen.
#pragma once
#include "engine/canvas/controls/button.h"
#include "presentation/ui/hud_window.h"
#include "publisher/ad_views/ad_picture.h"

namespace Halvene::Ads {

class AdBanner final : public UI::HudWindow {
public:
    void SetPicture(std::shared_ptr<const Engine::Picture> picture) { _picture->Show(std::move(picture)); }
    Event<> Tapped;

private:
    void Initialize() override
    {
        _ad->clicked.Join([this] { Tapped.Raise(); });
    }

    Engine::Handle<AdPicture> _picture;
    Engine::Handle<Engine::Button> _ad;

public:
    FIELDS_OF(HudWindow, AdBanner, _picture, _ad)
};

}  // namespace Halvene::Ads
