// Decides whether misuse and faulty setup throw or are only logged. Until the first start of the framework they are logged; then
// "throwExceptions" in the configuration node "diagnostics" decides, which defaults to throwing.
#pragma once
#include "framework/primitives/event.h"

#include <exception>
#include <stdexcept>

namespace Halvene {

class PropertyTree;

class Exceptions {
public:
    // If this returns, the failure was only logged, and the caller must return without effect.
    template <class Failure> static void Throw(const Failure& failure)
    {
        if (throwExceptions_) throw failure;
        Report(failure);
    }
    static Event<const std::exception&>& WouldThrow();  // failures that were logged instead

    static void Initialize(PropertyTree* diagnostics);  // follows later changes of the node; null if there is none
    static void Deinitialize();                         // from now on, failures are only logged

private:
    static void Report(const std::exception& failure);
    static void ReadSetting(const std::string& text);
    static inline bool throwExceptions_ = false;
};

}  // namespace Halvene
