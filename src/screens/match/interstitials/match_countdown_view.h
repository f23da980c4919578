#pragma once
#include "engine/animation/animation.h"
#include "engine/flows/latest_flow.h"
#include "presentation/localization/label.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::UI {

// Counts down the last seconds of a part of the match, one number after the other.
class MatchCountdownView final : public Engine::Component {
public:
    void UpdateTimeLeft(float timeLeft);  // in seconds; to be called in every frame, since it ignores new numbers during a transition
    void Hide();
    void HandleSound(bool isRunning);

    void OnCreated() override;
    void OnEnabled() override { _timeText->GetTransform().SetLocalScale(Engine::Vector3(0)); }
    void OnDisabled() override { Hide(); }

private:
    Engine::Task<> Show();
    Engine::Task<> Replace();
    void Write();

    AudioFacade::Source ticking_;
    float timeLeft_ = 0;
    int currentTime_ = 0;
    bool isVisible_ = false;
    Engine::LatestFlow changing_;

    Engine::Handle<Halvene::UI::Label> _timeText;
    Engine::Handle<Engine::Animation> _animation;
    std::string _showAnimation;
    std::string _hideAnimation;
    std::string _replaceAnimationBegin;
    std::string _replaceAnimationEnd;
    std::string _timerLoop;  // a sound that ends when time is up

public:
    FIELDS(MatchCountdownView, _timeText, _animation, _showAnimation, _hideAnimation, _replaceAnimationBegin, _replaceAnimationEnd,
           _timerLoop)
};

}  // namespace Tarnwick::Pellaro::UI
