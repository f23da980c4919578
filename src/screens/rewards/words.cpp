/*
 * Registers the component classes of the reward screens, flying rewards included, with the
 * engine's shared vocabulary. A class listed here also needs its header above.
 */
#include "engine/templates/vocabulary.h"
#include "screens/rewards/chest_intro_view.h"
#include "screens/rewards/flying/flying_rewards_installer.h"
#include "screens/rewards/flying/flying_rewards_window.h"
#include "screens/rewards/reward_card_controller.h"
#include "screens/rewards/reward_pictures.h"
#include "screens/rewards/reward_slot.h"
#include "screens/rewards/reward_token_controller.h"
#include "screens/rewards/reward_tokens_controller.h"
#include "screens/rewards/reward_view.h"
#include "screens/rewards/rewards_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensRewardsWords()
{
    // Bound by reference, so that the classes reach the shared vocabulary and not a local copy.
    auto& words = Engine::Vocabulary::Known();
    words.Add<RewardView, RewardSlot, RewardIconView, RewardOutfitView, RewardCharacterView>();
    words.Add<RewardCardController, RewardTokenController, RewardTokensController>();
    words.Add<FlyingRewardsInstaller, FlyingRewardsWindow, FlyingRewardView, RewardTargetController>();
    words.Add<RewardsWindow, ChestIntroView>();
}

}  // namespace Tarnwick::Pellaro
