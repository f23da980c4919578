#pragma once
#include "screens/common/ui_facade.h"
#include "screens/tutorials/targets/raised_element.h"
#include "screens/tutorials/targets/tutorial_target.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro::Tutorial {

// Points at one target at a time and blocks touches on everything else, but only while the target can be tapped: nothing is blocked while
// the player is elsewhere or sees a popup. Once the target has been tapped, nothing is blocked any more, whatever the tap has led to.
class TutorialTargetsService {
public:
    explicit TutorialTargetsService(UI::UiFacade& ui) : ui_(ui) {}

    void RegisterTarget(TutorialTarget& target);
    void UnregisterTarget(TutorialTarget& target);
    void SetElement(TutorialTarget& target, Engine::Object* element);  // what to tap now; null if there is nothing
    IReadOnlyObservableProperty<bool>& IsAvailable(TutorialTargetId id) { return spots_[id].isAvailable; }

    void StartShowingTarget(TutorialTargetId id);  // of several, the one that is learned first shows
    void EndShowingTarget(TutorialTargetId id);
    bool WasTapped(TutorialTargetId id) { return spots_[id].isTapped; }  // since it has been shown

private:
    struct Spot {
        Engine::Handle<TutorialTarget> target;
        Engine::Handle<Engine::Object> element;
        ObservableProperty<bool> isAvailable;
        bool isAskedFor = false;
        bool isTapped = false;
    };
    Spot* FindSpotToShow();
    void Refresh();
    void Raise(Spot& spot);
    void HandleTap(Spot& spot);

    UI::UiFacade& ui_;
    std::map<TutorialTargetId, Spot> spots_;
    std::unique_ptr<RaisedElement> raised_;
    Engine::Subscriptions taps_;
};

}  // namespace Tarnwick::Pellaro::Tutorial
