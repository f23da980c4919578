// The colors of a body's solids, named after what they color ("skin", "shirt"), so that one body serves every player and outfit.
#pragma once
#include "engine/objects/component.h"
#include "engine/values/color.h"

#include <map>
#include <string>

namespace Engine {

class Paints final : public Component {
public:
    void Set(const std::string& paint, Color color);
    const std::map<std::string, Color>& All() const { return colors; }
    void SetAll(std::map<std::string, Color> all);
    // Colors all solids below that name a paint. Call it after attaching new parts to the body.
    void Apply();

    void OnEnabled() override { Apply(); }

private:
    std::map<std::string, Color> colors;

public:
    FIELDS(Paints, colors)
};

}  // namespace Engine
