// Tabs: one is selected at a time, and its content shows. `Widgets/TopTabs` and `TopTab` are their templates.
#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"

namespace Tarnwick::Pellaro::UI {

// Plays its clip `Selected` or `Idle`.
class TabButtonPresenter final : public Engine::Component {
public:
    Engine::Signal<>& OnClick() { return GetObject().Get<Engine::Button>().clicked; }
    void SetSelected(bool isSelected);

private:
    Engine::Handle<Engine::Object> _tabContent;

public:
    FIELDS(TabButtonPresenter, _tabContent)
};

// Its tabs are its children. Whenever it is enabled, it selects the first one.
class TabLayoutPresenter final : public Engine::Component {
public:
    void SelectTabByButton(const TabButtonPresenter& button);

    void OnCreated() override;
    void OnEnabled() override;

    FIELDS(TabLayoutPresenter)

private:
    std::vector<TabButtonPresenter*> Buttons() const { return GetObject().FindAllBelow<TabButtonPresenter>(Engine::Inactive::Include); }

    Engine::Subscriptions clicks_;
};

}  // namespace Tarnwick::Pellaro::UI
