#pragma once
#include "screens/common/main_screen_type.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// A window that covers the whole screen, though the main screen below it stays.
struct IFullscreenWindow {
    virtual ~IFullscreenWindow() = default;
};

// One of the screens behind the tabs of the menu. It rests while a full-screen window covers it.
class MainScreenWindow : public StandardWindow {
public:
    MainScreenWindow() { showTransitionTime = 0; }  // until it is there, no other tab can be tapped
    void Inject(UiFacade& ui) { ui_ = &ui; }
    virtual MainScreenType Type() const = 0;

    void OnCreated() override;

protected:
    virtual void OnResumed() {}  // it can be seen again: whatever its parts have given back as they were switched off is missing

    UiFacade* ui_ = nullptr;

private:
    void Rest(Halvene::UI::Window& shown);
    void Resume(Halvene::UI::Window& hiding);

public:
    FIELDS_OF(StandardWindow, MainScreenWindow)
};

}  // namespace Tarnwick::Pellaro::UI
