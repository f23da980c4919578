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
    bool says = text && !(text->localizedEntry.localizedStringKey.empty() && text->localizedEntry.rawString.empty());
    label.GetObject().SetActive(says);
    if (!says) return;
    if (text->localizedEntry.isValueLocalizedStringKey) label.SetText(text->localizedEntry.localizedStringKey, text->Parameters());
    else label.SetTextDirectly(LocalizedText(*text).Value());
}
}  // namespace

void MessageDialogWindow::Initialize()
{
    for (int index = 0; auto& button : buttons) button->clicked.Join([this, index = index++] { PressButton(index); });
}

Engine::Task<int> MessageDialogWindow::Show(const PredefinedWindows::MessageDialogContent& content)
{
    if (IsPoolOrigin()) return static_cast<MessageDialogWindow&>(ParentHierarchy()->pools.GetInstance(*this, true)).Show(content);
    buttonToPressWhenHiding_ = content.buttonToPressWhenHiding;
    Fill(*title, &content.titleContent);
    Fill(*message, &content.textContent);
    for (std::size_t i = 0; i < buttons.size() && !content.buttonsContent.empty(); ++i) {
        bool isNeeded = i < content.buttonsContent.size();
        buttons[i]->GetObject().SetActive(isNeeded);
        if (isNeeded) Fill(*buttons[i]->GetObject().FindBelow<Label>(Engine::Inactive::Include), &content.buttonsContent[i]);
    }
    answer_.Cancel();  // who asked before is not answered any more
    answer_ = {};
    auto answer = answer_.Task();
    Show().Forget();
    return answer;
}

void MessageDialogWindow::PressButton(int index)
{
    Answer(index);
    Hide().Forget();
}

void MessageDialogWindow::Answer(int index)
{
    bool isThere = index >= 0 && index < static_cast<int>(buttons.size());
    if (!isThere && !answer_.IsCompleted()) Log::ErrorFormat("Button index '{0}' is out of bounds.", index);
    answer_.Complete(isThere ? index : -1);
}

}  // namespace Halvene::UI
