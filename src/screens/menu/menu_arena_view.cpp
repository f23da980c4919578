/*
 * Swaps the arena picture behind the hero and slides it in and out. The hero's holder lives inside
 * the current preview, so Setup must move it out and back around each swap. Setup has to come
 * before a slide, which moves the preview's container.
 */
#include "screens/menu/menu_arena_view.h"

#include "engine/canvas/rect_transform.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "toolkit/animation/tween_task.h"

namespace Tarnwick::Pellaro::UI {

using Engine::Placement;

void MenuArenaView::Setup(const Arenas::ArenaSettings& arena)
{
    // Redrawing the same arena keeps the preview, and with it the place where the last slide left
    // it.
    if (preview_ && arena_ == arena.Id) return;
    arena_ = arena.Id;
    // The holder has to leave the old preview before that is destroyed, or it would go with it.
    _characterHolder->SetParent(_originalCharacterHolderParent.Get(), Placement::KeepLocal);
    if (preview_) preview_->Destroy();
    auto& preview = Engine::Instantiate(Engine::Templates::Current().Get(arena.MenuPreview()), _containerForArenaPreview.Get());
    preview_ = preview;
    _characterHolder->SetParent(preview.FindChild("Container/Stage/CharacterHolder"), Placement::KeepLocal);
    preview.SetActive(true);
}

Engine::Task<> MenuArenaView::PlayInAnimAsync(float duration, Engine::CancellationToken token)
{
    Slide(1, 0, duration);
    return GetTask(slide_, token);
}

void MenuArenaView::Slide(float from, float to, float seconds)
{
    slide_.Kill();
    Engine::Handle picture(*preview_->GetChild("Container").GetTransform().Rect());
    slide_ = Engine::TweenValue(*this, from, to, seconds, [picture](float widths) {
        // The handle is tested on each step, because Setup can destroy this picture while the
        // tween still runs. For a picture 1000 wide, 1 puts it at x = 1000, 0 in place and -1 at x
        // = -1000.
        if (picture) picture->SetAnchoredPosition({picture->Size().x * widths, 0});
    });
}

}  // namespace Tarnwick::Pellaro::UI
