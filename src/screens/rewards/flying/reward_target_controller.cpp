#include "screens/rewards/flying/reward_target_controller.h"

#include "engine/animation/animation.h"

namespace Tarnwick::Pellaro::UI {

void RewardTargetController::HandleFlyEnd()
{
    if (auto* audio = AudioFacade::Instance()) audio->PlayOptional(_landing, &GetObject());
    auto* animation = GetObject().Find<Engine::Animation>();
    if (animation && animation->Has("Gain")) animation->Restart("Gain");
}

}  // namespace Tarnwick::Pellaro::UI
