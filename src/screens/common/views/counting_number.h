#pragma once
#include "engine/animation/tween.h"
#include "presentation/localization/label.h"
#include "screens/common/views/ticking.h"

namespace Tarnwick::Pellaro::UI {

// A number that counts to its next value instead of leaping there. Wherever it is interrupted, it ends at the latest one.
class CountingNumber final : public Engine::Component {
public:
    void Show(int number);     // at once
    void CountTo(int number);  // from what it shows
    void SetFormat(std::string format) { _format = std::move(format); }

    void OnCreated() override;
    void OnDisabled() override;

private:
    void Write(int number);
    void Renew() { Write(shown_); }  // the language is another one

    Engine::Handle<Halvene::UI::Label> _text;
    std::string _format = "{0}";
    bool _isShort = true;    // "12.3k"
    float _duration = 0.8f;  // seconds
    std::string _tick;       // a sound while it counts
    int number_ = 0, shown_ = 0;
    Ticking ticking_;
    Engine::Tween counting_;

public:
    FIELDS(CountingNumber, _text, _format, _isShort, _duration, _tick)
};

}  // namespace Tarnwick::Pellaro::UI
