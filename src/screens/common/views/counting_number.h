#pragma once
#include "engine/animation/tween.h"
#include "presentation/localization/label.h"
#include "screens/common/views/ticking.h"

namespace Tarnwick::Pellaro::UI {

// A number that counts up or down to its next value instead of jumping there. If interrupted, it shows the latest value.
class CountingNumber final : public Engine::Component {
public:
    void Show(int number);     // at once
    void CountTo(int number);  // from what it shows
    void SetFormat(std::string format) { _format = std::move(format); }

    void OnCreated() override;
    void OnDisabled() override;

private:
    void Write(int number);
    void Renew() { Write(shown_); }  // the language has changed

    Engine::Handle<Halvene::UI::Label> _text;
    std::string _format = "{0}";
    bool _isShort = true;    // "12.3k"
    float _duration = 0.8f;  // seconds
    std::string _tick;       // the sound while it counts
    int number_ = 0, shown_ = 0;
    Ticking ticking_;
    Engine::Tween counting_;

public:
    FIELDS(CountingNumber, _text, _format, _isShort, _duration, _tick)
};

}  // namespace Tarnwick::Pellaro::UI
