/*
 * Draws the current chest, its token count and whether it is full, each from its own observable of
 * the chest road. Enabling the component shows the present state at once; later changes to full
 * are animated by BecomeReady. Disabling ends both the subscriptions and a running animation flow.
 */
#include "screens/menu/panels/main_menu_chest_controller.h"

#include "toolkit/animation/clips.h"

namespace Tarnwick::Pellaro::UI {

void MainMenuChestController::OnEnabled()
{
    chestRoad_->CurrentChest().Subscribe({shown_, this, &MainMenuChestController::ShowChest}, withCall);
    chestRoad_->ChestTokens().VisualQty().Subscribe({shown_, this, &MainMenuChestController::ShowProgress});
    chestRoad_->IsToOpen().Subscribe({shown_, this, &MainMenuChestController::FollowState});
    ShowState();
}

void MainMenuChestController::OnDisabled()
{
    shown_.End();
    becomingReady_.End();
}

void MainMenuChestController::Open()
{
    if (!chestRoad_->TryOpenLootBox()) ui_->ShowTooltipText("Collect chest tokens to fill up next chest.");
}

void MainMenuChestController::ShowChest()
{
    auto& chest = chestRoad_->CurrentChest().Value();
    // Without a current chest, the last picture and name stay.
    if (!chest) return;
    auto& look = lootBoxes_->GetSettings(chest->LootBoxType);
    _chestImage->SetSprite(look.LootBoxIcon);
    _chestName->SetText(look.Name);
    ShowProgress();
}

void MainMenuChestController::ShowProgress()
{
    auto& chest = chestRoad_->CurrentChest().Value();
    if (!chest) return;
    int tokens = chestRoad_->ChestTokens().VisualQty().Value();
    // With 30 tokens of 100, the panel is visible, the slider stands at 30 of 100 and the text is
    // "30/100"; with 0 tokens, the panel is hidden.
    _panel->SetActive(tokens > 0);
    _slider->SetMaximum(static_cast<float>(chest->CtAmount));
    _slider->SetValue(static_cast<float>(tokens));
    _progressText->SetTextDirectly(fmt::format("{}/{}", tokens, chest->CtAmount));
}

void MainMenuChestController::ShowState()
{
    auto& animation = _panel->Get<Engine::Animation>();
    bool isFull = chestRoad_->IsToOpen().Value();
    animation.Stop();
    // Uses the same clips in the same order as BecomeReady, but waits for none of them.
    Play(animation, isFull ? "BecomesReady" : "NotReady", true);
    if (isFull) animation.Play("Ready");
}

void MainMenuChestController::FollowState()
{
    // A transition still under way must end first, or it would go on to play "Ready" over the
    // "NotReady" of a chest that is no longer full.
    becomingReady_.End();
    if (chestRoad_->IsToOpen().Value()) becomingReady_.Start(this, &MainMenuChestController::BecomeReady);
    else ShowState();
}

Engine::Task<> MainMenuChestController::BecomeReady()
{
    co_await Engine::PlayToEnd(_panel->Get<Engine::Animation>(), "BecomesReady");
    _panel->Get<Engine::Animation>().Play("Ready");
}

}  // namespace Tarnwick::Pellaro::UI
