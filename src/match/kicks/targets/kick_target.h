// Anything that a figure can aim at: a teammate, a point in a goal, a wall.
#pragma once
#include "engine/values/vector.h"
#include "match/records/ids.h"

#include <vector>

namespace Tarnwick::Pellaro::Ingame {

class IngameCharacterFacade;

struct ITarget {
    virtual ~ITarget() = default;
    virtual bool IsActive() const = 0;
    virtual Engine::Vector3 Position() const = 0;
};

class KickTarget : public ITarget {
public:
    bool IsActive() const override { return true; }

    const std::vector<IngameCharacterFacade*>& TargetedBy() const { return targetedBy_; }
    bool IsTargeted() const { return !targetedBy_.empty(); }
    virtual void RegisterInterested(IngameCharacterFacade& character);
    virtual void UnregisterInterested(IngameCharacterFacade& character);

    // Whether the other target lies closer to the direction than this one.
    virtual bool IsComparedTargetBetter(const KickTarget& compared, Engine::Vector3 from, Engine::Vector3 direction) const;

private:
    std::vector<IngameCharacterFacade*> targetedBy_;
};

// A point in a goal.
class IngameGoalKickTarget final : public KickTarget {
public:
    IngameGoalKickTarget(Ingame::TargetId id, Ingame::GoalId goal, bool isMoveable) : id_(id), goal_(goal), isMoveable_(isMoveable) {}

    Ingame::TargetId TargetId() const { return id_; }
    Ingame::GoalId GoalId() const { return goal_; }
    bool IsMoveable() const { return isMoveable_; }  // true for one target of each goal, to which shots fly
    bool IsActive() const override { return isActive_; }
    void SetActive(bool isActive) { isActive_ = isActive; }
    Engine::Vector3 Position() const override { return position_; }
    void SetPosition(Engine::Vector3 position) { position_ = position; }
    bool IsComparedTargetBetter(const KickTarget& compared, Engine::Vector3 from, Engine::Vector3 direction) const override;

private:
    Ingame::TargetId id_;
    Ingame::GoalId goal_;
    bool isMoveable_;
    bool isActive_ = true;
    Engine::Vector3 position_{0};
};

}  // namespace Tarnwick::Pellaro::Ingame
