// What the system asks the program to do: pause, continue, quit.
#pragma once
#include "engine/actions/signal.h"

namespace Engine {

class Application {
public:
    static Application& Current();

    bool IsPaused() const { return isPaused_; }    // hidden: nothing is drawn and no frame passes
    bool IsFocused() const { return isFocused_; }  // has the keyboard
    bool HasQuit() const { return hasQuit_; }

    void SetPaused(bool paused);
    void SetFocused(bool focused);
    void Quit();  // after this frame

    // Listeners that save something must have finished when they return.
    Signal<bool> pauseChanged;
    Signal<bool> focusChanged;
    Signal<> quitting;

private:
    bool isPaused_ = false;
    bool isFocused_ = true;
    bool hasQuit_ = false;
};

}  // namespace Engine
