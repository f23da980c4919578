// Boosts that act when a figure takes the ball, or could.
#pragma once
#include "match/character/ingame_character_facade.h"
#include "match/character/team_members.h"
#include "match/character/triggers.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

// Lets a figure take balls from further away once its team has the magnet boost.
class ActorSetMagnetTriggerSystem : public Engine::IInitializable {
public:
    ActorSetMagnetTriggerSystem(IngameCharacterModel& model, IngameBoostsFacade& boosts, ActorMagnetCatchBallTriggerProxy& magnet)
        : model_(model),
          boosts_(boosts),
          magnet_(magnet)
    {
    }
    // Setup takes nothing from the event, so it does not matter which team or boost was added.
    void Initialize() override { boosts_.OnNewBoostAdded().Subscribe({this, &ActorSetMagnetTriggerSystem::Setup}, withCall); }

private:
    // Can run repeatedly with the same outcome, since it looks up the boost of its own team each
    // time.
    void Setup()
    {
        auto* boost = boosts_.FindBoost(model_.TeamData().ID, BoostType::Magnet);
        // ValueOne is the trigger's size; AthleteBallControlSystem reads ValueTwo of the same
        // boost as a speed limit. The size is set first, so that the trigger does not become
        // active with an old one.
        if (boost) magnet_.SetSize(boost->ValueOne);
        magnet_.SetActive(boost);
    }

    IngameCharacterModel& model_;
    IngameBoostsFacade& boosts_;
    ActorMagnetCatchBallTriggerProxy& magnet_;
};

// Pushes nearby opponents away when the figure takes the ball.
class ActorPushOnBallControlSystem : public Engine::IInitializable {
public:
    ActorPushOnBallControlSystem(IngameCharacterModel& model, IngameCharacterView& view, IngameBoostsFacade& boosts, MatchTeams& teams,
                                 const AthleteSharedSettings& settings)
        : model_(model),
          view_(view),
          boosts_(boosts),
          teams_(teams),
          settings_(settings.PushOnBallControlSettings)
    {
    }
    void Initialize() override { model_.BallData.HasBall.Subscribe({this, &ActorPushOnBallControlSystem::Push}); }

private:
    // Called when the ball is lost as well as when it is taken, hence the check of hasBall. The
    // boost is looked up at that moment, so a new one works from the next ball taken.
    void Push(const bool& hasBall)
    {
        auto team = model_.TeamData().ID;
        if (!hasBall || !boosts_.FindBoost(team, BoostType::ReceivingPush)) return;
        for (auto* opponent : teams_.Opponent(team).members) {
            // Points from the figure to the opponent, so the push drives it outwards. Its length
            // is the distance; an opponent exactly at Range is still pushed.
            auto way = opponent->Position() - view_.Position();
            if (!IsFieldPlayer(*opponent) || glm::length(way) > settings_.Range) continue;
            // Normalized, so that all are pushed with the same Velocity, however near they stand.
            auto direction = ZtoY(Normalized(way));
            opponent->Push({.Velocity = settings_.Velocity, .Direction = direction, .LeftDuration = settings_.Duration});
        }
        // Fires once for each ball taken with the boost, even if no opponent was in range.
        model_.OnPushBack.Fire();
    }

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
    IngameBoostsFacade& boosts_;
    MatchTeams& teams_;
    const AthletePushOnBallControlSettings& settings_;
};

}  // namespace Tarnwick::Pellaro::Ingame
