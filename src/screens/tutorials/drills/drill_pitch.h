// A drill as designers set it up: what it says, where everybody begins, and what stands on the pitch meanwhile. assets/Lessons/Drills has
// them.
#pragma once
#include "engine/objects/component_class.h"
#include "meta/characters/cards/behaviour_setup.h"

#include <memory>

namespace Tarnwick::Pellaro::Ingame {

struct DrillSettings {
    bool PerformTutorial = true;   // it takes part in the lesson before the first cup
    int TutorialIndex = 0;         // the number of its first step in reports
    std::string GoalTitleText;     // what is to be done, in a word or two
    int StepsCount = 1;            // so often it is done
    float MaxCharacterVigor = 60;  // seconds in which everybody can run at full speed

    bool ShowPopupOnStart = true;    // it is explained before it begins,
    bool ShowPopupAfterTime = true;  // and once more when nothing succeeds
    float PopUpDelayTime = 15;       // for so many seconds
    std::string GoalDescriptionTitleText;
    std::string GoalDescriptionText;
    std::string VideoClip;  // the template of a small play that shows it

    std::shared_ptr<BehaviourSetup> TreeSetup;  // of those who help the hero or stand against him

    FIELDS(DrillSettings, PerformTutorial, TutorialIndex, GoalTitleText, StepsCount, MaxCharacterVigor, ShowPopupOnStart,
           ShowPopupAfterTime, PopUpDelayTime, GoalDescriptionTitleText, GoalDescriptionText, VideoClip, TreeSetup)
};

// Where an attempt begins. Everybody looks where his place does.
struct DrillPoses {
    Engine::Handle<Engine::Object> Hero;
    std::vector<Engine::Handle<Engine::Object>> Others;
    Engine::Handle<Engine::Object> Ball;
    FIELDS(DrillPoses, Hero, Others, Ball)
};

class DrillPitch final : public Engine::Component {
public:
    const DrillSettings& Settings() const { return _settings; }
    const DrillPoses& TakePoses() { return _poses.at(attempts_++ % _poses.size()); }  // of the next attempt
    void SetEnabled(bool isEnabled) { _viewRoot->SetActive(isEnabled); }
    void OnCreated() override { SetEnabled(false); }

private:
    std::size_t attempts_ = 0;

    DrillSettings _settings;
    Engine::Handle<Engine::Object> _viewRoot;
    std::vector<DrillPoses> _poses;  // they take turns

public:
    FIELDS(DrillPitch, _settings, _viewRoot, _poses)
};

struct DrillPitches {
    Engine::Handle<DrillPitch> PlayAlone, PlayOnRails, PlayWithTeam, Passing, Pressing, Tackle, OneTouch;
    FIELDS(DrillPitches, PlayAlone, PlayOnRails, PlayWithTeam, Passing, Pressing, Tackle, OneTouch)
};

}  // namespace Tarnwick::Pellaro::Ingame
