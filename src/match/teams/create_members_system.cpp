/*
 * Builds the line-ups for a match and reuses the figures of earlier ones. Reset hands each team
 * its data, then one BringOn empties the team's record and the other fills it, figure by figure.
 */
#include "match/teams/create_members_system.h"

#include "match/character/team_members.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameTeamCreateMembersSystem::Reset()
{
    for (auto& team : teams_.Teams()) {
        team.SetInitData({match_.data, match_.data->FindTeam(team.TeamId())});
        BringOn(records_.Get(team.TeamId()), team);
    }
}

void IngameTeamCreateMembersSystem::BringOn(MatchTeam& team, const IngameTeamFacade& facade)
{
    // Figures whose position is not in the new line-up stay in the list, disabled, for a later
    // match.
    for (auto* member : team.members) member->SetEnable(false);
    Select(team, nullptr);
    MakeHero(team, nullptr);
    // Resets everything but the data and the members, including the count of passes and the time
    // of the last ball.
    team = {.data = team.data, .members = std::move(team.members)};
    auto* data = facade.TeamInitData().Value().get();
    if (!data) return;
    for (auto& member : data->Characters)
        BringOn(team, {.TeamData = team.data,
                       .Match = match_.data,
                       .InitData = &member,
                       .AiConfigContainerName = data->ConfigContainerName,
                       .ActorId = characters_.NewActorId(),
                       .DamageProvider = &facade});
}

void IngameTeamCreateMembersSystem::BringOn(MatchTeam& team, const IngameCharacterCreateData& data)
{
    // Positions must be unique within a team, or two entries would share one figure.
    auto found = std::ranges::find(team.members, data.CharacterPosition(), &IngameCharacterFacade::PitchPosition);
    auto* member = found == team.members.end() ? team.members.emplace_back(&characters_.CreateCharacter(data)) : *found;
    member->SetCreateData(data);
    member->SetEnable(true);
    if (data.CharacterPosition() == match_.data->PositionControlledByPlayer) MakeHero(team, member);
}

}  // namespace Tarnwick::Pellaro::Ingame
