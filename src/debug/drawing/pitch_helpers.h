// Sets up a situation on the pitch: an object at a place of it, a ball where an object stands, a match that nobody steers.
#pragma once
#include "engine/objects/component.h"
#include "engine/objects/object.h"
#include "match/ball/balls_facade.h"
#include "match/records/match_teams.h"

namespace Tarnwick::Pellaro::DebugDrawing {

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
    void Inject(Ingame::MatchTeams& teams) { teams_ = &teams; }
    void OnUpdate() override  // each match sets its teams up anew
    {
        for (auto& team : *teams_) team.data.IsPlayerTeam = false;
    }

private:
    Ingame::MatchTeams* teams_ = nullptr;

public:
    FIELDS(ComputerPlaysBoth)
};

}  // namespace Tarnwick::Pellaro::DebugDrawing
