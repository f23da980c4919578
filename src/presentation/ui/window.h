// The base of everything that the window system shows. There are these kinds:
//     StandardWindow  a whole screen; the one before it hides and comes back afterwards
//     ModalWindow     a popup: nothing below it takes input
//     HudWindow       lies over or under the others, independent of them
//     FreeWindow      can have the focus but does not affect the others
//
//     class SettingsWindow final : public UI::ModalWindow {
//         void Initialize() override { _close->clicked.Join({this, &SettingsWindow::Hide}); }
//         void OnWillShow() override { _name->SetTextDirectly(player_->Name()); }
//         Engine::Handle<Engine::Button> _close;
//         Engine::Handle<Label> _name;
//
//     public:
//         FIELDS_OF(ModalWindow, SettingsWindow, _close, _name)
//     };
//
// Its template is in assets/Windows and has the same name. The template also defines the transitions: a WindowAnimation plays clips, and
// effects can take part (see effects/effect_group.h).
#pragma once
#include "presentation/effects/effect_group.h"
#include "presentation/ui/call_args.h"
#include "presentation/ui/ui_element.h"

namespace Engine {
class Canvas;
class CanvasGroup;
}  // namespace Engine

namespace Halvene::UI {

class Hierarchy;

class Window : public UIElement {
public:
    std::string Key() const;              // the name of its class, unless the template sets another
    void SetKey(const std::string& key);  // refused if empty or in use
    const std::string& Group() const { return groupIdentifier; }
    Event<const std::string&, const std::string&> KeyChanged;  // the old key, the new one

    // Return whether it was done: another request can interrupt it, and showing a window that is already shown is refused. Transitions run
    // one at a time; without a transition, windows show and hide at once.
    Engine::Task<bool> Show() final;
    Engine::Task<bool> Hide() final;
    Engine::Task<bool> ShowWithoutTransition() final;
    Engine::Task<bool> HideWithoutTransition() final;
    void Drop();  // hides it ahead of all queued requests and cancels those that would show it

    void Enable() final;
    void Disable() final;
    bool IsEnabled() const final { return takesInput_; }

    bool IsInitialized() const { return isInitialized_; }
    bool IsHidden() const final { return !running_ && !isShown_; }
    bool IsShowing() const final { return running_ && running_->isShow; }
    bool IsVisible() const final { return !running_ && isShown_; }
    bool IsHiding() const final { return running_ && !running_->isShow; }
    bool IsRegisteredInShowQueue() const final { return WaitsInQueue(true); }
    bool IsRegisteredInHideQueue() const final { return WaitsInQueue(false); }

    // Of the visible windows, those on a higher layer are drawn later, and on one layer those with a higher offset.
    virtual int RenderLayer() const { return 0; }
    virtual int RenderOffset() const { return 0; }
    virtual int HierarchyPower() const { return 1; }  // a weaker window cannot take the focus from a stronger one

    Hierarchy* ParentHierarchy() const { return hierarchy_; }  // null unless it is registered
    Engine::Canvas* Canvas() const { return canvas_.Get(); }
    const std::string& AlternativeCanvas() const { return alternativeCanvas; }
    const std::string& SourceScene() const { return sourceScene_; }  // removed with that scene; empty: with none

    bool IsPoolOrigin() const { return useWindowPool && !isInstance_; }  // never shown itself: each Show() uses a copy

    void TryInitialize();  // called after registration
    void OnRemoved() final;

protected:
    // How each kind of window interacts with the others.
    virtual void Request(const UICall& call);
    virtual void ExecuteShow(const UICall& call);
    virtual void BeginShow(Hierarchy&) {}
    virtual void EndShow(Hierarchy&, UICallArgs&) {}
    virtual void BeginHide(Hierarchy&, UICallArgs&) {}
    virtual void EndHide(Hierarchy&) {}
    virtual void LeaveHierarchy(Hierarchy& hierarchy);
    virtual bool ObeysModalLock() const { return true; }
    virtual bool MayBeEnabled() const;
    void LogElementEvent(std::string_view message) const;

private:
    friend class Hierarchy;
    friend class WindowPool;
    friend class UITask;
    friend class WindowHistory;
    struct Happening;

    bool WaitsInQueue(bool isShow) const;
    Engine::Task<bool> Ask(bool isShow, bool withTransition);
    void Invoke(const UICall& call);
    void ExecuteHide(const UICall& call);
    void PlayTransition(const UICall& call);
    void ShowSuccessful(UICall call);
    void HideSuccessful(UICall call);
    void SetTakesInput(bool takesInput);
    void Announce(const Happening& happening);
    void JoinHierarchy(Hierarchy& hierarchy);

    Hierarchy* hierarchy_ = nullptr;
    Effects::EffectGroup effects_{*this};
    Engine::Handle<Engine::CanvasGroup> group_;
    Engine::Handle<Engine::Canvas> canvas_;
    std::string sourceScene_;

    UICall running_;  // the current request, from its announcement until its transition is over
    bool isShown_ = false;
    bool takesInput_ = false;
    bool isInitialized_ = false;
    bool isInstance_ = false;

    std::string alternativeCanvas;  // a canvas of the configuration; empty: the main one
    std::string groupIdentifier;
    std::string key;
    bool useWindowPool = false;  // can be open several times: this one is only the original of the copies

public:
    FIELDS_OF(UIElement, Window, alternativeCanvas, groupIdentifier, key, useWindowPool)
};

}  // namespace Halvene::UI
