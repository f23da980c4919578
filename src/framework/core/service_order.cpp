/*
 * Turns the program's service classes and the configuration's choices into a starting order. The
 * Orderer's constructor selects the classes: all those without a key, then at most one for each
 * keyed interface. Order checks that each required name has exactly one match among them and sorts
 * them by their dependencies. A failed check or a cycle is logged and gives an empty result.
 */
#include "framework/core/service_order.h"

#include "framework/log/log.h"
#include "framework/primitives/topological_sort.h"

#include <fmt/ranges.h>

#include <algorithm>

namespace Halvene {

namespace {
using Names = std::vector<std::string>;
using Services = std::vector<const ServiceClass*>;

// Dependencies may name either the class or its interface.
bool Matches(const ServiceClass& service, const std::string& name) { return service.name == name || service.interfaceName == name; }

// The configured class, or else the interface's default: a bad choice from a remote patch must not keep the game from starting, or it could
// never be corrected.
const ServiceClass* ChooseClass(const ServiceClasses& classes, const ServiceClass& slot, const ServicesConfig& configuration)
{
    auto find = [&](std::string_view name) -> const ServiceClass* {
        // Both names must match, so an existing class that serves another interface is rejected
        // too.
        for (auto& service : classes.All())
            if (service.name == name && service.interfaceName == slot.interfaceName) return &service;
        return nullptr;
    };
    // The slot must have a typeKey; the constructor passes no others. An empty setting counts as
    // none and logs no error.
    auto setting = configuration.find(std::string(slot.typeKey->key));
    if (setting != configuration.end() && !setting->second.empty()) {
        if (auto* chosen = find(setting->second)) return chosen;
        Log::ErrorFormat("The type {0} was not found, or is no {1}. Please verify your 'Services Facade Config'", setting->second,
                         slot.interfaceName);
    }
    // Null if no class of this interface has the default name; the interface then goes without a
    // service.
    return find(slot.typeKey->defaultType);
}

class Orderer {
public:
    Orderer(const ServiceClasses& classes, const ServicesConfig& configuration)
    {
        // A separate first pass puts the services without a key ahead of the configured ones.
        for (auto& service : classes.All())
            if (!service.typeKey) services_.push_back(&service);
        for (auto& service : classes.All()) {
            // Classes that share an interface compete for one slot. If A and B both serve it, A's
            // turn makes the choice, which may well be B, and B's turn is skipped.
            if (!service.typeKey || std::ranges::find(configuredInterfaces_, service.interfaceName) != configuredInterfaces_.end())
                continue;
            configuredInterfaces_.push_back(service.interfaceName);
            if (auto* chosen = ChooseClass(classes, service, configuration)) services_.push_back(chosen);
        }
    }

    std::optional<Services> Order()
    {
        bool isComplete = true;
        // Unlike &&, &= does not short-circuit, so the log reports the problems of every service
        // at once.
        for (auto* service : services_) isComplete &= CheckRequired(*service);
        if (!isComplete) return std::nullopt;
        try {
            return TopologicalSort(
                services_, [this](auto* service) { return Dependencies(*service); }, [](auto* service) { return service->name; });
        } catch (const CycleError& cycle) {
            Log::ErrorFormat("Core initialization failed. Cyclic dependency between services found. Details: {0}", cycle.what());
            return std::nullopt;
        }
    }

private:
    Services Find(const Names& names) const
    {
        Services found;
        for (auto* service : services_)
            if (std::ranges::any_of(names, [&](auto& name) { return Matches(*service, name); })) found.push_back(service);
        return found;
    }

    Services Dependencies(const ServiceClass& service) const
    {
        // An empty ServiceTypes<> counts as declared. A class with one such list gets no
        // dependencies from it and does not wait for the configured services.
        if (!service.requiredServices && !service.initializeAfterServices) return Find(configuredInterfaces_);
        auto dependencies = Find(service.requiredServices.value_or(Names()));
        // Names without a selected service add nothing here, which is what makes this list
        // optional; for required ones CheckRequired has already refused that.
        for (auto* earlier : Find(service.initializeAfterServices.value_or(Names()))) dependencies.push_back(earlier);
        return dependencies;
    }

    bool CheckRequired(const ServiceClass& service) const
    {
        Names missing, redundant;
        for (auto& required : service.requiredServices.value_or(Names())) {
            // No match means missing, one is right, and two or more are redundant, because it
            // would be unclear which of them is meant.
            auto found = Find({required});
            if (found.empty()) missing.push_back("'" + required + "'");
            if (found.size() < 2) continue;
            redundant.push_back("\n'" + required + "': ");
            for (auto* implementation : found) redundant.back() += "'" + implementation->name + "', ";
        }
        if (missing.empty() && redundant.empty()) return true;
        auto text = "Cannot Initialize Core. Services required by '" + service.name + "' are not set up correctly.";
        if (!missing.empty()) text += fmt::format("\nMissing required services: {}.", fmt::join(missing, ", "));
        if (!redundant.empty())
            text += fmt::format("\nRedundant implementations found of required service types:{}", fmt::join(redundant, ""));
        Log::Error(text + "\nCheck Service Facade Config Node, install missing services or remove redundant implementations of services.");
        return false;
    }

    Services services_;
    Names configuredInterfaces_;  // including those without a class in this program
};
}  // namespace

// The pointers in the result refer to elements of classes, which must outlive them and not be
// added to.
std::optional<Services> OrderServices(const ServiceClasses& classes, const ServicesConfig& configuration)
{
    return Orderer(classes, configuration).Order();
}

}  // namespace Halvene
