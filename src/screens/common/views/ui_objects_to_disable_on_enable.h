#pragma once
#include "engine/objects/object.h"

namespace Tarnwick::Pellaro::UI {

// Whenever it is enabled, it switches off objects that may still be on from the last time.
class UiObjectsToDisableOnEnable final : public Engine::Component {
public:
    void OnEnabled() override
    {
        for (auto& object : _objectsToDisableOnEnable) object->SetActive(false);
    }

private:
    std::vector<Engine::Handle<Engine::Object>> _objectsToDisableOnEnable;

public:
    FIELDS(UiObjectsToDisableOnEnable, _objectsToDisableOnEnable)
};

}  // namespace Tarnwick::Pellaro::UI
