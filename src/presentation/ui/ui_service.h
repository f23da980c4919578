// The window system: builds the canvas, finds the windows that each scene brings, and hands the back key on. Reached as Core::UI(), or with
// all that it has as Core::GetService<UI::UIService>():
//
//     ui->Windows().GetWindow<ShopWindow>()->Show().Forget();
//     ui->Windows().WindowShown.Subscribe({this, &GeneralEvents::OnWindowShown});
#pragma once
#include "framework/neighbours/states.h"
#include "framework/update_host/update_host_service.h"
#include "presentation/ui/hierarchy/hierarchy.h"
#include "presentation/ui/ui_config.h"

namespace Halvene::UI {

// The windows that the framework itself asks for.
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
    Engine::Camera* Camera() const;  // none: there is none yet
    int Layer() const { return config_->uiLayer; }
    bool IsShrankToSafeArea() const { return hierarchy_->IsShrankToSafeArea(); }

    // Before it has started, and after it has stopped, there are no windows.
    IUIElement* GetWindow(const std::string& key) override;
    IUIElement* GetActivityWindow() override;
    IUIElement* GetLoadingWindow() override;
    IUIElement* GetCurrentFocusedWindow() override;
    void HideCurrentFocusedWindow() override;
    void CleanUpCanvases() override {}  // they remember nothing

    // A window that somebody has made. It goes with the scene in which its object stands.
    void RegisterWindow(Window& window);
    void UnregisterWindow(Window& window);  // its object stays

    // A window made from a template: in a scene, whose modules it finds and with which it goes, or to stay until it is unloaded. None when
    // there is no such template, or no window in it.
    Window* LoadAndRegisterWindow(const std::string& templatePath, const std::string& overrideKey = {}, Engine::Scene* scene = nullptr);
    void UnloadAndUnregisterWindow(Window& window);

    void PushWindowToHistory(const std::string& key);  // without showing it
    void LookForNewWindows();                          // in the groups of the loaded scenes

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
    Engine::Handle<Engine::Camera> camera_;  // its own, when there is one
    std::unique_ptr<Hierarchy> hierarchy_;
};

}  // namespace Halvene::UI
