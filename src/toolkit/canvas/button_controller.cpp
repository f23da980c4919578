/*
 * Turns clicks of the plain engine button into one of two signals, depending on IsInteractable,
 * and swaps the sprite to match.
 */
#include "toolkit/canvas/button_controller.h"

#include "engine/animation/animation.h"
#include "engine/flows/completion.h"

namespace Tarnwick::inline Ui {

void ButtonController::OnCreated() { GetObject().Get<Engine::Button>().clicked.Join({this, &ButtonController::HandleClicked}); }

void ButtonController::SetInteractable(bool isInteractable)
{
    isInteractable_ = isInteractable;
    ShowState();
}

void ButtonController::ShowState()
{
    if (!_notInteractableSprite) return;
    auto& image = GetObject().Get<Engine::Image>();
    // Remembers the usual sprite only while it is showing. Without the check, a second call on a
    // disabled button would store the disabled sprite as the usual one.
    if (image.GetSprite() != _notInteractableSprite) usualSprite_ = image.GetSprite();
    image.SetSprite(IsInteractable() && usualSprite_ ? usualSprite_ : _notInteractableSprite);
}

void ButtonController::HandleClicked()
{
    if (!IsActive()) return;
    if (IsInteractable()) clicked_.Raise();
    else Refuse();
}

void ButtonController::Refuse()
{
    Play("Refuse");
    notInteractableClicked_.Raise();
}

void ButtonController::Play(std::string_view clip)
{
    auto* animation = GetObject().Find<Engine::Animation>();
    if (animation && animation->Has(clip)) animation->Restart(clip);
}

Engine::Task<> ButtonController::WaitForInteractableClick(Engine::CancellationToken cancellation)
{
    SetInteractable(true);
    // Each pass waits for one click with a fresh completion. A click that comes after the
    // cancellation fails the test and starts another pass, so the caller is not resumed.
    do {
        Engine::Completion<> click;
        Engine::Subscriptions waiting;
        clicked_.Join({waiting, [click] { click.Complete(); }});
        co_await click.Task();
    } while (cancellation.IsCancelled());
}

}  // namespace Tarnwick::inline Ui
