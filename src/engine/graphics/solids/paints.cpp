/*
 * Keeps colors by name and copies them into the solids below its object, inactive ones included,
 * again after every change.
 */
#include "engine/graphics/solids/paints.h"

#include "engine/graphics/solids/solid.h"
#include "engine/objects/object.h"

namespace Engine {

void Paints::Set(const std::string& paint, Color color)
{
    colors[paint] = color;
    Apply();
}

void Paints::SetAll(std::map<std::string, Color> all)
{
    colors = std::move(all);
    Apply();
}

void Paints::Apply()
{
    for (auto* solid : GetObject().FindAllBelow<Solid>(Inactive::Include)) {
        // A solid whose name isn't in the map keeps its color.
        if (auto color = colors.find(solid->paint); color != colors.end()) solid->color = color->second;
        if (auto color = colors.find(solid->secondPaint); color != colors.end()) solid->secondColor = color->second;
    }
}

}  // namespace Engine
