/*
 * Runs a boost card that flips through other boosts before it settles on its own. Setup stores the
 * real boost and starts Spin, which shows carousel pictures until the time is up, then the real
 * boost, then the stop and idle clips. Show draws one boost and serves both phases.
 */
#include "screens/match/boosts/match_boost_controller.h"

#include "engine/flows/waits.h"
#include "engine/time/clock.h"
#include "toolkit/collections/sequences.h"

namespace Tarnwick::Pellaro::UI {

void MatchBoostController::OnCreated()
{
    // Passes the card itself, so one listener can serve several cards.
    _cardButton->clicked.Join([this] { OnClicked.Raise(*this); });
    _showDescriptionButton->clicked.Join([this] { OnShowDescriptionClicked.Raise(*this); });
}

void MatchBoostController::Setup(const Boosts::BoostSettings& boost, const Carousel& carousel, float secondsToStop)
{
    boost_ = &boost;
    ShowDescription(false);
    _impactEffect->Stop();
    // Each card shuffles for itself, so cards given the same carousel need not spin alike.
    spinning_.Start(this, &MatchBoostController::Spin, Shuffle(carousel), secondsToStop);
}

Engine::Task<> MatchBoostController::Spin(Carousel carousel, float secondsToStop)
{
    isSpinning_ = true;
    _animation->Restart();
    auto& clock = Engine::Clock::Current();
    // Measured in unscaled time, so changes to the game's time scale do not move the end.
    auto end = clock.UnscaledNow() + secondsToStop;
    // With three boosts, step 4 shows 4 % 3 = 1, the second. An empty carousel skips the loop,
    // which also avoids a modulo by zero.
    for (std::size_t i = 0; clock.UnscaledNow() < end && !carousel.empty(); ++i) {
        Show(*carousel[i % carousel.size()]);
        co_await Engine::Delay(_refreshRate);
    }
    Show(*boost_);
    // Cleared before the stop clip, so the card no longer counts as spinning while that plays.
    isSpinning_ = false;
    co_await Engine::PlayToEnd(_animation, _stopAnimation);
    _animation->Play(_idleAnimation);
}

void MatchBoostController::Show(const Boosts::BoostSettings& boost)
{
    auto& nature = boosts_->GetNatureData(boost.BoostType);
    _nameText->SetText(boost.DisplayName);
    _descriptionText->SetText(boost.Description);
    _icon->SetSprite(boost.Icon);
    _background->SetColor(nature.MainColor);
    // The effect is colored here, so a later burst matches the boost shown last.
    _impactEffect->SetParticlesColor(nature.MainColor).SetParticlesTwoColors(nature.EffectsColor1, nature.EffectsColor2);
}

// Ends the spin flow at the call, not when the task is awaited; otherwise its stop or idle clip
// could replace the selection.
Engine::Task<> MatchBoostController::PlaySelectAnimation()
{
    spinning_.End();
    return Engine::PlayToEnd(_animation, _selectAnimation);
}

}  // namespace Tarnwick::Pellaro::UI
