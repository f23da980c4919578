#include "publisher/ad_views/ad_window.h"

#include "publisher/sdk/own_window.h"

namespace Halvene::Ads {

using Engine::Task;

AdWindow* AdWindow::Find() { return UI::FindOwnWindow<AdWindow>("Windows/AdWindow"); }

void AdWindow::Initialize()
{
    _ad->clicked.Join([this] { Tapped.Raise(); });
    _close->clicked.Join({this, &AdWindow::Close});
}

// It comes and goes at once, whatever the other windows do.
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
    _panel->SetActive(!ad.picture);
    _picture->Show(std::move(ad.picture));
    _name->SetTextDirectly(std::move(ad.name));
    countdown_.Start(this, &AdWindow::CountDown, ad.secondsToWatch);
    co_return co_await Show();
}

Task<> AdWindow::CountDown(int seconds)
{
    _countdown->SetActive(seconds > 0);
    for (; seconds > 0; --seconds) {
        _secondsLeft->SetTextDirectly(std::to_string(seconds));
        co_await Engine::Delay(1);
    }
    _countdown->SetActive(false);
    isWatched_ = true;
}

void AdWindow::Answer()
{
    if (!std::exchange(isOpen_, false)) return;
    countdown_.End();
    closed_.Complete(isWatched_);
}

}  // namespace Halvene::Ads
