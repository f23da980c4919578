/*
 * Adds the sample components to the known Vocabulary, where classes are looked up by name; a new
 * component of this folder has to join the list to be found there.
 */
#include "debug/samples/pitch_helpers.h"
#include "debug/samples/preview_wearables.h"
#include "debug/samples/reward_gift.h"
#include "debug/samples/reward_shelf.h"
#include "debug/samples/test_rewards.h"
#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddDebugSamplesWords()
{
    Engine::Vocabulary::Known()
        .Add<RewardGift, RewardShelf, Debug_TestRewards, Debug_PreviewVanityItems, Debug_PreviewCharacterWearables, PitchPositionHelper,
             Debug_BallCreator, ComputerPlaysBoth, Debug_IngameCharacterLockRunSystem>();
}

}  // namespace Tarnwick::Pellaro
