// How a character behaves on the pitch when nobody steers it: its behaviour trees, and the cells of the pitch where it plays.
#pragma once
#include "engine/description/fields.h"

#include <compare>
#include <string>
#include <vector>

namespace Tarnwick::Pellaro {

// The trees are files below assets/.
struct BehaviourSetup {
    struct NamedTree {
        std::string Variable;  // of the main tree
        std::string Tree;

        auto operator<=>(const NamedTree&) const = default;
        FIELDS(NamedTree, Variable, Tree)
    };
    std::string MainTree;
    std::vector<NamedTree> BehaviourTrees;

    auto operator<=>(const BehaviourSetup&) const = default;
    FIELDS(BehaviourSetup, MainTree, BehaviourTrees)
};

// A cell of the pitch, counted from the corner to the left of the team's own goal.
struct CellAddress {
    int Column = 0;
    int Row = 0;

    auto operator<=>(const CellAddress&) const = default;
    FIELDS(CellAddress, Column, Row)
};

// All cells are counted from the team's own goal.
struct AiPitchGridPositions {
    CellAddress DefaultDefencePosition;
    CellAddress DefaultAttackWithoutBallPosition;
    std::vector<std::vector<CellAddress>> AttackWithoutBallRelations;  // overrides the default, by row and column of the steered teammate
    CellAddress WithBallOffset{0, 2};                                  // how far ahead the character runs with the ball

    FIELDS(AiPitchGridPositions, DefaultDefencePosition, DefaultAttackWithoutBallPosition, AttackWithoutBallRelations, WithBallOffset)
};

}  // namespace Tarnwick::Pellaro
