// What gives health to a team; goals take it.
#pragma once
#include "backend/remote_switches.h"
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/flow/ingame_match_model.h"
#include "match/kicks/kick_facade.h"
#include "match/records/match_restartable.h"

#include <cmath>

namespace Tarnwick::Pellaro::Ingame {

// In the default rounding mode, halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
inline int RoundHealth(float health) { return static_cast<int>(std::nearbyint(health)); }
inline int GetHealthShare(const IngameTeamHealthData& health, float share)
{
    return RoundHealth(share * static_cast<float>(health.MaxHealth().Value()));
}
inline void AddMaxHealth(IngameTeamHealthData& health, const BoostSettings& bonus)
{
    // Taken from the old maximum and used for both steps, so the health a team lacks stays the
    // same: 60 of 100 with a bonus of 0.2 becomes 80 of 120. The maximum goes up first to make
    // room for the healing.
    int added = GetHealthShare(health, bonus.ValueOne);
    health.ChangeMaxHealth(health.MaxHealth().Value() + added);
    health.ApplyHealing(added);
}

// Both teams begin with full health; with one life for a whole cup, the player's team keeps what it has. The team with more health leads.
class MatchCreateHealthForTeamsSystem : public MatchRestartable {
public:
    MatchCreateHealthForTeamsSystem(CurrentMatch& match, IngameMatchModel& model, const IngameBoostsFacade& boosts,
                                    const RemoteConfig::IRemoteSwitches& switches)
        : MatchRestartable(match),
          model_(model),
          boosts_(boosts),
          switches_(switches)
    {
    }

protected:
    void Begin() override
    {
        for (auto& team : model_.Teams) {
            // Subscribed before the teams are filled, so that the leader also follows these first
            // changes. Reset must not subscribe again.
            team.Health.CurrentHealth().Subscribe({this, &MatchCreateHealthForTeamsSystem::RefreshWinningTeam});
            Fill(team);
        }
        // Waits until both teams are filled, so that listeners to either one find the other ready
        // too.
        Tell();
    }
    void Reset() override
    {
        bool hasOneLife = switches_.GetAbBoolValue(RemoteConfig::RemoteConfigKeys::OneLifeMode, false);
        // Skipping TeamA keeps both its remaining health and its raised maximum; filling it would
        // set up its health anew. Listeners are still told about both teams.
        for (auto& team : model_.Teams)
            if (!hasOneLife || team.ID != TeamId::TeamA) Fill(team);
        Tell();
    }

private:
    void Fill(IngameMatchModel::Team& team)
    {
        auto* data = match_.data->FindTeam(team.ID);
        // A team without data starts from 0.
        team.Health.Setup(data ? data->Health : 0);
        // Several such boosts build on each other: two of 0.1 turn 100 into 110 and then 121.
        for (auto* boost : boosts_.BoostsOf(team.ID))
            if (boost->BoostType == BoostType::HpBonusTierOne) AddMaxHealth(team.Health, *boost);
    }
    void RefreshWinningTeam()
    {
        // Compares absolute health, not shares of the maximum; equal health means that nobody
        // leads.
        int lead = model_.Teams[0].Health.CurrentHealth().Value() - model_.Teams[1].Health.CurrentHealth().Value();
        SetSafely(model_.CurrentlyWinningTeam, lead > 0 ? TeamId::TeamA : lead < 0 ? TeamId::TeamB : TeamId::None);
    }
    void Tell()
    {
        for (auto& team : model_.Teams) model_.Fire(model_.OnHealthCreated, team.ID);
    }

    IngameMatchModel& model_;
    const IngameBoostsFacade& boosts_;
    const RemoteConfig::IRemoteSwitches& switches_;
};

// Boosts that give health at once, and those that give some with every shot.
class MatchChangeTeamHealthSystem : public Engine::IInitializable {
public:
    MatchChangeTeamHealthSystem(IngameMatchModel& model, const IngameBoostsFacade& boosts, const KickFacade& kicks)
        : model_(model),
          boosts_(boosts),
          kicks_(kicks)
    {
    }
    void Initialize() override
    {
        boosts_.OnNewBoostAdded().Subscribe({this, &MatchChangeTeamHealthSystem::Apply});
        kicks_.OnShot().Subscribe({this, &MatchChangeTeamHealthSystem::Recover});
    }

private:
    void Apply(const BoostAddedData& boost)
    {
        auto& health = model_.Get(boost.TeamId).Health;
        if (boost.BoostType == BoostType::HpBonusTierOne) AddMaxHealth(health, *boost.Settings);
        // The share is of the maximum, not of the health lost.
        if (boost.BoostType == BoostType::Healing) health.ApplyHealing(GetHealthShare(health, boost.Settings->ValueOne));
    }
    void Recover(const ShotData& shot)
    {
        auto* boost = boosts_.FindBoost(shot.KickTeamId, BoostType::ShotRecovery);
        auto& health = model_.Get(shot.KickTeamId).Health;
        int recovered = boost ? GetHealthShare(health, boost->ValueOne) : 0;
        // Small shares can round to nothing, such as 0.01 of 40; then there is neither healing nor
        // a message.
        if (recovered <= 0) return;
        health.ApplyHealing(recovered);
        // Reports the calculated amount, whatever the team's health really gained.
        model_.Fire(model_.OnShotRecovery, {shot.OriginPosition, recovered});
    }

    IngameMatchModel& model_;
    const IngameBoostsFacade& boosts_;
    const KickFacade& kicks_;
};

// A boost that gives some health every few seconds of play.
class MatchTeamRegenerationSystem : public MatchRestartable {
public:
    MatchTeamRegenerationSystem(CurrentMatch& match, IngameMatchModel& model, const IngameBoostsFacade& boosts)
        : MatchRestartable(match),
          model_(model),
          boosts_(boosts)
    {
    }
    void Initialize() override
    {
        // This override replaces the inherited one, so the base has to be called for its own
        // set-up to happen.
        MatchRestartable::Initialize();
        model_.TotalTimePassed.Subscribe({this, &MatchTeamRegenerationSystem::Regenerate});
    }

protected:
    // Were the old times kept while the clock starts again from zero, the differences would be
    // negative and hold back healing until play had caught up.
    void Reset() override { lastTimes_.clear(); }

private:
    void Regenerate(const float& time)
    {
        for (auto& team : model_.Teams) {
            auto* boost = boosts_.FindBoost(team.ID, BoostType::Regeneration);
            if (!boost) continue;
            // The first call with the boost only stores the time, so healing starts after a full
            // interval; later calls find the stored value unchanged.
            auto& last = lastTimes_.try_emplace(team.ID, time).first->second;
            if (time - last < boost->ValueOne) continue;
            // Counts from the actual moment, not the planned one: with an interval of 5 seconds,
            // healing at 17.1 puts the next at 22.1 or later.
            last = time;
            // Unlike the shares used by other boosts, this value is a plain amount of health.
            team.Health.ApplyHealing(RoundHealth(boost->ValueTwo));
        }
    }

    IngameMatchModel& model_;
    const IngameBoostsFacade& boosts_;
    std::map<TeamId, float> lastTimes_;  // seconds of play
};

}  // namespace Tarnwick::Pellaro::Ingame
