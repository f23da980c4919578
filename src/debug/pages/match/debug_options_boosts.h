/*
 * Reads and switches one boost of one team through the boosts facade of the match. The team and
 * the type are edited as plain values, and both the reading and the button use them through
 * HasBoost.
 */
#pragma once
#include "debug/pages/debug_page.h"
#include "match/character/boosts/ingame_boosts_facade.h"
#include "meta/game/states.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Gives boosts to a team and takes them away.
class DebugOptions_Boosts final : public DebugOptionGameStateBase {
public:
    DebugOptions_Boosts() : DebugOptionGameStateBase("Boosts", In<Game::MatchGameState>())
    {
        Value("TeamId", team_);
        Value("BoostType", boost_);
        // Resolved silently, since a reading is repeated while it is drawn.
        Reading("HasSelectedBoost", [this] { return HasBoost(Resolve<Ingame::IngameBoostsFacade>(true)); });
        Button("ToggleBoost", this, &DebugOptions_Boosts::Toggle);
    }

private:
    // The TeamId field can hold other values than the two teams, and those must not reach the
    // facade.
    bool IsPlaying() const { return team_ == TeamId::TeamA || team_ == TeamId::TeamB; }
    bool HasBoost(const Ingame::IngameBoostsFacade* boosts) const { return boosts && IsPlaying() && boosts->FindBoost(team_, boost_); }
    void Toggle()
    {
        if (!IsPlaying() || boost_ == Boosts::BoostType::None) return;
        auto* boosts = Resolve<Ingame::IngameBoostsFacade>();
        // HasBoost is also false for a null facade, so the branch that adds has to check the
        // pointer again.
        if (HasBoost(boosts)) boosts->RemoveBoost(team_, boost_);
        else if (boosts) boosts->AddBoost(team_, boost_);
    }

    TeamId team_ = TeamId::TeamA;
    Boosts::BoostType boost_ = Boosts::BoostType::SpeedBonus;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
