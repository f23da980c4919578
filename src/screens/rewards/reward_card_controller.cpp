/*
 * Fills a large reward card and plays its entrance, exit and summary clips. Setup writes the texts
 * and needs rewards_, and for characters also rarities_. ShowAsync places the card and starts its
 * sound right in the call; the task it returns only follows the clip and then goes over to "Idle".
 */
#include "screens/rewards/reward_card_controller.h"

#include "screens/common/views/placing.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::UI {

namespace {
// Takes a handle instead of the card itself, since the card may be gone or inactive when the clip
// ends. A cancelled entrance fades its sound and goes straight to "Idle".
Engine::Task<> PlayThenIdle(Engine::Handle<Engine::Animation> clips, AudioFacade::Source sound, Engine::CancellationToken cancellation)
{
    co_await Engine::PlayToEnd(clips, "", 1, cancellation);
    if (sound && cancellation.IsCancelled()) sound->FadeOut(0.2f);
    if (clips && clips->IsActive()) clips->Play("Idle");
}
}  // namespace

void RewardCardController::Inject(Engine::Optional<Rewards::RewardsFacade> rewards, Engine::Optional<Rarity::RarityFacade> rarities)
{
    rewards_ = rewards ? &*rewards : nullptr;
    rarities_ = rarities ? &*rarities : nullptr;
}

void RewardCardController::Setup(const RewardBase& reward)
{
    _picture->Setup(reward);
    _value->SetTextDirectly(_preValueSign + std::to_string(reward.Amount));
    auto name = rewards_->GetRewardName(reward.ToRewardData());
    auto* character = dynamic_cast<const BackendModel::Rewards::CharacterItemReward*>(&reward);
    // Other rewards leave before _rarity and rarities_ are used, so both may be null for them.
    if (!character) return _name->SetText(name);
    _name->SetTextDirectly(name);
    _rarity->SetText(rarities_->GetRarityData(character->Rarity).DisplayName);
}

Engine::Task<> RewardCardController::ShowAsync(Engine::Object& cardParent, Engine::CancellationToken cancellation)
{
    GetObject().SetParent(&cardParent, Engine::Placement::KeepLocal);
    PlaceInMiddle(GetObject(), _initialScale);
    auto* audio = AudioFacade::Instance();
    return PlayThenIdle(Clips(), audio ? audio->Play(_audioKey, &GetObject()) : nullptr, std::move(cancellation));
}

Engine::Task<> RewardCardController::HideAsync(Engine::CancellationToken cancellation)
{
    Clips().Blend("Hide", _blendHideDuration);
    // Waits by time, not for the clip, so it ends even if the card is deactivated. Cancelling ends
    // the wait but doesn't stop the clip.
    return WaitForSeconds(Clips().Length("Hide"), std::move(cancellation));
}

void RewardCardController::ShowSummaryIdle() { Clips().Play("Summary"); }

}  // namespace Tarnwick::Pellaro::UI
