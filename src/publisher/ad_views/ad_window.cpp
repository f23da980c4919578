#include "publisher/ad_views/ad_window.h"

#include "framework/core/core.h"
#include "presentation/ui/ui_service.h"

namespace Halvene::Ads {

using Engine::Task;

AdWindow* AdWindow::Find()
{
    auto* ui = Core::GetService<UI::UIService>();
    if (!ui) return nullptr;
    if (auto* window = ui->Windows().GetWindow<AdWindow>()) return window;
    return dynamic_cast<AdWindow*>(ui->LoadAndRegisterWindow("Windows/AdWindow"));
}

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
