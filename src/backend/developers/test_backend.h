// Lets a control in a test scene open a loot box.
#pragma once
#include "backend/backend_facade.h"
#include "engine/objects/component.h"

namespace Tarnwick::Backend {

class TestBackend : public Engine::Component {
public:
    void Inject(BackendFacade& backend) { backend_ = &backend; }
    void OpenLootBox() { OpenLootBoxAsync().Forget(); }
    FIELDS(TestBackend)
    OPERATIONS(TestBackend, OpenLootBox)

private:
    Engine::Task<> OpenLootBoxAsync();

    BackendFacade* backend_ = nullptr;
};

}  // namespace Tarnwick::Backend
