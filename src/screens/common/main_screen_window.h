#pragma once
#include "screens/common/main_screen_type.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// A window that covers the whole screen while the main screen below it stays open.
struct IFullscreenWindow {
    virtual ~IFullscreenWindow() = default;
};

// One of the screens behind the tabs of the menu. It is switched off while a full-screen window covers it.
class MainScreenWindow : public StandardWindow {
public:
    MainScreenWindow() { showTransitionTime = 0; }  // during a transition, no other tab could be tapped
    void Inject(UiFacade& ui) { ui_ = &ui; }
    virtual MainScreenType Type() const = 0;

    void OnCreated() override;

protected:
    virtual void OnResumed() {}  // called when it is visible again, to restore what its parts released when they were switched off

    UiFacade* ui_ = nullptr;

private:
    void Rest(Halvene::UI::Window& shown);
    void Resume(Halvene::UI::Window& hiding);

public:
    FIELDS_OF(StandardWindow, MainScreenWindow)
};

}  // namespace Tarnwick::Pellaro::UI
