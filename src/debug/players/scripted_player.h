#pragma once
#include "debug/players/pitch_finger.h"
#include "engine/flows/task.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro {

// Plays the game as a person does, one cup after the other: he taps his way through its windows, and his finger steers in matches.
class ScriptedPlayer : public Engine::TaskOwner {
public:
    explicit ScriptedPlayer(const FingerSkill& skill) : skill_(skill) { Run().Forget(); }

private:
    Engine::Task<> Run();
    Engine::Task<> Tap(Engine::Vector2 place);
    void PlayMatch();

    const FingerSkill skill_;
    std::optional<PitchFinger> finger_;  // during a match
};

}  // namespace Tarnwick::Pellaro
