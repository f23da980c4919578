/*
 * Finds the trigger of an animator state by its tag and copies triggers.
 */
#include "toolkit/animation/state_machine_trigger.h"

#include "engine/log/console.h"
#include "engine/objects/object.h"

#include <fmt/format.h>

namespace Tarnwick::inline Utilities {

std::shared_ptr<Engine::StateBehaviour> StateMachineTrigger::Copy() const
{
    // Only the tag is copied. The signals of the copy start without listeners, so join those of
    // the trigger that GetStateTrigger returns.
    auto copy = std::make_shared<StateMachineTrigger>();
    copy->_tag = _tag;
    return copy;
}

StateMachineTrigger* GetStateTrigger(Engine::Animator& animator, std::string_view tag)
{
    auto triggers = animator.FindBehaviours<StateMachineTrigger>();
    std::erase_if(triggers, [=](auto* trigger) { return trigger->Tag() != tag; });
    // Two matches log an error but still give the first; none gives null, which the caller must
    // check.
    if (triggers.size() != 1)
        Engine::Console::Error(fmt::format("{}: {} states have a trigger \"{}\"", animator.GetObject().Path(), triggers.size(), tag));
    return triggers.empty() ? nullptr : triggers.front();
}

}  // namespace Tarnwick::inline Utilities
