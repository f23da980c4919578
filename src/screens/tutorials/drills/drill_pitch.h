// A drill as designers set it up in assets/Lessons/Drills: its texts, where everybody begins, and what is on the pitch meanwhile.
#pragma once
#include "engine/objects/object.h"
#include "engine/time/clock.h"
#include "match/ball/ingame_ball_facade.h"
#include "match/character/ingame_character_facade.h"
#include "meta/characters/cards/behaviour_setup.h"

#include <memory>

namespace Tarnwick::Pellaro::Ingame {

struct DrillSettings {
    bool PerformTutorial = true;   // it is part of the lesson before the first cup
    int TutorialIndex = 0;         // the number of its first step in reports
    std::string GoalTitleText;     // the task, in a word or two
    int StepsCount = 1;            // how often it has to be done
    float MaxCharacterVigor = 60;  // seconds for which everybody can run at full speed

    bool ShowPopupOnStart = true;    // explains the drill before it begins
    bool ShowPopupAfterTime = true;  // and again when the player does not succeed
    float PopUpDelayTime = 20;       // within so many seconds
    std::string GoalDescriptionTitleText;
    std::string GoalDescriptionText;
    std::string VideoClip;  // the template of a small play that shows the move

    std::shared_ptr<BehaviourSetup> TreeSetup;  // for the figures that help or oppose the hero

    FIELDS(DrillSettings, PerformTutorial, TutorialIndex, GoalTitleText, StepsCount, MaxCharacterVigor, ShowPopupOnStart,
           ShowPopupAfterTime, PopUpDelayTime, GoalDescriptionTitleText, GoalDescriptionText, VideoClip, TreeSetup)
};

// Where everybody begins an attempt. Figures face the same way as their places.
struct DrillPoses {
    Engine::Handle<Engine::Object> Hero;
    std::vector<Engine::Handle<Engine::Object>> Others;
    Engine::Handle<Engine::Object> Ball;
    FIELDS(DrillPoses, Hero, Others, Ball)
};

// Whether the ball has been kicked and is still moving.
inline bool IsRolling(const IngameBallFacade& ball)
{
    constexpr float slow = 0.5f;  // metres per second
    return !ball.HasOwner().Value() && glm::length(ball.Velocity()) > slow;
}

class DrillPitch final : public Engine::Component {
public:
    const DrillSettings& Settings() const { return _settings; }
    const DrillPoses& TakePoses() { return _poses.at(attempts_++ % _poses.size()); }  // of the next attempt
    void SetEnabled(bool isEnabled) { _viewRoot->SetActive(isEnabled); }
    bool IsEnabled() const { return _viewRoot->IsActive(); }

    // An arrow bounces above the figure that the drill is about or, without one, where the designers have put it. It moves to a ball that
    // nobody fetches.
    void PointAt(const IngameCharacterFacade& figure) { figure_ = &figure; }
    void SetBall(const Engine::Handle<IngameBallFacade>& ball) { ball_ = ball; }
    Engine::Vector3 PointedPlace() const { return _arrow->GetTransform().Position(); }

    void OnCreated() override
    {
        SetEnabled(false);
        designedPlace_ = PointedPlace();
    }
    void OnUpdate() override
    {
        constexpr Engine::Vector3 overHead{0, 2.6f, 0}, overBall{0, 0.9f, 0};
        constexpr float patience = 1;  // seconds
        bool isLying = ball_ && !ball_->HasOwner().Value() && !ball_->Stopped() && !IsRolling(*ball_);
        lyingTime_ = isLying ? lyingTime_ + Engine::Clock::Current().Delta() : 0;
        auto place = lyingTime_ > patience ? ball_->Position() + overBall : figure_ ? figure_->Position() + overHead : designedPlace_;
        _arrow->GetTransform().SetPosition(place);
    }

private:
    std::size_t attempts_ = 0;
    const IngameCharacterFacade* figure_ = nullptr;
    Engine::Handle<IngameBallFacade> ball_;
    float lyingTime_ = 0;  // seconds
    Engine::Vector3 designedPlace_{0};

    DrillSettings _settings;
    Engine::Handle<Engine::Object> _viewRoot;
    Engine::Handle<Engine::Object> _arrow;
    std::vector<DrillPoses> _poses;  // used in turn

public:
    FIELDS(DrillPitch, _settings, _viewRoot, _arrow, _poses)
};

struct DrillPitches {
    Engine::Handle<DrillPitch> PlayAlone, PlayOnRails, PlayWithTeam, Passing, Pressing, Tackle, OneTouch;
    FIELDS(DrillPitches, PlayAlone, PlayOnRails, PlayWithTeam, Passing, Pressing, Tackle, OneTouch)
};

}  // namespace Tarnwick::Pellaro::Ingame
