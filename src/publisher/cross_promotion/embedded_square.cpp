/*
 * Plays ads in a view that the screen supplies. Show keeps the view, and ShowCreation starts Play,
 * which loads the picture, waits and then calls Next. Next copies the following ad's data into
 * this same object and returns to ShowCreation, so one square can go through many ads. Without a
 * next ad, Hide ends it.
 */
#include "publisher/cross_promotion/embedded_square.h"

#include "engine/flows/waits.h"
#include "engine/log/guard.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/primitives/exceptions.h"
#include "publisher/cross_promotion/cross_promo_config.h"

namespace Halvene::CrossPromo {

void EmbeddedSquare::Show()
{
    Exceptions::Throw(std::logic_error("An embedded square cannot be shown by itself. Use the Show that takes a view."));
}

void EmbeddedSquare::Show(Ads::AdPicture& view, HideElement hideElementDisplayingAd)
{
    if (!CanBeUsed()) return showFailed_.Raise();
    view_ = view;
    hideElementDisplayingAd_ = std::move(hideElementDisplayingAd);
    ShowCreation();
}

void EmbeddedSquare::ShowCreation()
{
    playing_.Start(this, &EmbeddedSquare::Play);
    Log::InfoFormat("[CP] Show embedded square with promoted app id {0}.", data_.info.promotedAppId);
    // Runs for each ad that the square moves to. With the flag off, the screen reports through
    // Impress.
    if (AutoExecuteImpression) ExecuteImpression();
    shown_.Raise();
}

Engine::Task<> EmbeddedSquare::Play()
{
    constexpr double length = 5;  // seconds for which a picture stands in for a video
    // The view is tested after the loading, since it may have gone meanwhile. A failed load leaves
    // the view unchanged, and the wait below still runs.
    if (auto content = co_await Ads::LoadAdContent(data_.content.localUrl); content && view_) view_->Show(std::move(*content));
    // The flags are read after each wait, so a change takes effect within 5 seconds. In manual
    // mode the loop lasts until the view is gone; without looping, the square hides after one
    // wait.
    do co_await Engine::Delay(length);
    while (view_ && !AutoDisplayNextCreation && LoopCreationInManualMode);
    if (view_ && AutoDisplayNextCreation) Next();
    else Hide();
}

void EmbeddedSquare::Next()
{
    if (!CanBeUsed()) return showFailed_.Raise();
    auto* ads = Core::GetService<ICrossPromoAds>();
    auto next = std::dynamic_pointer_cast<EmbeddedSquare>(ads ? ads->GetAd(unit_, data_.info.placementIdentifier) : nullptr);
    if (!next) return Hide();
    // Only the data is taken over, so listeners stay subscribed to this square and hear Shown
    // again.
    data_ = next->data_;
    ShowCreation();
}

void EmbeddedSquare::Click()
{
    if (isClickRunning_ || !CanBeUsed()) return;
    auto lasts = shared_from_this();  // a listener may release the ad
    // Started before Next can replace data_, so that the click belongs to the ad that was tapped.
    ExecuteClick().Forget();
    clicked_.Raise();
    auto settings = Core::Config().GetDeserializedPropertyTree<CrossPromoConfigNode>(CrossPromoConfigNode::ConfigKey);
    auto behaviour = settings->embeddedSquareConfiguration.behaviourOnClick;
    if (behaviour == EmbeddedSquareBehaviourOnClick::ShowNextVideo) Next();
    if (behaviour == EmbeddedSquareBehaviourOnClick::Hide) Hide();
}

void EmbeddedSquare::Hide()
{
    if (!CanBeUsed()) return;
    auto lasts = shared_from_this();
    // Set before the calls below, so that the screen's action and the listeners already find the
    // square destroyed.
    isDestroyed_ = true;
    playing_.End();
    if (view_) view_->Show(nullptr);
    if (view_ && hideElementDisplayingAd_) Engine::Guarded([&] { hideElementDisplayingAd_(*this); });
    hidden_.Raise();
}

void EmbeddedSquare::Impress()
{
    // With automatic impressions a report here would count the same ad twice.
    if (CanBeUsed() && !AutoExecuteImpression) ExecuteImpression();
}

}  // namespace Halvene::CrossPromo
