// Where the matches of a cup stand in its tree: a column for each round, each match half way between the two whose winners it brings
// together.
#pragma once
#include "engine/values/vector.h"
#include "meta/tournament/tournament_data.h"

namespace Tarnwick::Pellaro::UI {

struct TournamentTreeElementData {
    const Tournament::TournamentMatchData* MatchData = nullptr;
    Engine::Vector2 AnchoredPosition{0};   // of its left edge, half way up; 0 is the middle of the screen's height
    bool IsVisible = true;                 // others need no picture
    bool HasConnector = false;             // from the column before
    Engine::Vector2 ConnectorPosition{0};  // the same point of that
    Engine::Vector2 ConnectorSize{0};
};
using TournamentTreeColumns = std::vector<std::vector<TournamentTreeElementData>>;

struct TournamentTreeLayout {
    float _xOffset = 40;  // of the first column
    float _xSpacing = 110;
    float _ySpacing = 40;    // in the first column
    float _topOffset = 200;  // at most so far from its ends to those of the screen
    float _bottomOffset = 200;
    float _visibilityMargin = 400;  // beyond the screen's height
    FIELDS(TournamentTreeLayout, _xOffset, _xSpacing, _ySpacing, _topOffset, _bottomOffset, _visibilityMargin)

    // Answers how far the tree is to be moved up, so that the player's match, if there is one, can be seen.
    float DefineTree(TournamentTreeColumns& columns, int playerMatchIndex, Engine::Vector2 elementSize, float height) const;
};

}  // namespace Tarnwick::Pellaro::UI
