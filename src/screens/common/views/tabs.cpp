/*
 * A click on a tab and the enabling of the layout both end in one pass over the tabs, which
 * selects one and sets the others to idle. The layout itself stores no selection.
 */
#include "screens/common/views/tabs.h"

namespace Tarnwick::Pellaro::UI {

void TabButtonPresenter::SetSelected(bool isSelected)
{
    GetObject().Get<Engine::Animation>().Restart(isSelected ? "Selected" : "Idle");
    // A tab may have no content.
    if (_tabContent) _tabContent->SetActive(isSelected);
}

void TabLayoutPresenter::OnCreated()
{
    for (auto* button : Buttons()) button->OnClick().Join({clicks_, [this, button] { SelectTabByButton(*button); }});
}

void TabLayoutPresenter::OnEnabled()
{
    if (auto buttons = Buttons(); !buttons.empty()) SelectTabByButton(*buttons.front());
}

void TabLayoutPresenter::SelectTabByButton(const TabButtonPresenter& selected)
{
    for (auto* button : Buttons()) button->SetSelected(button == &selected);
}

}  // namespace Tarnwick::Pellaro::UI
