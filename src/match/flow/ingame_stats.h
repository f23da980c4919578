// How often each figure has done something in a match.
#pragma once
#include "match/kicks/records.h"

#include <algorithm>
#include <vector>

namespace Tarnwick::Pellaro::Ingame {

struct IngameTeamMemberStatCounter {
    Pellaro::TeamId TeamId{};
    Ingame::ActorId ActorId = 0;
    int Count = 0;
};

class IngameStatCounters {
public:
    void Add(const IKickData& kick)
    {
        auto found = std::ranges::find(counters_, kick.KickCharacterId, &IngameTeamMemberStatCounter::ActorId);
        // The iterator is taken anew from insert, as the old one may be invalid once the vector
        // has grown. Count starts at 0, so a figure's first kick gives 1, and the counter keeps
        // the team of that kick.
        if (found == counters_.end()) found = counters_.insert(found, {kick.KickTeamId, kick.KickCharacterId});
        ++found->Count;
    }
    int CountOf(TeamId team) const
    {
        int sum = 0;
        // Counters of the other team add 0: with 2 and 3 for this team and 4 for the other, the
        // sum is 5.
        for (auto& counter : counters_) sum += counter.TeamId == team ? counter.Count : 0;
        return sum;
    }
    const std::vector<IngameTeamMemberStatCounter>& Counters() const { return counters_; }

private:
    std::vector<IngameTeamMemberStatCounter> counters_;
};

struct IngameStats {
    IngameStatCounters CompletedPasses;  // wall passes too
    IngameStatCounters CompletedWallPasses;
    IngameStatCounters KickOuts;
    IngameStatCounters CompletedShots;

    void Clear() { *this = {}; }
};

}  // namespace Tarnwick::Pellaro::Ingame
