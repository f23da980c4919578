#pragma once
#include "meta/economy/rewards/rewards_facade.h"

namespace Tarnwick::Pellaro {

enum class RewardForm { Simple, Offer, SeasonPass, Token, Card };
ENUMERATORS(RewardForm, Simple, Offer, SeasonPass, Token, Card)

// Shows a reward at this place as the game does in the given form. Null if the game never shows it like that.
Engine::Object* ShowReward(Rewards::RewardsFacade& rewards, const Rewards::RewardData& data, RewardForm form, Engine::Object& place);

}  // namespace Tarnwick::Pellaro
