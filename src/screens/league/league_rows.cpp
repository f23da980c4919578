/*
 * Fills one player's row of the league table from prepared data. Setup writes the texts and
 * pictures, lets SetPlace choose between medal and number, and colors the row with the style from
 * GetStyleToUse. Rows come from a pool, so both outcomes of each choice are set and nothing stays
 * from the row's previous player.
 */
#include "screens/league/league_rows.h"

#include "screens/common/texts.h"

namespace Tarnwick::Pellaro::UI {

namespace {
constexpr float scaleOfLocalPlayer = 1.05f;
}

void LeaguePlayerListElementView::Setup(const LeaguePlayerData& player)
{
    _playerIcon->Take("Face", player.Avatar);
    SetPlace(player.Placement);
    _nick->SetTextDirectly(player.Nick);
    _score->SetTextDirectly(std::to_string(player.Score));
    _playerLevelText->SetTextDirectly(LevelText(player.Level));
    auto& style = GetStyleToUse(player.IsLocalPlayer, player.IsPromoted);
    _bgImage->SetSprite(style.Bg);
    _pointsBgImage->SetSprite(style.PointsBg);
    _score->SetColor(style.Score);
    // The 1 for other players undoes the enlargement when a row last showed the local player.
    GetTransform().SetLocalScale(Engine::Vector3(player.IsLocalPlayer ? scaleOfLocalPlayer : 1));
}

// The place must be at least 1. With three medals, place 3 takes _medals[2] and place 4 reads
// "4.".
void LeaguePlayerListElementView::SetPlace(int place)
{
    bool hasMedal = place <= std::ssize(_medals);
    _placementIcon->GetObject().SetActive(hasMedal);
    _placementText->GetObject().SetActive(!hasMedal);
    if (hasMedal) _placementIcon->SetSprite(_medals[static_cast<std::size_t>(place - 1)]);
    else _placementText->SetText("{0}.", place);
}

// Being the local player outranks promotion, so the player's own row looks the same on both sides
// of the line.
const LeaguePlayerListElementView::Style& LeaguePlayerListElementView::GetStyleToUse(bool isLocalPlayer, bool isPromoted) const
{
    if (isLocalPlayer) return _localPlayerStyle;
    return isPromoted ? _promotedPlayerStyle : _notPromotedPlayerStyle;
}

}  // namespace Tarnwick::Pellaro::UI
