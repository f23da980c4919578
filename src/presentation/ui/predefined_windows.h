// Windows that modules can use without knowing the game's screens. The configuration names their templates; they are created at startup.
#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/flows/completion.h"
#include "framework/localization/localized_text.h"
#include "presentation/localization/label.h"
#include "presentation/ui/hud_window.h"
#include "presentation/ui/modal_window.h"
#include "presentation/ui/ui_service.h"

namespace Halvene::UI {

// Says that the game is busy. It shows and hides at once, whatever the other windows do, and lies above all of them except ads.
class ActivityWindow : public ModalWindow, public IActivityWindow, public IBackRequestHandler {
public:
    int RenderLayer() const override { return 1'073'741'823; }
    void ProcessBackRequest() override;
    FIELDS_OF(ModalWindow, ActivityWindow)

protected:
    void Request(const UICall& call) override;
};

// Covers the screen while the game switches from one state to another.
class LoadingWindow final : public HudWindow, public ILoadingWindow {
public:
    FIELDS_OF(HudWindow, LoadingWindow)
};

namespace PredefinedWindows {

struct MessageDialogContent {
    Localization::LocalizedText titleContent;
    Localization::LocalizedText textContent;
    std::vector<Localization::LocalizedText> buttonsContent;  // one for each button
    int buttonToPressWhenHiding = 0;                          // the answer if the dialog is hidden without a press
    FIELDS(MessageDialogContent, titleContent, textContent, buttonsContent, buttonToPressWhenHiding)
};

}  // namespace PredefinedWindows

// A question with as many answers as its template has buttons.
//
//     MessageDialogContent question;
//     question.titleContent.SetLocalizedStringKey("Are you sure?");
//     if (co_await ui->Windows().GetWindow<MessageDialogWindow>()->Show(question) == 1) …
class MessageDialogWindow final : public ModalWindow {
public:
    using ModalWindow::Show;
    // Returns the index of the pressed button. If the dialog is hidden without a press, that is `buttonToPressWhenHiding`, or -1 if there
    // is no such button.
    Engine::Task<int> Show(const PredefinedWindows::MessageDialogContent& content);
    Event<int> ButtonPressed;  // raised after the answer has been returned; the index may belong to no button

protected:
    void Initialize() override;
    void Deinitialize() override;
    void OnWillHide() override { Answer(std::exchange(answer_, {}), buttonToPressWhenHiding_); }

private:
    void PressButton(int index);
    void Answer(std::optional<Engine::Completion<int>> answer, int index);

    Engine::Handle<Label> title;
    Engine::Handle<Label> message;
    std::vector<Engine::Handle<Engine::Button>> buttons;  // each with a label below it

    std::optional<Engine::Completion<int>> answer_;  // empty if nobody waits for one
    int buttonToPressWhenHiding_ = 0;

public:
    FIELDS_OF(ModalWindow, MessageDialogWindow, title, message, buttons)
};

}  // namespace Halvene::UI
