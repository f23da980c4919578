// A small ad within a screen of the game, which moves on to the next one automatically. The screen has to show it:
//
//     square->Show(*_ad, [this](auto&) { _ad->GetObject().SetActive(false); });
#pragma once
#include "engine/flows/latest_flow.h"
#include "engine/objects/handle.h"
#include "publisher/ad_views/ad_picture.h"
#include "publisher/cross_promotion/cross_promo_ad.h"

namespace Halvene::CrossPromo {

class EmbeddedSquare final : public CrossPromoAd, public std::enable_shared_from_this<EmbeddedSquare> {
public:
    using CrossPromoAd::CrossPromoAd;
    ~EmbeddedSquare() override { EndTasks(); }

    bool AutoExecuteImpression = true;
    bool AutoDisplayNextCreation = true;
    bool LoopCreationInManualMode = true;  // else it hides at its end

    using HideElement = Engine::Action<void(EmbeddedSquare&)>;
    void Show(Ads::AdPicture& view, HideElement hideElementDisplayingAd);
    void Show() override;  // an error: it needs a view
    void Next();
    void Click() override;
    void Hide() override;
    void Destroy() override { Hide(); }
    void Impress() override;

private:
    void ShowCreation();
    Engine::Task<> Play();

    Engine::Handle<Ads::AdPicture> view_;
    HideElement hideElementDisplayingAd_;
    Engine::LatestFlow playing_;
};

}  // namespace Halvene::CrossPromo
