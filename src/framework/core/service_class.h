// What the framework must know about a service's class before it creates the service. The class and its interface declare it:
//
//     struct IDataService {
//         // The configuration names the class, under "servicesFacade/servicesConfig".
//         static constexpr ServiceTypeKey TypeKey{"dataServiceType", "Halvene.Data.DataService"};
//         static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;
//     };
//     class DataService : public AsyncCoreService, public IDataService {
//     public:
//         using RequiredServices = ServiceTypes<IUpdateHostService>;                 // must exist, and start before it
//         using InitializeAfterServices = ServiceTypes<ILoggerConfiguratorService>;  // start before it if they exist
//         static constexpr bool LastsThroughRestarts = true;                         // the same object is used after a restart
//     };
//     services.Add<DataService, IDataService>();
//
// An interface without a key belongs to a single class, which is always created. A class that declares neither of the two lists starts
// after all services that the configuration names.
#pragma once
#include "engine/description/names.h"
#include "framework/core/core_service.h"

#include <optional>
#include <vector>

namespace Halvene {

struct ServiceTypeKey {
    std::string_view key;
    std::string_view defaultType;  // empty: there is no such service unless the configuration names one
};

template <class... Services> struct ServiceTypes {  // forward declarations suffice
    static std::vector<std::string> Names() { return {Engine::FullName<Services>()...}; }
};

struct ServiceClass {
    std::string name;
    std::string interfaceName;  // the class's own name if it has none
    std::optional<ServiceTypeKey> typeKey;
    std::optional<std::vector<std::string>> requiredServices;
    std::optional<std::vector<std::string>> initializeAfterServices;
    bool failsCore = false;  // if it fails to start, so does the framework
    bool lasts = false;      // through restarts of the framework
    std::shared_ptr<ICoreService> (*make)() = nullptr;
    void* (*asInterface)(ICoreService&) = nullptr;
};

// The services that the program contains. Unless dependencies decide otherwise, they start in the order in which they are added, configured
// ones last.
class ServiceClasses {
public:
    template <class Service, class Interface = Service> void Add()
    {
        ServiceClass added;
        added.name = Engine::FullName<Service>();
        added.interfaceName = Engine::FullName<Interface>();
        if constexpr (requires { Interface::TypeKey; }) added.typeKey = Interface::TypeKey;
        if constexpr (requires { typename Service::RequiredServices; }) added.requiredServices = Service::RequiredServices::Names();
        if constexpr (requires { typename Service::InitializeAfterServices; })
            added.initializeAfterServices = Service::InitializeAfterServices::Names();
        if constexpr (requires { Interface::FailCoreInitializationOnServiceInitializationFail; })
            added.failsCore = Interface::FailCoreInitializationOnServiceInitializationFail;
        if constexpr (requires { Service::LastsThroughRestarts; }) added.lasts = Service::LastsThroughRestarts;
        added.make = []() -> std::shared_ptr<ICoreService> { return std::make_shared<Service>(); };
        added.asInterface = [](ICoreService& service) -> void* { return static_cast<Interface*>(static_cast<Service*>(&service)); };
        classes_.push_back(std::move(added));
    }
    const std::vector<ServiceClass>& All() const { return classes_; }

private:
    std::vector<ServiceClass> classes_;
};

}  // namespace Halvene
