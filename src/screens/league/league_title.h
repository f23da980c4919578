#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/league/league_facade.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// Shows a league's badge, and its name in the league's color.
inline void ShowLeague(const League::LeagueFacade& leagues, const std::string& id, Engine::Image& badge, Halvene::UI::Label& name)
{
    auto& look = leagues.GetLeagueSetting(id);
    badge.SetSprite(look.Badge);
    name.SetText(leagues.GetLeagueData(id).Name);
    name.SetColor(look.LeagueColor);
}

}  // namespace Tarnwick::Pellaro::UI
