// Components that set up a situation on the pitch: an object at a given place, a ball at an object, a match without a player, a figure that
// keeps facing the ball.
#pragma once
#include "engine/objects/component.h"
#include "engine/objects/object.h"
#include "engine/window/input.h"
#include "match/ball/balls_facade.h"
#include "match/character/ingame_character_facade.h"
#include "match/records/match_steps.h"
#include "match/records/match_teams.h"

namespace Tarnwick::Pellaro {

class PitchPositionHelper final : public Engine::Component {
public:
    void Inject(const Ingame::PitchFacade& pitch) { pitch_ = &pitch; }
    void OnStarted() override { GetTransform().SetPosition(pitch_->GetWorldPoseFromNormalized(_normalizedPosition)); }

private:
    const Ingame::PitchFacade* pitch_ = nullptr;
    Engine::Vector2 _normalizedPosition{0.5f};  // 0 to 1 across and along

public:
    FIELDS(PitchPositionHelper, _normalizedPosition)
};

class Debug_BallCreator final : public Engine::Component {
public:
    void Inject(Ingame::BallsFacade& balls) { balls_ = &balls; }
    void OnUpdate() override
    {
        if (!std::exchange(isCreated_, true)) balls_->CreateBall(GetTransform().Position());
    }

private:
    Ingame::BallsFacade* balls_ = nullptr;
    bool isCreated_ = false;

public:
    FIELDS(Debug_BallCreator)
};

class ComputerPlaysBoth final : public Engine::Component {
public:
    void Inject(Ingame::MatchTeams& teams)
    {
        for (auto& team : teams) team.data.IsPlayerTeam = false;  // before their figures enter the pitch
    }
    FIELDS(ComputerPlaysBoth)
};

// The key A toggles whether the figure that the player steers keeps facing the ball.
class Debug_IngameCharacterLockRunSystem final : public Engine::Component {
public:
    void Inject(Ingame::MatchSteps& steps, Ingame::MatchTeams& teams, Ingame::BallsFacade& balls)
    {
        steps_ = &steps;
        teams_ = &teams;
        balls_ = &balls;
    }
    void OnEnabled() override { steps_->Join(Ingame::MatchPhase::Touch, {enabled_, this, &Debug_IngameCharacterLockRunSystem::Step}); }
    void OnDisabled() override { enabled_.End(); }
    void OnUpdate() override { isLocked_ ^= Engine::Input::Current().WentDown(Engine::Key{'a'}); }

private:
    void Step(float)
    {
        auto* ball = balls_->TryGetMainBall();
        for (auto& team : *teams_)
            if (ball && team.selected && team.data.IsPlayerTeam) {
                team.selected->SetFocusTarget(ball);
                team.selected->InputController().SetFocusLock(isLocked_);
            }
    }

    Ingame::MatchSteps* steps_ = nullptr;
    Ingame::MatchTeams* teams_ = nullptr;
    Ingame::BallsFacade* balls_ = nullptr;
    Engine::Subscriptions enabled_;
    bool isLocked_ = false;

public:
    FIELDS(Debug_IngameCharacterLockRunSystem)
};

}  // namespace Tarnwick::Pellaro
