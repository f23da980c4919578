#pragma once
#include "debug/players/pitch_finger.h"
#include "engine/flows/task.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro {

namespace Ingame {
class DrillPitch;
}

// Plays the game as a person does, one cup after the other: he taps his way through its windows, and his finger steers in matches.
class ScriptedPlayer : public Engine::TaskOwner {
public:
    explicit ScriptedPlayer(const FingerSkill& skill) : skill_(skill) { Run().Forget(); }

private:
    Engine::Task<> Run();
    Engine::Task<> Tap(Engine::Vector2 place);
    void PlayMatch();
    void FollowDrill(const Ingame::DrillPitch& drill);

    const FingerSkill skill_;
    const Engine::Scene* match_ = nullptr;  // or the lesson in which he is
    std::optional<PitchFinger> finger_;     // during it
    const Ingame::DrillPitch* drill_ = nullptr;
    float drillTime_ = 0;  // seconds in it
};

}  // namespace Tarnwick::Pellaro
