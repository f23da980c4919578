#include "screens/menu/menu_arena_view.h"

#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"

namespace Tarnwick::Pellaro::UI {

using Engine::Placement;

void MenuArenaView::Setup(const Arenas::ArenaSettings& arena)
{
    if (preview_ && arena_ == arena.Id) return;
    arena_ = arena.Id;
    _characterHolder->SetParent(_originalCharacterHolderParent.Get(), Placement::KeepLocal);
    if (preview_) preview_->Destroy();
    auto& preview = Engine::Instantiate(Engine::Templates::Current().Get(arena.MenuPreview()), _containerForArenaPreview.Get());
    preview_ = preview;
    _characterHolder->SetParent(preview.FindChild("Container/Stage/CharacterHolder"), Placement::KeepLocal);
    preview.SetActive(true);
}

}  // namespace Tarnwick::Pellaro::UI
