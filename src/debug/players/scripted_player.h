#pragma once
#include "debug/players/pitch_finger.h"
#include "debug/players/screen_finger.h"
#include "screens/common/ui_facade.h"

#include <set>

namespace Tarnwick::Pellaro {

namespace Ingame {
class DrillPitch;
}

// Plays the game as a person does: it taps its way through the windows, collects and spends what it can, and steers in matches with a
// finger. It plays one cup after the other until it is out of energy.
class ScriptedPlayer : public ScreenFinger {
public:
    explicit ScriptedPlayer(const FingerSkill& skill, std::uint64_t seed = 1) : skill_(skill), seed_(seed) { Run().Forget(); }

    int TimesOnPitch() const { return timesOnPitch_; }  // for a cup or a lesson
    bool HasHadEnough() const { return hasHadEnough_; }
    const std::string& LastWish() const { return lastWish_; }  // what it last wanted to tap

private:
    Engine::Task<> Run();
    Engine::Object* FindNext(const UI::UiFacade& ui);
    Engine::Object* FindPlace(const UI::UiFacade& ui, const Halvene::UI::Window& screen);
    Engine::Task<> Tap(Engine::Handle<Engine::Object> next);
    void PlayMatch();
    void FollowDrill(const Ingame::DrillPitch& drill);

    const FingerSkill skill_;
    const std::uint64_t seed_;
    int timesOnPitch_ = 0;
    const Engine::Scene* match_ = nullptr;  // or the current lesson
    std::optional<PitchFinger> finger_;     // during it
    const Ingame::DrillPitch* drill_ = nullptr;
    float drillTime_ = 0;  // seconds in it

    std::set<std::string> visited_;  // what it has tapped since the last match
    std::set<std::string> known_;    // and since the start
    std::string lastWish_;
    bool isOutOfEnergy_ = false;
    bool hasHadEnough_ = false;
};

}  // namespace Tarnwick::Pellaro
