/*
 * Implements the busy window, which skips the queue and swallows back requests, and the question
 * dialog. The dialog fills its template, stores a completion in answer_ and returns its task. A
 * press, a hide, a newer question or deinitialization takes that completion out by exchange, so
 * each one is settled once.
 */
#include "presentation/ui/predefined_windows.h"

#include "framework/log/log.h"
#include "presentation/ui/hierarchy/hierarchy.h"

namespace Halvene::UI {

using Localization::LocalizedText;

void ActivityWindow::Request(const UICall& call)
{
    call->SkipQueue = true;
    ModalWindow::Request(call);
}

void ActivityWindow::ProcessBackRequest() { Log::Info("ActivityWindow is blocking back requests during an activity."); }

namespace {
void Fill(Label& label, const LocalizedText* text)
{
    // A missing text, or one with neither key nor raw string, hides the label's object.
    bool says = text && !(text->localizedEntry.localizedStringKey.empty() && text->localizedEntry.rawString.empty());
    label.GetObject().SetActive(says);
    if (!says) return;
    if (text->localizedEntry.isValueLocalizedStringKey) label.SetText(text->localizedEntry.localizedStringKey, text->Parameters());
    else label.SetTextDirectly(LocalizedText(*text).Value());
}
}  // namespace

void MessageDialogWindow::Initialize()
{
    // The capture copies the number before it goes up, so three buttons report 0, 1 and 2.
    for (int index = 0; auto& button : buttons) button->clicked.Join([this, index = index++] { PressButton(index); });
}

Engine::Task<int> MessageDialogWindow::Show(const PredefinedWindows::MessageDialogContent& content)
{
    // Each question to an original opens its own copy, so several can be open at once.
    if (IsPoolOrigin()) return static_cast<MessageDialogWindow&>(ParentHierarchy()->pools.GetInstance(*this, true)).Show(content);
    buttonToPressWhenHiding_ = content.buttonToPressWhenHiding;
    Fill(*title, &content.titleContent);
    Fill(*message, &content.textContent);
    // Without button texts the buttons stay as they are. With one text and three buttons, the
    // first is filled and the other two are hidden; surplus texts are ignored.
    for (std::size_t i = 0; i < buttons.size() && !content.buttonsContent.empty(); ++i) {
        bool isNeeded = i < content.buttonsContent.size();
        buttons[i]->GetObject().SetActive(isNeeded);
        if (isNeeded) Fill(buttons[i]->GetObject().GetBelow<Label>(Engine::Inactive::Include), &content.buttonsContent[i]);
    }
    Engine::Completion<int> answer;
    auto earlier = std::exchange(answer_, answer);
    Show().Forget();
    // Cancelled last, when the new answer is stored and the show requested, since whoever waited
    // for it may react at once.
    if (earlier) earlier->Cancel();
    return answer.Task();
}

void MessageDialogWindow::Deinitialize()
{
    if (auto answer = std::exchange(answer_, {})) answer->Cancel();
}

// The answer comes last, since its receiver may ask the next question at once.
void MessageDialogWindow::PressButton(int index)
{
    // Taken out before Hide, or else OnWillHide would find it and answer with the default button.
    auto answer = std::exchange(answer_, {});
    Hide().Forget();
    Answer(std::move(answer), index);
}

void MessageDialogWindow::Answer(std::optional<Engine::Completion<int>> answer, int index)
{
    if (!answer) return;
    bool isThere = index >= 0 && index < static_cast<int>(buttons.size());
    if (!isThere) Log::ErrorFormat("Button index '{0}' is out of bounds.", index);
    // With two buttons, index 5 makes the task return -1, while ButtonPressed still passes on 5.
    answer->Complete(isThere ? index : -1);
    ButtonPressed.Raise(index);
}

}  // namespace Halvene::UI
