#pragma once
#include "tests/toolkit/counters/counters_service.h"

namespace Tarnwick::Pellaro::Counters {

// Restores what the player had in the last run.
class CountersRestoreSystem : public Engine::IInitializable {
public:
    explicit CountersRestoreSystem(CountersService& service) : service_(service) {}
    void Initialize() override { service_.Restore(); }

private:
    CountersService& service_;
};

}  // namespace Tarnwick::Pellaro::Counters
