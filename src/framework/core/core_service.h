// Framework services: the long-lived modules that the framework starts in order, stops in reverse order and provides through Core.
#pragma once
#include "engine/flows/completion.h"

namespace Halvene {

struct ICoreService {
    virtual ~ICoreService() = default;
    virtual bool IsInitialized() const = 0;
    virtual Engine::Task<bool> Initialize() = 0;  // returns whether it runs now; if it throws, it does not
    virtual Engine::Task<> Deinitialize() = 0;
};

// A service that is ready as soon as OnInitialize returns.
class CoreService : public ICoreService, public Engine::TaskOwner {
public:
    bool IsInitialized() const final { return isInitialized_; }
    Engine::Task<bool> Initialize() final;
    Engine::Task<> Deinitialize() final;

protected:
    virtual void OnInitialize() = 0;
    virtual void OnDeinitialize() {}

private:
    bool isInitialized_ = false;
};

// A service whose start or stop takes several frames.
class AsyncCoreService : public ICoreService, public Engine::TaskOwner {
public:
    bool IsInitialized() const final { return isInitialized_; }
    Engine::Task<bool> Initialize() final;
    Engine::Task<> Deinitialize() final;

protected:
    virtual Engine::Task<bool> OnInitialize() = 0;
    virtual Engine::Task<> OnDeinitialize() = 0;

private:
    bool isInitialized_ = false;
};

}  // namespace Halvene
