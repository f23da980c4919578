/*
 * Finds the special members of a team and changes who is selected or the hero. The finders walk
 * the member list in its order, and the setters keep the team's pointer and the figures' own flags
 * in step.
 */
#include "match/character/team_members.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

IngameCharacterFacade* FindCarrier(const MatchTeam& team)
{
    auto carrier = std::ranges::find_if(team.members, [](auto* member) { return member->HasBall().Value(); });
    return carrier == team.members.end() ? nullptr : *carrier;
}

IngameCharacterFacade* FindGoalkeeper(const MatchTeam& team)
{
    IngameCharacterFacade* found = nullptr;
    // A keeper found earlier is replaced only while it is disabled. With A disabled and B and C
    // enabled the result is B; if all are disabled, it is the last one.
    for (auto* member : team.members)
        if (member->IsGoalie() && (!found || !found->Enabled())) found = member;
    return found;
}

bool IsLeftAloneWithBall(const IngameCharacterFacade& carrier, double now)
{
    constexpr double patience = 2;  // seconds
    // Both times must exceed the limit: after 5 seconds of rest, a ball received 1 second ago
    // still gives false.
    return carrier.TeamData().IsPlayerTeam && carrier.Model().InRestElapsedTime > patience &&
           now - carrier.ReceiveBallTime().Value() > patience;
}

void Select(MatchTeam& team, IngameCharacterFacade* figure)
{
    if (team.selected == figure) return;
    // The team already points to the new figure when the former one is told.
    if (auto* former = std::exchange(team.selected, figure)) former->SetSelected(false);
    if (figure) figure->SetSelected(true);
}

void MakeHero(MatchTeam& team, IngameCharacterFacade* figure)
{
    if (team.hero == figure) return;
    if (auto* former = std::exchange(team.hero, figure)) former->SetIsHero(false);
    if (figure) figure->SetIsHero(true);
}

}  // namespace Tarnwick::Pellaro::Ingame
