/*
 * Keeps the targets service informed about one target: it registers when enabled, reports at each
 * update what can be tapped, and unregisters when disabled. Without a tutorial facade these steps
 * do nothing.
 */
#include "screens/tutorials/targets/tutorial_target.h"

#include "presentation/ui/window.h"
#include "screens/tutorials/tutorial_facade.h"

namespace Tarnwick::Pellaro::Tutorial {

void TutorialTarget::Inject(Engine::Optional<TutorialFacade> tutorials)
{
    if (!tutorials) return;
    tutorials_ = &*tutorials;
    targets_ = &tutorials->TargetsService();
}

void TutorialTarget::OnEnabled()
{
    if (targets_) targets_->RegisterTarget(*this);
}

void TutorialTarget::OnUpdate()
{
    if (!targets_) return;
    auto* window = GetObject().FindAbove<Halvene::UI::Window>();
    // With no window above, or a disabled one, null is reported and FindElement is not called.
    targets_->SetElement(*this, window && window->IsEnabled() ? FindElement() : nullptr);
}

void TutorialTarget::OnDisabled()
{
    if (targets_) targets_->UnregisterTarget(*this);
}

bool TutorialTarget::IsCompleted(TutorialId lesson) const { return tutorials_->IsTutorialCompleted(lesson); }

}  // namespace Tarnwick::Pellaro::Tutorial
