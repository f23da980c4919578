/*
 * Runs the window system from start to stop. At the start it reads the configuration, builds a
 * root object with a hierarchy of windows, and loads the templates listed for preloading. From
 * then on, scene or state events make it collect the windows of the loaded scenes. Found or
 * loaded, a window goes the same way: Register adds it to the hierarchy and fits its safe areas,
 * then TryInitialize wakes it. The hierarchy exists only between OnInitialize and OnDeinitialize;
 * outside that time the window getters give null, while registering and loading depend on it.
 */
#include "presentation/ui/ui_service.h"

#include "engine/scenes/scenes.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/window/input.h"
#include "framework/log/log.h"
#include "framework/platform/platform.h"
#include "framework/primitives/exceptions.h"
#include "presentation/ui/canvases/safe_area.h"
#include "presentation/ui/canvases/safe_area_stretch.h"
#include "presentation/ui/hierarchy/canvas_hierarchy.h"
#include "presentation/ui/hierarchy/transform_hierarchy.h"
#include "presentation/ui/scene_windows.h"
#include "presentation/ui/standard_window.h"

#include <algorithm>

namespace Halvene::UI {

using Engine::Scenes;

void UIService::OnInitialize()
{
    config_ = Core::Config().GetDeserializedPropertyTree<UIConfigNode>(UIConfigNode::ConfigKey);
    // The configuration must be ready before BuildRoot, which reads the position, the render mode
    // and the kind of hierarchy from it.
    config_->Validate();
    config_->UpgradeVersion();
    BuildRoot();
    // Loading checks keys against the hierarchy and adds to it, so this has to follow BuildRoot.
    for (auto& path : config_->predefinedWindowsConfiguration.preloadedWindowsTemplatesPaths)
        Engine::Guarded([&] { LoadAndRegisterWindow(path); });
    WatchForNewWindows();
    Core::UpdateHost()->FrameUpdate().Join({this, &UIService::CheckBackKey});
}

// The destructor calls this as well. A second call, or one without a start before it, finds no
// hierarchy and returns.
void UIService::OnDeinitialize()
{
    if (!hierarchy_) return;
    if (auto* host = Core::UpdateHost()) host->FrameUpdate().Leave({this, &UIService::CheckBackKey});
    StopWatching();
    // While Core keeps running, a scene's windows should already have gone in OnSceneUnloaded, so
    // those still here are reported.
    if (!Core::IsShuttingDown())
        for (auto* window : hierarchy_->GetWindows())
            if (!window->SourceScene().empty())
                Log::WarningFormat("Unloading window '{0}' while deinitializing '{1}' which has a source scene: '{2}'. Unload the scene "
                                   "before deinitializing Core.",
                                   window->Key(), "UIService", window->SourceScene());
    // The hierarchy has to outlive the root, because a window that is removed calls back into it
    // from OnRemoved. It is reset last, which also marks the service as stopped.
    if (root_) root_->Destroy();
    hierarchy_->RemoveAll();
    hierarchy_ = nullptr;
}

void UIService::BuildRoot()
{
    root_ = Scenes::Current().Lasting().Add("Core UI");
    root_->SetLayer(Layer());
    root_->GetTransform().SetPosition(config_->instantiateAtPosition);
    // In the other render modes camera_ stays null: the hierarchy then gets no camera, and
    // Camera() falls back to the main one.
    if (config_->mainCanvas.renderMode == Engine::RenderMode::Camera) camera_ = CreateUiCamera(*root_, *config_);
    if (config_->useCanvasHierarchy) hierarchy_ = std::make_unique<CanvasHierarchy>(*root_, camera_.Get(), *config_);
    else hierarchy_ = std::make_unique<TransformHierarchy>(*root_, camera_.Get(), *config_);
}

// Chooses what triggers a search for windows. Without a state service, it is each loaded scene and
// the end of Core's initialization. With one, the configuration decides: SceneLoad means each
// loaded scene and the successful start of the states, StateLoad means each loaded state, and any
// other value means each change of the active state. Unloaded scenes are watched in all cases.
void UIService::WatchForNewWindows()
{
    auto& scenes = Scenes::Current();
    scenes.wasUnloaded.Join({this, &UIService::OnSceneUnloaded});
    auto* states = Core::States();
    bool looksAtScenes = !states || config_->lookForNewWindowsEvent == StateEvent::SceneLoad;
    if (looksAtScenes) scenes.wasLoaded.Join({this, &UIService::OnSceneLoaded});
    if (!states) Core::InitializationSucceeded().Join({this, &UIService::LookForNewWindows});
    else if (looksAtScenes) states->StartSucceeded().Join({this, &UIService::LookForNewWindows});
    else if (config_->lookForNewWindowsEvent == StateEvent::StateLoad) states->StateWasLoaded().Join({this, &UIService::LookForNewWindows});
    else states->ActiveStateChanged().Join({this, &UIService::OnStateChanged});
}

void UIService::StopWatching()
{
    // Leaves every event that WatchForNewWindows can join, whichever it chose, so an event added
    // there must be added here too.
    auto& scenes = Scenes::Current();
    scenes.wasUnloaded.Leave({this, &UIService::OnSceneUnloaded});
    scenes.wasLoaded.Leave({this, &UIService::OnSceneLoaded});
    Core::InitializationSucceeded().Leave({this, &UIService::LookForNewWindows});
    if (auto* states = Core::States()) {
        states->StartSucceeded().Leave({this, &UIService::LookForNewWindows});
        states->StateWasLoaded().Leave({this, &UIService::LookForNewWindows});
        states->ActiveStateChanged().Leave({this, &UIService::OnStateChanged});
    }
}

// All are registered before the first one is initialized, since it may look for the others.
void UIService::LookForNewWindows()
{
    auto& scenes = Scenes::Current();
    // Handles instead of pointers, because initializing one window may destroy another. If A's
    // Initialize destroys B, B's handle is empty and the loop below skips it.
    std::vector<Engine::Handle<Window>> found;
    for (auto* group : scenes.FindAll<WindowGroup>()) {
        for (auto* window : group->GetWindows()) found.emplace_back(*window);
        // Once its windows are noted, the group is used up. If it stayed, the next search would
        // find it and register the same windows again.
        group->Destroy();
    }
    for (auto& window : found) Register(*window);
    for (auto& window : found)
        if (window) window->TryInitialize();
    for (auto* hierarchy : scenes.FindAll<PurgeableUIHierarchy>()) hierarchy->Purge();
}

// The scene's modules have ended but still exist for the last actions of its windows. Hidden windows go first; otherwise one of them would
// be shown in place of another.
void UIService::OnSceneUnloaded(Engine::Scene& scene)
{
    // A list of its own, because destroying a window takes it out of the hierarchy during the
    // loop. Windows of the lasting scene have an empty source scene, so the name of an ordinary
    // scene does not match them.
    auto windows = hierarchy_->GetWindows();
    std::erase_if(windows, [&](auto* window) { return window->SourceScene() != scene.Name(); });
    // This only splits the list in two; the order within the hidden and the other windows is not
    // kept.
    std::ranges::partition(windows, &Window::IsHidden);
    for (auto* window : windows) window->GetObject().Destroy();
}

// Adds the window without initializing it, so that callers can register several first. False means
// that the hierarchy refused it.
bool UIService::Register(Window& window)
{
    if (!hierarchy_->AddWindow(window)) return false;
    // A window's object is switched off when it joins the hierarchy, so a search of active objects
    // alone would miss its stretches.
    auto stretches = window.GetObject().FindAllBelow<SafeAreaStretch>(Engine::Inactive::Include);
    if (stretches.empty()) return true;
    // The area depends on the canvas the window lies on. Without shrinking, a default SafeArea is
    // applied.
    auto area = IsShrankToSafeArea() ? CalculateSafeArea(config_->FindCanvas(window.AlternativeCanvas()), *config_) : SafeArea();
    for (auto* stretch : stretches) stretch->Apply(area);
    return true;
}

void UIService::RegisterWindow(Window& window)
{
    if (Register(window)) window.TryInitialize();
}

void UIService::UnregisterWindow(Window& window) { hierarchy_->RemoveWindow(window); }

Window* UIService::LoadAndRegisterWindow(const std::string& templatePath, const std::string& overrideKey, Engine::Scene* scene)
{
    if (templatePath.empty()) return nullptr;
    auto* original = Engine::Templates::Current().Find(templatePath);
    if (!original) {
        Log::WarningFormat("[ui] Template loaded from path \"{0}\" is null.", templatePath);
        return nullptr;
    }
    // Returns null after reporting, so the caller gets a result even where Throw comes back.
    auto refuse = [](const std::string& reason) -> Window* {
        Exceptions::Throw(std::invalid_argument(reason));
        return nullptr;
    };
    auto* window = original->Find<Window>();
    if (!window) return refuse(fmt::format("Template in the path \"{}\" does not have Window component", templatePath));
    // The key is checked before anything is copied, so a refusal leaves no stray object behind.
    // For example, a template without a key whose class is ShopWindow gets the key "ShopWindow";
    // loading it again while the first is registered needs an overrideKey.
    auto key = overrideKey.empty() ? window->Key() : overrideKey;
    if (!hierarchy_->IsValidWindowKey(key)) return refuse(fmt::format("Window with key '{}' is already registered in the hierarchy", key));

    auto& home = scene ? *scene : Scenes::Current().Lasting();
    auto& copy = Engine::CopyObject(*original, nullptr, home);
    // The modules must be there before RegisterWindow, which runs the window's Initialize and may
    // show it at once.
    copy.Inject(home.GetContainer());
    window = copy.Find<Window>();
    // The copy has no hierarchy yet, so SetKey takes the key without a check; it was checked
    // above.
    window->SetKey(key);
    RegisterWindow(*window);
    return window;
}

// Only for windows in the lasting scene. One that was loaded into another scene is refused here
// too and goes when that scene ends.
void UIService::UnloadAndUnregisterWindow(Window& window)
{
    if (!window.SourceScene().empty())
        return Log::ErrorFormat("Can't unload window '{0}' because it's bound to a scene. If you want to unregister window that manually "
                                "register use 'UnregisterWindow'.",
                                window.Key());
    window.GetObject().Destroy();
}

void UIService::PushWindowToHistory(const std::string& key)
{
    auto* window = hierarchy_->GetWindow(key);
    // Casting null gives null, so an unknown key passes the first two branches and ends in the
    // last message.
    auto* standard = dynamic_cast<StandardWindow*>(window);
    if (standard) hierarchy_->history.Add(*standard);
    else if (window) Log::ErrorFormat("Can't push window '{0}' to the history, because it's not valid history trigger", key);
    else Log::ErrorFormat("Can't push window '{0}' to the history, because it can't be found in Core!", key);
}

Engine::Camera* UIService::Camera() const { return camera_ ? camera_.Get() : Engine::Camera::Main(); }

// Runs on every frame. Android and Amazon use the system's back key and their own switch; all
// other platforms use the configured key and enableBack.
void UIService::CheckBackKey()
{
    auto platform = Platform::Current();
    bool isPhone = platform == Platform::Android || platform == Platform::Amazon;
    bool isWatched = isPhone ? config_->enableBackWithSystemButton : config_->enableBack;
    auto key = isPhone ? Engine::Key::Back : Engine::Key(config_->standaloneBackKeyCode);
    if (isWatched && Engine::Input::Current().WentDown(key)) Core::RequestBack();
}

template <class Interface> Window* UIService::Find()
{
    // The two interfaces do not derive from Window, so the result is cast at run time; if no
    // window is found, null stays null.
    return hierarchy_ ? dynamic_cast<Window*>(hierarchy_->GetWindow<Interface>()) : nullptr;
}
IUIElement* UIService::GetActivityWindow() { return Find<IActivityWindow>(); }
IUIElement* UIService::GetLoadingWindow() { return Find<ILoadingWindow>(); }
IUIElement* UIService::GetWindow(const std::string& key) { return hierarchy_ ? hierarchy_->GetWindow(key) : nullptr; }
IUIElement* UIService::GetCurrentFocusedWindow() { return hierarchy_ ? hierarchy_->CurrentFocusedWindow() : nullptr; }
void UIService::HideCurrentFocusedWindow()
{
    if (hierarchy_) hierarchy_->HideCurrentFocusedWindow();
}

}  // namespace Halvene::UI
