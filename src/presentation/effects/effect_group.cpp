#include "presentation/effects/effect_group.h"

namespace Halvene::Effects {

int EffectGroup::PlayShowTransition(Callback succeeded, Callback)
{
    int transition = ++lastTransition_;
    if (succeeded) succeeded();
    return transition;
}

int EffectGroup::PlayHideTransition(Callback succeeded, Callback failed)
{
    return PlayShowTransition(std::move(succeeded), std::move(failed));
}

void EffectGroup::PlayImmediateShowTransition() {}
void EffectGroup::PlayImmediateHideTransition() {}
void EffectGroup::StopTransition(int) {}
void EffectGroup::StopTransition() {}
void EffectGroup::ResetStatus() {}

}  // namespace Halvene::Effects
