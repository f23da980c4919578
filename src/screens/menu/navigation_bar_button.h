/*
 * Holds the look of one tab: its screen type, its texts, and whether it is selected or locked. The
 * button decides nothing itself; its owner joins OnClick and calls SetSelected and SetLocked.
 * Selection and lock are independent, and just the selection is remembered here.
 */
#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/graphics/text.h"
#include "screens/common/main_screen_type.h"
#include "screens/common/views/indicator_view.h"

namespace Tarnwick::Pellaro::UI {

// A tab of the navigation bar. It plays its clip `Selected` or `Idle`.
class NavigationBarButton final : public Engine::Component {
public:
    MainScreenType Screen() const { return _mainScreenType; }
    Engine::Signal<>& OnClick() { return GetObject().Get<Engine::Button>().clicked; }
    Engine::Sprite Icon() const { return _unlockedIcon->Get<Engine::Image>().GetSprite(); }
    const std::string& Name() const { return _nameText->GetText(); }
    const std::string& Tooltip() const { return _tooltip; }  // shown on a tap while it is locked

    bool IsSelected() const { return isSelected_; }
    void SetSelected(bool isSelected)
    {
        // The clip restarts only when the value changes, so repeated calls with the same value
        // don't disturb it. To replay "Selected" on a tab that already has it, set false first and
        // then true.
        if (std::exchange(isSelected_, isSelected) != isSelected)
            GetObject().Get<Engine::Animation>().Restart(isSelected ? "Selected" : "Idle");
    }
    void SetLocked(bool isLocked)
    {
        _unlockedIcon->SetActive(!isLocked);
        _lockedIcon->SetActive(isLocked);
        // Inactive ones must be included: locking switches the indicators off, and a search of
        // active objects alone would not find them again on unlocking.
        for (auto* indicator : GetObject().FindAllBelow<IndicatorView>(Engine::Inactive::Include))
            indicator->GetObject().SetActive(!isLocked);
    }

private:
    bool isSelected_ = false;

    MainScreenType _mainScreenType = MainScreenType::None;
    std::string _tooltip = "Unlocks later...";
    Engine::Handle<Engine::Object> _unlockedIcon;
    Engine::Handle<Engine::Object> _lockedIcon;
    Engine::Handle<Engine::Text> _nameText;

public:
    FIELDS(NavigationBarButton, _mainScreenType, _tooltip, _unlockedIcon, _lockedIcon, _nameText)
};

}  // namespace Tarnwick::Pellaro::UI
