/*
 * Creates a figure for each character in the match data and enters it in its team's record. Inject
 * must run before OnCreated, which uses the stored pointers.
 */
#include "match/teams/line_up.h"

namespace Tarnwick::Pellaro::Ingame {

void LineUp::Inject(CurrentMatch& match, MatchTeams& teams, IngameCharactersFacade& characters)
{
    match_ = &match;
    teams_ = &teams;
    characters_ = &characters;
}

void LineUp::OnCreated()
{
    for (auto& data : match_->data->TeamsData) {
        auto& team = teams_->Get(data.TeamId);
        // Must stay a reference: InitData gets the address of this entry, and a copy would be gone
        // after the iteration.
        for (auto& member : data.Characters)
            team.members.push_back(&characters_->CreateCharacter({.TeamData = team.data,
                                                                  .Match = match_->data,
                                                                  .InitData = &member,
                                                                  .AiConfigContainerName = data.ConfigContainerName,
                                                                  .ActorId = characters_->NewActorId()}));
        // The last character listed becomes the hero and the first selection, so each team needs
        // at least one.
        team.hero = team.selected = team.members.back();
    }
}

}  // namespace Tarnwick::Pellaro::Ingame
