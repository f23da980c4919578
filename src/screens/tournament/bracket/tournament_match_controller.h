#pragma once
#include "engine/flows/completion.h"
#include "screens/tournament/bracket/tournament_competitor_controller.h"

namespace Tarnwick::Pellaro::UI {

// A match in a cup's tree: its first team above, the second one below.
class TournamentMatchController final : public Engine::Component {
public:
    void Setup(const Tournament::TournamentMatchData& match)
    {
        match_ = match;
        _topCompetitor->Setup(match.TeamOne);
        _bottomCompetitor->Setup(match.TeamTwo);
    }
    void ShowDefeatedTeam() { (match_.Winner == match_.TeamOne ? _bottomCompetitor : _topCompetitor)->SetDefeated(); }
    // Only for a match with the player.
    bool IsPlayerOnTop() const { return match_.TeamOne->IsPlayer; }
    TournamentCompetitorController& Player() { return IsPlayerOnTop() ? *_topCompetitor : *_bottomCompetitor; }

    // Hides everybody but the player until the search animation finds them.
    void HideOthers()
    {
        for (auto* other : Others()) other->SetEmpty();
    }
    Engine::Task<> DoSearchAnimation()
    {
        std::vector<Engine::Task<>> searches;
        for (auto* other : Others()) searches.push_back(other->PlaySearchAnimation());
        return Engine::WhenAll(std::move(searches));
    }

private:
    std::vector<TournamentCompetitorController*> Others() const
    {
        std::vector<TournamentCompetitorController*> others;
        if (!match_.TeamOne->IsPlayer) others.push_back(&*_topCompetitor);
        if (!match_.TeamTwo->IsPlayer) others.push_back(&*_bottomCompetitor);
        return others;
    }

    Tournament::TournamentMatchData match_;
    Engine::Handle<TournamentCompetitorController> _topCompetitor, _bottomCompetitor;

public:
    FIELDS(TournamentMatchController, _topCompetitor, _bottomCompetitor)
};

}  // namespace Tarnwick::Pellaro::UI
