/*
 * Sets from the configuration whether the shared canvas pointers react, and switches them on again
 * when the service ends, whatever the setting was.
 */
#include "framework/input/input_service.h"

#include "engine/canvas/pointers/canvas_pointers.h"
#include "framework/core/core.h"

namespace Halvene::Input {

using Engine::CanvasPointers;

void InputService::OnInitialize()
{
    auto settings = Core::Config().GetDeserializedPropertyTree<InputConfig>(InputConfig::ConfigKey);
    CanvasPointers::Current().isEnabled = settings->createEventSystem;
}

void InputService::OnDeinitialize() { CanvasPointers::Current().isEnabled = true; }

CanvasPointers* InputService::EventSystem() const
{
    auto& pointers = CanvasPointers::Current();
    // Reads the current flag, so the result can change while the service runs.
    return pointers.isEnabled ? &pointers : nullptr;
}

}  // namespace Halvene::Input
