#pragma once
#include "meta/economy/rewards/rewards_facade.h"

namespace Tarnwick::Pellaro {

enum class RewardForm { Simple, Offer, SeasonPass, Token, Card };
ENUMERATORS(RewardForm, Simple, Offer, SeasonPass, Token, Card)

// Puts a reward into its place, as the game shows it there. None when it is never shown like that.
Engine::Object* ShowReward(Rewards::RewardsFacade& rewards, const Rewards::RewardData& data, RewardForm form, Engine::Object& place);

}  // namespace Tarnwick::Pellaro
