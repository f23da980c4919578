#pragma once
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"
#include "engine/objects/component.h"

namespace Tarnwick::inline Utilities {

// Lets a flow wait for the moment at which an event in a clip calls AnimationCall.
class AnimationCallback : public Engine::Component {
public:
    void AnimationCall() { isCalled_ = true; }
    OPERATIONS(AnimationCallback, AnimationCall)
    FIELDS(AnimationCallback)

    Engine::Task<> WaitForCallback(Engine::CancellationToken token);  // for the next call

private:
    bool isCalled_ = false;
};

}  // namespace Tarnwick::inline Utilities
