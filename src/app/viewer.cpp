/*
 * Shows one scene or template within the loaded game. The constructor loads the game and adds
 * tools; Show looks for the name among the scene files and otherwise takes it for a template.
 * Depending on what the template's object has, it is opened as a window, laid out on a canvas or
 * put on a stage with a camera. `step_` moves the world on while a scene loads.
 */
#include "app/viewer.h"

#include "engine/canvas/canvas.h"
#include "engine/graphics/camera.h"
#include "engine/graphics/solids/solid.h"
#include "engine/scenes/scene_file.h"
#include "engine/scenes/scenes.h"
#include "engine/templates/data_files.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/time/clock.h"
#include "engine/window/screen.h"
#include "framework/core/core.h"
#include "framework/neighbours/ui.h"
#include "meta/game/game_facade.h"
#include "presentation/ui/ui_service.h"
#include "toolkit/debug/gui_drawer.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>

namespace App {

using namespace Engine;

namespace {
// Reads settings files again when they have changed, so that you see the effect at once.
class ChangedSettings final : public Component {
public:
    void OnUpdate() override
    {
        // Unscaled time keeps the half second real even if the game's time is slowed or stopped.
        double now = Clock::Current().UnscaledNow();
        if (now < next_) return;
        next_ = now + 0.5;
        DataFiles::Current().ReadChanged();
    }

private:
    double next_ = 0;
};

// A scene or stage with cameras of its own needs none behind it.
void HideBackdrop() { Camera::Main()->GetObject().SetActive(false); }

void OpenWindow(const std::string& path, const std::string& key)
{
    auto& ui = *Halvene::Core::GetService<Halvene::UI::UIService>();
    if (!ui.GetWindow(key)) ui.LoadAndRegisterWindow(path, "", Scenes::Current().Loaded().back());  // otherwise the game has it already
    ui.GetWindow(key)->Show().Forget();
}

// Throws if a component needs a module that only another scene has, such as that of a match.
Object& Copy(const Object& original, Object* parent = nullptr)
{
    return Instantiate(original, parent, &Scenes::Current().Loaded().back()->GetContainer());
}

// Centres whatever does not fill the canvas and makes it as large as there is room.
void ShowAlone(RectTransform& rect, CanvasScaler& scaler)
{
    if (rect.AnchorMin() != rect.AnchorMax()) return;
    // The division leaves a margin: a width of 450 asks for a reference of 500, of which it fills
    // nine tenths. The lower limit of a third of `referenceCanvas` keeps small templates from
    // being enlarged too far.
    scaler.referenceResolution = glm::max(rect.Size() / 0.9f, referenceCanvas / 3.0f);
    rect.SetAnchors(Vector2(0.5f), Vector2(0.5f));
    // Brings the middle of the rect, not its pivot, to the centre: with a width of 200 and a pivot
    // of 0 the offset is -100.
    rect.SetAnchoredPosition(rect.Size() * (rect.Pivot() - 0.5f));
}

void ShowOnCanvas(const Object& original)
{
    auto& scene = Scenes::Current().Active();
    auto& canvas = scene.Add("Canvas");
    canvas.Add<Canvas>();
    auto& scaler = canvas.Add<CanvasScaler>();
    auto& shown = Copy(original, &canvas);
    ShowAlone(*shown.GetTransform().Rect(), scaler);
    shown.SetActive(true);
}

// Lowers the floor below all solids, and moves the camera back until they fit into its view.
void FitStage(Object& stage, const Object& shown)
{
    // Starts inside out, so that the first solid sets both corners. Without solids least.x stays
    // above most.x, which is tested below.
    Vector3 least(1e9f), most(-1e9f);
    for (auto* solid : shown.FindAllBelow<Solid>()) {
        auto middle = solid->GetTransform().Position(), half = solid->size * solid->GetTransform().WorldScale() * 0.5f;
        least = glm::min(least, middle - half);
        most = glm::max(most, middle + half);
    }
    // Has to come before the replacement box below, or a stage without solids would get its floor
    // at -1 instead of 0.
    stage.GetTransform().SetPosition({0, std::min(least.y, 0.0f), 0});
    if (least.x > most.x) least = Vector3(-1), most = Vector3(1);
    auto& camera = stage.GetBelow<Camera>();
    auto size = camera.TargetSize();
    float narrowest = std::tan(glm::radians(camera.fieldOfView) / 2) * std::min(1.0f, size.x / size.y);
    // Fits a sphere around the box, with a tenth to spare. For a box from -1 to 1, a field of view
    // of 60 degrees and a target of 621 by 1242, `narrowest` is 0.577 * 0.5 = 0.289 and the
    // distance 1.73 / 0.289 * 1.1 = 6.6.
    float distance = glm::distance(least, most) / 2 / narrowest * 1.1f;
    auto& place = camera.GetTransform();
    place.SetPosition((least + most) * 0.5f - place.Forward() * distance);
}

void ShowInTheSun(const Object& original)
{
    // Done before the stage exists, so that Camera::Main() cannot be the stage's own camera.
    HideBackdrop();
    auto& stage = Instantiate(Templates::Current().Get("Viewer/Stage"));
    stage.SetActive(true);
    auto& shown = Copy(original);
    shown.SetActive(true);
    FitStage(stage, shown);
}
void ShowTemplate(const std::string& path)
{
    auto& original = Templates::Current().Get(path);
    // Asked first, since a window may have a rect as well but is to be opened by the UI service.
    if (auto* window = original.Find<Halvene::UI::Window>()) OpenWindow(path, window->Key());
    else if (original.GetTransform().Rect()) ShowOnCanvas(original);
    else ShowInTheSun(original);
}

using Tarnwick::Pellaro::Game::GameFacade;
using Tarnwick::Pellaro::Game::GameResolutionQuality;
}  // namespace

Viewer::Viewer(std::function<void()> step) : step_(std::move(step))
{
    game_.LoadPlayer(step_);
    Scenes::Current().Find("Base")->GetContainer().Resolve<GameFacade>().SetResolutionQuality(GameResolutionQuality::High);
    Halvene::Core::UI()->GetWindow("SplashScreenWindow")->HideWithoutTransition().Forget();

    auto& tools = Scenes::Current().Lasting().Add("Tools");
    tools.Add<Tarnwick::GuiDrawer>();
    tools.Add<ChangedSettings>();
}

Viewer::~Viewer() { game_.End(step_); }

void Viewer::Show(const std::string& name)
{
    auto scenes = FindSceneFiles();
    if (std::ranges::find(scenes, name) == scenes.end()) return ShowTemplate(name);
    HideBackdrop();
    Load(name);
}

void Viewer::Load(const std::string& scene)
{
    auto loading = Scenes::Current().Load(scene);
    while (loading.Progress() < 1) step_();
    // Full progress alone is not taken as proof that the scene is there.
    if (!Scenes::Current().IsLoaded(scene)) throw std::runtime_error("there is nothing to show");
}

}  // namespace App
