/*
 * Runs a free game around one ball. OnCreated makes the ball and joins the Teams phase, so Inject
 * must have stored its pointers by then. From there on, Step updates each team's record and
 * selects the holder, else the receiver of a pass, else the nearest figure.
 */
#include "match/teams/kick_about.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

void KickAbout::Inject(MatchTeams& teams, BallsFacade& balls, KickFacade& kicks, MatchSteps& steps, InputFacade& input)
{
    teams_ = &teams;
    balls_ = &balls;
    kicks_ = &kicks;
    steps_ = &steps;
    input_ = &input;
}

void KickAbout::OnCreated()
{
    balls_->CreateBall({});
    steps_->Join(MatchPhase::Teams, {this, &KickAbout::Step});
}

void KickAbout::Step(float)
{
    auto* ball = balls_->TryGetMainBall();
    if (!ball) return;
    for (auto& team : *teams_) {
        auto distance = [&](IngameCharacterFacade* member) {
            // The largest distance ranks goalkeepers and disabled figures behind the others. If
            // nobody else is left, one of them is still chosen.
            if (!member->Enabled() || member->IsGoalie()) return std::numeric_limits<float>::max();
            return glm::distance(member->Position(), ball->Position());
        };
        auto find = [&](auto&& isHe) {
            auto found = std::ranges::find_if(team.members, isHe);
            return found == team.members.end() ? nullptr : *found;
        };
        auto* holder = find([](auto* member) { return member->HasBall().Value(); });
        auto* receiver = find([&](auto* member) { return kicks_->TryGetPassToActor(member->ActorId()); });
        team.isAttacking = holder;
        // Needs at least one member, since the iterator is dereferenced directly.
        team.closestToBall = *std::ranges::min_element(team.members, {}, distance);
        if (team.isAttacking) team.lastTimeHadBall = steps_->Now();
        Select(team, holder ? holder : receiver ? receiver : team.closestToBall);
    }
}

void KickAbout::Select(MatchTeam& team, IngameCharacterFacade* selected)
{
    // LineUp fills in team.selected without calling SetSelected. The second condition lets that
    // first selection through, so that the figure is marked and gets the input.
    if (team.selected == selected && selected->IsSelected().Value()) return;
    if (team.selected) team.selected->SetSelected(false);
    team.selected = selected;
    selected->SetSelected(true);
    // The finger steers the player's team only, so a change in the other team leaves the
    // controller alone.
    if (team.data.IsPlayerTeam) input_->AssignController(selected->InputController());
}

}  // namespace Tarnwick::Pellaro::Ingame
