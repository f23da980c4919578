// What the window system shows: screens, popups and what lies over the game. Each is of one of these kinds:
//     StandardWindow  a whole screen; the one before it hides and comes back afterwards
//     ModalWindow     a popup: nothing below it takes input
//     HudWindow       lies over or under the others without taking part in that
//     FreeWindow      can have the focus, and leaves the others alone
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
// Its template stands in assets/Windows and has its name. What it looks like as it comes and goes is up to the template too: a
// WindowAnimation plays clips, and effects can take part (see effects/effect_group.h).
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
    std::string Key() const;              // its class's name, unless the template gives another
    void SetKey(const std::string& key);  // an empty one or another window's is refused
    const std::string& Group() const { return groupIdentifier; }
    Event<const std::string&, const std::string&> KeyChanged;  // the old one, the new one

    // Answers whether it was done: another request can come in between, and showing a window that is shown already is refused. Windows take
    // turns with their transitions; without a transition they come and go at once.
    Engine::Task<bool> Show() final;
    Engine::Task<bool> Hide() final;
    Engine::Task<bool> ShowWithoutTransition() final;
    Engine::Task<bool> HideWithoutTransition() final;
    void Drop();  // takes it away without bringing another one back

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

    Hierarchy* ParentHierarchy() const { return hierarchy_; }  // none as long as it is not registered
    Engine::Canvas* Canvas() const { return canvas_.Get(); }
    const std::string& AlternativeCanvas() const { return alternativeCanvas; }
    const std::string& SourceScene() const { return sourceScene_; }  // goes with that scene; empty: with none

    bool IsPoolOrigin() const { return useWindowPool && !isInstance_; }  // it is never seen itself: each showing gets a copy

    void TryInitialize();  // whoever has registered it calls this
    void OnRemoved() final;

protected:
    // How each kind finds its place among the others.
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

    UICall running_;  // from its announcement until its transition is over
    bool isShown_ = false;
    bool takesInput_ = false;
    bool isInitialized_ = false;
    bool isInstance_ = false;

    std::string alternativeCanvas;  // a canvas of the configuration; empty: the main one
    std::string groupIdentifier;
    std::string key;
    bool useWindowPool = false;  // it can be there several times: this one is only what the others are copied from

public:
    FIELDS_OF(UIElement, Window, alternativeCanvas, groupIdentifier, key, useWindowPool)
};

}  // namespace Halvene::UI
