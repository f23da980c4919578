// The last permanent patch of one source, stored on the device with the counter-patch that undoes it.
#pragma once
#include "framework/configuration/config_tools.h"

namespace Halvene::Config {

class StoredPatch {
public:
    explicit StoredPatch(PatchSource source);

    bool IsInForce() const;  // there is one, made for the configuration of this build
    bool IsSame(std::string_view patchText) const;
    std::shared_ptr<PropertyTree> Patch() const;         // throws InvalidJsonFormatException if unreadable
    std::shared_ptr<PropertyTree> CounterPatch() const;  // null if it is missing

    bool Save(std::string_view patchText, const PropertyTree& counterPatch) const;  // false if it could not be written
    void Discard() const;                                                           // also the remains of another build's

private:
    std::string patchFile_, counterPatchFile_;
    std::string hashKey_, idKey_;  // in the preferences
};

}  // namespace Halvene::Config
