// Saves automatically: containers when the application pauses or quits, and the properties of aggressively saved ones whenever they change.
#pragma once
#include "data/saving/data_save_controller.h"

namespace Halvene {
struct IUpdateHostService;
}

namespace Halvene::Data {

class AutomaticSaveController {
public:
    AutomaticSaveController(Properties& properties, DataContainerControllers& controllers, DataSaveController& saves)
        : properties_(properties),
          controllers_(controllers),
          saves_(saves)
    {
    }
    void Attach(IUpdateHostService& updateHost);
    void Detach();

private:
    void OnPause(bool isPaused);
    void OnQuit() { OnPause(true); }
    void OnPropertyCreated(PropertyData& record);
    void OnPropertyUpdated(PropertyData& record);
    bool IsSavedAggressively(const PropertyData& record) const;

    Properties& properties_;
    DataContainerControllers& controllers_;
    DataSaveController& saves_;
    IUpdateHostService* updateHost_ = nullptr;
};

}  // namespace Halvene::Data
