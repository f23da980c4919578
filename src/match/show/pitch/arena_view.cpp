/*
 * Builds the arena that the match names, at creation and again whenever a match is entered.
 */
#include "match/show/pitch/arena_view.h"

#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"

namespace Tarnwick::Pellaro::Ingame {

void ArenaView::OnCreated()
{
    match_->OnEnterToIngame.Subscribe({this, &ArenaView::Show});
    Show();
}

void ArenaView::Show()
{
    // An arena of the same name stays as it is, which saves building it anew.
    if (arena_ && shown_ == match_->pitchTextures) return;
    auto& next = Engine::Instantiate(Engine::Templates::Current().Get(match_->pitchTextures), &GetObject());
    if (arena_) arena_->Destroy();
    arena_ = next;
    shown_ = match_->pitchTextures;
    next.SetActive(true);
}

}  // namespace Tarnwick::Pellaro::Ingame
