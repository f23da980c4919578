// The window system: builds the canvases, finds the windows of each scene, and forwards the back key. Available as Core::UI(), or with its
// full interface as Core::GetService<UI::UIService>():
//
//     ui->Windows().GetWindow<ShopWindow>()->Show().Forget();
//     ui->Windows().WindowShown.Subscribe({this, &SystemScreens::TellOfLoading});
#pragma once
#include "framework/neighbours/states.h"
#include "framework/update_host/update_host_service.h"
#include "presentation/ui/hierarchy/hierarchy.h"
#include "presentation/ui/ui_config.h"

namespace Halvene::UI {

// The windows that the framework itself uses.
struct IActivityWindow {
    virtual ~IActivityWindow() = default;
};
struct ILoadingWindow {
    virtual ~ILoadingWindow() = default;
};

class UIService final : public CoreService, public IUIService {
public:
    using RequiredServices = ServiceTypes<IUpdateHostService>;
    using InitializeAfterServices = ServiceTypes<ILoggerConfiguratorService, States::IStateService>;
    ~UIService() override { OnDeinitialize(); }

    Hierarchy& Windows() { return *hierarchy_; }
    Engine::Object& RootObject() const { return *root_; }
    Engine::Camera* Camera() const;  // its own, or else the main one; can be null
    int Layer() const { return config_->uiLayer; }
    bool IsShrankToSafeArea() const { return hierarchy_->IsShrankToSafeArea(); }

    // There are no windows before it has started and after it has stopped.
    IUIElement* GetWindow(const std::string& key) override;
    IUIElement* GetActivityWindow() override;
    IUIElement* GetLoadingWindow() override;
    IUIElement* GetCurrentFocusedWindow() override;
    void HideCurrentFocusedWindow() override;
    void CleanUpCanvases() override {}  // they cache nothing

    // Registers an existing window. It is removed with the scene that contains its object.
    void RegisterWindow(Window& window);
    void UnregisterWindow(Window& window);  // its object stays

    // Creates a window from a template: in a scene, which provides its modules and removes it at its end, or without one, to stay until it
    // is unloaded. Null if there is no such template. One without a window, or with a key that is in use, is reported to Exceptions.
    Window* LoadAndRegisterWindow(const std::string& templatePath, const std::string& overrideKey = {}, Engine::Scene* scene = nullptr);
    void UnloadAndUnregisterWindow(Window& window);

    void PushWindowToHistory(const std::string& key);  // without showing it
    void LookForNewWindows();                          // registers those in the groups of the loaded scenes

    void ButtonWasClicked(const std::string& trackingId) { ButtonClicked.Raise(trackingId); }
    Event<const std::string&> ButtonClicked;

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    void BuildRoot();
    void WatchForNewWindows();
    void StopWatching();
    void OnSceneLoaded(Engine::Scene&) { LookForNewWindows(); }
    void OnStateChanged(States::IState*, States::IState*) { LookForNewWindows(); }
    void OnSceneUnloaded(Engine::Scene& scene);
    void CheckBackKey();
    bool Register(Window& window);
    template <class Interface> Window* Find();

    std::shared_ptr<UIConfigNode> config_;
    Engine::Handle<Engine::Object> root_;
    Engine::Handle<Engine::Camera> camera_;  // its own, if it has one
    std::unique_ptr<Hierarchy> hierarchy_;
};

}  // namespace Halvene::UI
