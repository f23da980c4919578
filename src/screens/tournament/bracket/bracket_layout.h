// The positions of a cup's matches in its tree: one column per round, each match halfway between the two whose winners meet in it.
#pragma once
#include "engine/values/vector.h"
#include "meta/tournament/tournament_data.h"

namespace Tarnwick::Pellaro::UI {

struct TournamentTreeElementData {
    const Tournament::TournamentMatchData* MatchData = nullptr;
    Engine::Vector2 AnchoredPosition{0};   // the middle of its left edge; y is 0 at half the screen's height
    bool IsVisible = true;                 // others are not drawn
    bool HasConnector = false;             // to the previous column
    Engine::Vector2 ConnectorPosition{0};  // also the middle of its left edge
    Engine::Vector2 ConnectorSize{0};
};
using TournamentTreeColumns = std::vector<std::vector<TournamentTreeElementData>>;

struct TournamentTreeLayout {
    float _xOffset = 40;  // of the first column
    float _xSpacing = 110;
    float _ySpacing = 40;    // in the first column
    float _topOffset = 200;  // the largest gap between the ends of the tree and those of the screen
    float _bottomOffset = 200;
    float _visibilityMargin = 400;  // beyond the screen's height
    FIELDS(TournamentTreeLayout, _xOffset, _xSpacing, _ySpacing, _topOffset, _bottomOffset, _visibilityMargin)

    // Returns how far to move the tree up so that the player's match, if there is one, can be seen.
    float DefineTree(TournamentTreeColumns& columns, int playerMatchIndex, Engine::Vector2 elementSize, float height) const;
};

}  // namespace Tarnwick::Pellaro::UI
