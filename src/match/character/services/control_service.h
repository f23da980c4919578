// What stops a figure: stuns, move locks, and locks with a key, which close its input.
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/character/ingame_character_model.h"
#include "match/records/match_steps.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameCharacterControlService {
public:
    IngameCharacterControlService(IngameCharacterModel& model, IngameBoostsFacade& boosts, MatchSteps& steps)
        : model_(model),
          boosts_(boosts),
          steps_(steps)
    {
    }

    void AddStun(std::string_view id, double duration, bool isBoosted = false);
    void AddMoveLock(std::string_view id, double duration);
    void SetInvincibility(double duration, std::string_view id);  // replaces the one with this id
    bool CanMove() const { return !model_.HasStun.Value() && model_.MoveLocks.Count() == 0; }

    void Lock(std::string_view key);
    void Unlock(std::string_view key);

private:
    void Refresh();

    IngameCharacterModel& model_;
    IngameBoostsFacade& boosts_;
    MatchSteps& steps_;
};

}  // namespace Tarnwick::Pellaro::Ingame
