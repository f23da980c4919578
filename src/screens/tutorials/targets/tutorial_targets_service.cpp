/*
 * Decides which target is raised and pointed at. Targets report their current element, lessons ask
 * for an id, and both lead to Refresh, which rebuilds the highlight only if the wanted element
 * differs from the raised one.
 */
#include "screens/tutorials/targets/tutorial_targets_service.h"

#include "engine/templates/templates.h"
#include "screens/tutorials/windows/tutorial_window.h"

namespace Tarnwick::Pellaro::Tutorial {

void TutorialTargetsService::RegisterTarget(TutorialTarget& target)
{
    auto& registered = spots_[target.Id()].target;
    // The first target keeps the spot. SetElement then ignores the second one, as it does not own
    // the spot.
    if (registered) return Halvene::Log::ErrorFormat("Target with id: {0} is already registered!", Engine::TextOf(target.Id()));
    registered = target;
}

void TutorialTargetsService::UnregisterTarget(TutorialTarget& target)
{
    // Has to come before the spot is cleared, because SetElement ignores a target that is not
    // registered.
    SetElement(target, nullptr);
    auto& registered = spots_[target.Id()].target;
    if (registered.Get() == &target) registered = {};
}

void TutorialTargetsService::SetElement(TutorialTarget& target, Engine::Object* element)
{
    auto& spot = spots_[target.Id()];
    if (spot.target.Get() != &target) return;
    // Targets report at each update, so an unchanged state must not reach Refresh. Availability is
    // compared too, in case the handle has become null while isAvailable is still true.
    if (spot.element.Get() == element && spot.isAvailable.Value() == (element != nullptr)) return;
    spot.element = element ? Engine::Handle(*element) : Engine::Handle<Engine::Object>();
    spot.isAvailable.SetValue(element != nullptr);
    Refresh();
}

void TutorialTargetsService::StartShowingTarget(TutorialTargetId id)
{
    spots_[id].isAskedFor = true;
    spots_[id].isTapped = false;
    Refresh();
}

void TutorialTargetsService::EndShowingTarget(TutorialTargetId id)
{
    spots_[id].isAskedFor = false;
    Refresh();
}

TutorialTargetsService::Spot* TutorialTargetsService::FindSpotToShow()
{
    // The map is sorted by id, so the earliest lesson wins. Once tapped, it still holds back later
    // ones until it is ended or loses its element.
    for (auto& [id, spot] : spots_)
        if (spot.isAskedFor && spot.element) return spot.isTapped ? nullptr : &spot;  // the effect of a tap may take a moment
    return nullptr;
}

void TutorialTargetsService::Refresh()
{
    auto* spot = FindSpotToShow();
    if (spot ? raised_ && raised_->IsOf(*spot->element) : !raised_) return;
    taps_.End();
    // The old element must go before Raise creates the next. Its destructor unlocks the list; a
    // new element in the same list would otherwise find it disabled and not scroll.
    raised_ = nullptr;
    if (spot) Raise(*spot);
    else if (auto* cover = ui_.FindWindow<UI::TutorialWindow>()) cover->Hide().Forget();
}

void TutorialTargetsService::Raise(Spot& spot)
{
    raised_ = std::make_unique<RaisedElement>(*spot.element);
    // The captured reference stays valid, since a std::map does not move its entries when others
    // are added.
    if (auto* tapped = raised_->Tapped()) tapped->Join({taps_, [this, &spot] { HandleTap(spot); }});
    if (!spot.target->HighlightsWithoutHand())
        raised_->PointAt(Engine::Templates::Current().Get("Lessons/PointingHand"), spot.target->HandAngle());
    auto* cover = ui_.ShowWindow<UI::TutorialWindow>();
    if (cover && spot.target->HighlightsWithoutHand()) cover->ShowBg();
}

void TutorialTargetsService::HandleTap(Spot& spot)
{
    spot.isTapped = true;
    Refresh();
}

}  // namespace Tarnwick::Pellaro::Tutorial
