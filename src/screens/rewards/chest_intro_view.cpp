/*
 * Plays the intro of a chest as a chain of clips on the stage, with a click in between. Setup
 * comes first, since it picks the sprites and the type that selects the opening sound. Show then
 * runs to the callback in the "Open" clip, and PutAway resets whatever state it was left in.
 */
#include "screens/rewards/chest_intro_view.h"

#include "toolkit/animation/animation_callback.h"
#include "toolkit/animation/clips.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/canvas/button_waits.h"

namespace Tarnwick::Pellaro::UI {

void ChestIntroView::Setup(const LootBoxes::LootBoxSettings& chest)
{
    type_ = chest.LootBoxType;
    _topPart->SetSprite(chest.LootBoxView.TopPart);
    _bottomPart->SetSprite(chest.LootBoxView.BottomPart);
    _lockPart->SetSprite(chest.LootBoxView.LockPart);
}

Engine::Task<> ChestIntroView::Show(Self intro)
{
    auto stage = intro->_stage;
    intro->GetObject().SetActive(true);
    co_await Engine::PlayToEnd(stage, "Show");
    stage->Play("Wait");
    intro->_openButton->GetObject().SetActive(true);
    co_await WaitForClick(intro->_openButton, {});
    intro->_openButton->GetObject().SetActive(false);
    if (auto* audio = AudioFacade::Instance()) audio->Play(intro->_openSounds[intro->type_], &intro->GetObject());
    stage->Restart("Open");
    co_await stage->GetObject().Get<AnimationCallback>().WaitForCallback({});
    intro->GetObject().SetActive(false);
}

void ChestIntroView::PutAway()
{
    GetObject().SetActive(false);
    // Show doesn't hide the button while the chest drops, so an intro that was cut short must not
    // leave it active.
    _openButton->GetObject().SetActive(false);
    _stage->Stop();
    SetAtStart(*_stage, "Empty");
}

}  // namespace Tarnwick::Pellaro::UI
