#include "screens/rewards/flying/reward_target_controller.h"

#include "engine/animation/animation.h"
#include "engine/time/clock.h"

namespace Tarnwick::Pellaro::UI {

void RewardTargetController::HandleFlyEnd()
{
    constexpr double apart = 0.1;  // seconds between two sounds: dozens at once would be louder than a goal
    double now = Engine::Clock::Current().UnscaledNow();
    if (auto* audio = AudioFacade::Instance(); audio && now >= nextSound_) {
        audio->PlayOptional(_landing, &GetObject());
        nextSound_ = now + apart;
    }
    auto* animation = GetObject().Find<Engine::Animation>();
    if (animation && animation->Has("Gain")) animation->Restart("Gain");
}

}  // namespace Tarnwick::Pellaro::UI
