#pragma once
#include "publisher/testers/corner_gesture.h"
#include "publisher/testers/gui_overlay.h"

namespace Dravendt::Vantaplay {

class Vantakit;

// Buttons with which testers try ads and other services on a device. A drag through corners of the screen shows and hides them.
class TesterGUI {
public:
    TesterGUI(Vantakit& vantakit, std::string_view sequence);

private:
    void Draw();
    void DrawButtons();
    void DrawButtonsOfDevelopers();
    void Toggle();
    void LogEvents();

    Vantakit& vantakit_;
    CornerGesture unlock_;
    bool isHidden_ = true, logsEvents_ = false;
    GuiOverlay overlay_{{this, &TesterGUI::Draw}};
};

}  // namespace Dravendt::Vantaplay
