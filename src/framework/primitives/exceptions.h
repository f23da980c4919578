// Whether misuse and broken set-up throw, or are only logged. Until the first start of the framework they are logged; then
// "throwExceptions" of the configuration's "diagnostics" node decides, and throwing is its default.
#pragma once
#include "framework/primitives/event.h"

#include <exception>
#include <stdexcept>

namespace Halvene {

class PropertyTree;

class Exceptions {
public:
    // When this returns, the failure was logged: go on without effect.
    template <class Failure> static void Throw(const Failure& failure)
    {
        if (throwExceptions_) throw failure;
        Report(failure);
    }
    static Event<const std::exception&>& WouldThrow();  // failures that were logged instead

    static void Initialize(PropertyTree* diagnostics);  // follows later changes of the node; none when there is no node
    static void Deinitialize();                         // from now on they are logged

private:
    static void Report(const std::exception& failure);
    static void ReadSetting(const std::string& text);
    static inline bool throwExceptions_ = false;
};

}  // namespace Halvene
