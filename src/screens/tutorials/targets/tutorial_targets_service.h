#pragma once
#include "screens/common/ui_facade.h"
#include "screens/tutorials/targets/raised_element.h"
#include "screens/tutorials/targets/tutorial_target.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro::Tutorial {

// Points at one thing at a time, and keeps the player from touching anything else. That lasts while it can be tapped: whoever leaves it or
// gets a popup is free, until he is back. Whoever has tapped it stays free, whatever has come of that.
class TutorialTargetsService {
public:
    explicit TutorialTargetsService(UI::UiFacade& ui) : ui_(ui) {}

    void RegisterTarget(TutorialTarget& target);
    void UnregisterTarget(TutorialTarget& target);
    void SetElement(TutorialTarget& target, Engine::Object* element);  // what is to be tapped now, if anything
    IReadOnlyObservableProperty<bool>& IsAvailable(TutorialTargetId id) { return spots_[id].isAvailable; }

    void StartShowingTarget(TutorialTargetId id);  // of several the one that is learned first
    void EndShowingTarget(TutorialTargetId id);
    bool WasTapped(TutorialTargetId id) { return spots_[id].isTapped; }  // since it is shown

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
