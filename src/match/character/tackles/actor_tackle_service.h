#pragma once
#include "match/character/ingame_character_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// What every tackle does to the figure that has the ball.
class ActorTackleService {
public:
    ActorTackleService(IngameCharacterModel& model, const IngameBoostsFacade& boosts) : model_(model), boosts_(boosts) {}

    // Stuns the holder and takes the ball away. Returns null if somebody has done something else with the ball meanwhile.
    IngameBallFacade* TakeBall(IngameCharacterFacade& holder, float stunDuration) const
    {
        auto* extra = boosts_.FindBoost(model_.TeamData().ID, BoostType::ExtraStunTackle);
        Engine::Handle<IngameBallFacade> ball = holder.OwnedBall();
        holder.AddStun(CharacterStunData::TackleId, stunDuration * (extra ? extra->ValueOne : 1), extra);
        holder.EndControllingBall();
        return ball && !ball->HasOwner().Value() && !ball->Stopped() ? ball.Get() : nullptr;
    }

private:
    IngameCharacterModel& model_;
    const IngameBoostsFacade& boosts_;
};

}  // namespace Tarnwick::Pellaro::Ingame
