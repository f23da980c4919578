#pragma once
#include "engine/description/fields.h"

#include <cstdint>

namespace Tarnwick::inline Utilities {

// A layer of objects, chosen in a scene or settings.
class SingleEngineLayer {
public:
    int LayerIndex() const { return _layerIndex; }
    void Set(int index)  // from 1 to 31; others are ignored
    {
        if (index > 0 && index < 32) _layerIndex = index;
    }
    std::uint32_t Mask() const { return 1u << _layerIndex; }

private:
    int _layerIndex = 0;

public:
    FIELDS(SingleEngineLayer, _layerIndex)
};

}  // namespace Tarnwick::inline Utilities
