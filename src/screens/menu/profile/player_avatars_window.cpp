/*
 * Fills a scrolling list with one view per icon, marks the picked one and stores the choice
 * through the player facade. Picking changes only picked_ and the markers; nothing is stored until
 * Save.
 */
#include "screens/menu/profile/player_avatars_window.h"

#include "engine/templates/instantiate.h"
#include "meta/economy/purchase_flow.h"
#include "screens/menu/profile/player_window.h"
#include "toolkit/canvas/scrolling.h"

namespace Tarnwick::Pellaro::UI {

void PlayerAvatarsWindow::Initialize()
{
    for (auto& icon : data_->GetIcons()) {
        auto& face = Engine::Instantiate(*_avatarTemplate, &_scrollRect->Content()->GetObject());
        face.Setup(icon);
        // The size is read before the view is added, so the index equals its place in faces_: 0
        // for the first.
        face.OnClicked().Join({clicks_, [this, index = static_cast<int>(faces_.size())] { Pick(index); }});
        face.GetObject().SetActive(true);
        faces_.emplace_back(face);
    }
    _closeButton->OnClicked().Join({this, &PlayerAvatarsWindow::Close});
    _confirmButton->OnClicked().Join({this, &PlayerAvatarsWindow::SaveAndClose});
}

void PlayerAvatarsWindow::OnWillShow()
{
    Pick(player_->PlayerData().IconIndex());
    // The stored index may match no face; then none is marked and there is nothing to scroll to.
    if (picked_ < 0 || picked_ >= std::ssize(faces_)) return;
    SetScrollToMiddleAsync(*_scrollRect, faces_[picked_]->GetTransform().Rect(), {}).Forget();
}

void PlayerAvatarsWindow::Pick(int face)
{
    picked_ = face;
    for (int index = 0; index < std::ssize(faces_); ++index) faces_[index]->SetSelected(index == face);
}

Engine::Task<> PlayerAvatarsWindow::Save()
{
    if (isSaving_) co_return;
    Inventory::Ongoing saving(isSaving_);
    bool isNew = picked_ != player_->PlayerData().IconIndex();
    // An unchanged face closes without a request, and a request that returns false leaves the
    // window open.
    if (!isNew || co_await player_->SetAvatarIndexAsync(picked_)) Close();
}

void PlayerAvatarsWindow::Close()
{
    Hide().Forget();
    ui_->ShowWindow<PlayerWindow>();
}

}  // namespace Tarnwick::Pellaro::UI
