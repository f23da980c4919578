/*
 * Registers the animation classes: components go to the vocabulary, while the state trigger goes
 * to the class list under its base, StateBehaviour, because it is no component.
 */
#include "engine/description/classes.h"
#include "engine/templates/vocabulary.h"
#include "toolkit/animation/animation_callback.h"
#include "toolkit/animation/animation_controller.h"
#include "toolkit/animation/state_machine_trigger.h"

namespace Tarnwick {

void AddToolkitAnimationWords()
{
    Engine::Vocabulary::Known().Add<AnimationCallback, AnimationController>();
    Engine::Classes::Known().Add<StateMachineTrigger>().As<Engine::StateBehaviour>();
}

}  // namespace Tarnwick
