/*
 * Shows one ad at a time and answers through closed_ whether it was watched. Open resets the
 * state, chooses between picture, film and panel, starts CountDown and shows the window. Hiding or
 * deinitializing it calls Answer, which ends the countdown and completes closed_ once.
 */
#include "publisher/ad_views/ad_window.h"

#include "engine/values/random.h"
#include "presentation/ui/own_window.h"

namespace Halvene::Ads {

using Engine::Task;

AdWindow* AdWindow::Find() { return UI::FindOwnWindow<AdWindow>("Windows/AdWindow"); }

void AdWindow::Initialize()
{
    shownFilms_ = static_cast<std::size_t>(Engine::Random::Current().Below(0, static_cast<int>(_films.size())));
    _ad->clicked.Join([this] { Tapped.Raise(); });
    _close->clicked.Join({this, &AdWindow::Close});
}

// Opens and closes immediately, without waiting for other windows.
void AdWindow::Request(const UI::UICall& call)
{
    call->SkipQueue = true;
    ModalWindow::Request(call);
}

Task<bool> AdWindow::Open(ShownAd ad)
{
    if (std::exchange(isOpen_, true)) co_return false;
    closed_ = {};
    isWatched_ = false;
    _panel->SetActive(!ad.picture && !ad.isFilm);
    // Without films the loop does not run, so the modulo is never by zero. With 3 films, a count
    // of 4 activates index 1.
    for (std::size_t i = 0; i < _films.size(); ++i) _films[i]->SetActive(ad.isFilm && i == shownFilms_ % _films.size());
    if (ad.isFilm) ++shownFilms_;
    _picture->Show(std::move(ad.picture));
    _name->SetTextDirectly(std::move(ad.name));
    countdown_.Start(this, &AdWindow::CountDown, ad.secondsToWatch);
    co_return co_await Show();
}

Task<> AdWindow::CountDown(int seconds)
{
    bool isRewarded = seconds > 0;
    _countdown->SetActive(isRewarded);
    _promise->SetActive(isRewarded);
    _earned->SetActive(false);
    for (; seconds > 0; --seconds) {
        _secondsLeft->SetTextDirectly(std::to_string(seconds));
        co_await Engine::Delay(1);
    }
    _countdown->SetActive(false);
    _promise->SetActive(false);
    _earned->SetActive(isRewarded);
    // With 0 seconds this is reached without any wait, so an ad that promises no reward also
    // counts as watched.
    isWatched_ = true;
}

void AdWindow::Answer()
{
    if (!std::exchange(isOpen_, false)) return;
    countdown_.End();
    closed_.Complete(isWatched_);
}

}  // namespace Halvene::Ads
