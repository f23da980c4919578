#include "presentation/ui/canvases/safe_area.h"

#include "engine/window/screen.h"

#include <algorithm>
#include <cmath>

namespace Halvene::UI {

using Engine::Rect;
using Engine::Vector2;

namespace {

constexpr float elongated = 0.59f;  // shorter side / longer side of a screen: below this it counts as elongated

struct Screen {
    Vector2 size = Engine::Screen::Current().Size();
    Rect reported = Engine::Screen::Current().SafeArea();
    Rect safe = {reported.x, reported.y, Usable(reported.width, size.x), Usable(reported.height, size.y)};
    bool isPortrait = size.y > size.x;
    float shape = std::min(size.x, size.y) / std::max(size.x, size.y);

    static float Usable(float length, float whole) { return std::abs(length) < 1 ? whole : std::abs(length); }
    bool HasMargins() const { return isPortrait ? safe.height < size.y : safe.width < size.x; }
    Vector2 Horizontal() const { return {safe.x, size.x - safe.Right()}; }
    Vector2 Vertical() const { return {size.y - safe.Top(), safe.y}; }
};

void KeepFree(SafeArea& area, const Screen& screen, float unitsPerPixel)
{
    area.referenceResolution = screen.safe.Size() * unitsPerPixel;
    area.isShrank = screen.HasMargins();
    if (!area.isShrank) return;
    area.horizontal = screen.Horizontal() * unitsPerPixel;
    area.vertical = screen.Vertical() * unitsPerPixel;
}

void FitScreen(SafeArea& area, const Screen& screen)
{
    auto reference = area.referenceResolution;
    int axis = screen.shape > elongated ? 1 : 0;
    float length = screen.reported.Size()[axis] - screen.reported.Min()[axis];
    if (length <= 0) length = screen.safe.Size()[axis];
    KeepFree(area, screen, reference[axis] / length);
    if (area.isShrank && screen.shape < elongated) area.match = screen.isPortrait ? 0.0f : 1.0f;
}

// On a screen that is more elongated than the canvas, the canvas gets longer and the added length stays free at both ends.
void AddLength(SafeArea& area, const Screen& screen, const UIConfigNode& config)
{
    auto& reference = area.referenceResolution;
    float shape = std::min(reference.x, reference.y) / std::max(reference.x, reference.y);
    area.isShrank = shape - screen.shape > config.safeAreaTriggerThreshold;
    if (!area.isShrank) return;
    int axis = screen.isPortrait ? 1 : 0;
    float more = reference[1 - axis] / screen.shape - reference[axis];
    reference[axis] += more;
    auto& margins = screen.isPortrait ? area.vertical : area.horizontal;
    margins = more * Vector2(config.safeAreaProportions, 1 - config.safeAreaProportions);
    if (float most = static_cast<float>(config.maximumCanvasSafeAreaOffset); most >= 1) margins = glm::min(margins, Vector2(most));
    if (config.matchShorterDimensionForSafeArea && screen.shape < elongated) area.match = screen.isPortrait ? 0.0f : 1.0f;
}

}  // namespace

SafeArea CalculateSafeArea(const CanvasConfiguration& canvas, const UIConfigNode& config)
{
    SafeArea area{{canvas.referenceResolutionWidth, canvas.referenceResolutionHeight}, canvas.matchWidthOrHeight};
    Screen screen;
    switch (config.safeAreaMode) {
    case SafeAreaMode::Disabled:
        break;
    case SafeAreaMode::ScreenSafeArea:
        KeepFree(area, screen, 1);
        break;
    case SafeAreaMode::Hybrid:
        FitScreen(area, screen);
        break;
    default:
        AddLength(area, screen, config);
    }
    return area;
}

}  // namespace Halvene::UI
