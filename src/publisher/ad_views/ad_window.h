// An ad on top of everything else, even the busy window. It shows the ad's picture, one of the game's own films or, without either, a panel
// with the ad's name.
//
//     if (co_await window->Open({.name = "Kart Club", .secondsToWatch = 5})) isRewarded = co_await window->Closed();
#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/flows/latest_flow.h"
#include "presentation/localization/label.h"
#include "presentation/ui/modal_window.h"
#include "publisher/ad_views/ad_picture.h"

namespace Halvene::Ads {

struct ShownAd {
    std::shared_ptr<const Engine::Picture> picture = {};
    std::string name = {};
    bool isFilm = false;     // a different one each time
    int secondsToWatch = 0;  // in real time, for a reward
};

class AdWindow final : public UI::ModalWindow, public UI::IBackRequestHandler {
public:
    static AdWindow* Find();  // null in runs that show nothing

    Engine::Task<bool> Open(ShownAd ad);                          // whether it is shown; only one at a time
    Engine::Task<bool> Closed() const { return closed_.Task(); }  // whether all of its seconds were watched
    void Close() { Hide().Forget(); }
    Event<> Tapped;  // the player wants to know more

    int RenderLayer() const override { return 1'073'741'824; }
    void ProcessBackRequest() override { Close(); }

private:
    void Initialize() override;
    void Deinitialize() override { Answer(); }
    void OnWillHide() override { Answer(); }
    void Request(const UI::UICall& call) override;
    bool MayBeEnabled() const override { return true; }  // also when something below it takes the focus
    void OnFocusChanged() override {}
    void Answer();
    Engine::Task<> CountDown(int seconds);

    bool isOpen_ = false, isWatched_ = false;
    Engine::Completion<bool> closed_;
    Engine::LatestFlow countdown_;
    std::size_t shownFilms_ = 0;

    Engine::Handle<AdPicture> _picture;
    Engine::Handle<Engine::Object> _panel, _countdown, _promise, _earned;
    std::vector<Engine::Handle<Engine::Object>> _films;
    Engine::Handle<UI::Label> _name, _secondsLeft;
    Engine::Handle<Engine::Button> _ad, _close;

public:
    FIELDS_OF(ModalWindow, AdWindow, _picture, _panel, _countdown, _promise, _earned, _films, _name, _secondsLeft, _ad, _close)
};

}  // namespace Halvene::Ads
