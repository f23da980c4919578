#include "app/matches.h"

#include "app/game.h"
#include "app/mind_stand_ins.h"
#include "app/stand_ins.h"
#include "app/stepped_world.h"
#include "engine/scenes/scenes.h"
#include "match/character/team_members.h"
#include "match/flow/ingame_match_facade.h"
#include "match/kicks/kick_facade.h"
#include "match_ai/balancing/ai_balancing_facade.h"

#include <fmt/format.h>

#include <bit>
#include <ctime>

namespace App {

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;

namespace {
constexpr double longestMatch = 600;  // seconds on the match's clock; a longer one has got stuck
constexpr int tournamentIndex = 10;   // a cup in which no team is helped any more and all kinds of kicks are known

struct Tally {
    std::array<int, 2> goals{};  // of the first and of the second team
    std::array<int, 2> wins{};
    int shots = 0, saves = 0, passes = 0, arrivedPasses = 0, tackles = 0;
    int steps = 0, stepsWithBall = 0, stepsOfFirstTeam = 0;
    int longestUntouched = 0;  // steps

    void Add(const Tally& other)
    {
        for (int team : {0, 1}) goals[team] += other.goals[team], wins[team] += other.wins[team];
        shots += other.shots, saves += other.saves, passes += other.passes, arrivedPasses += other.arrivedPasses;
        tackles += other.tackles;
        steps += other.steps, stepsWithBall += other.stepsWithBall, stepsOfFirstTeam += other.stepsOfFirstTeam;
        longestUntouched = std::max(longestUntouched, other.longestUntouched);
    }
    // Pass 1 for a single match or the number of matches for averages: 150 goals in 100 matches
    // print as 1.5. The longest untouched time is a maximum and is not divided by it, but
    // converted from steps at 60 a second, so 150 steps print as 2.5 s.
    std::string Describe(double matches) const
    {
        auto each = [&](int number) { return number / matches; };
        // Gives 0 if the whole is 0, so a match without shots does not divide by zero; 3 goals
        // from 12 shots give 25.
        auto share = [](int part, int whole) { return whole > 0 ? 100.0 * part / whole : 0; };
        return fmt::format(
            "goals {:.3g} ({:.3g} to {:.3g}), shots {:.3g} ({:.0f} % scored), saves {:.3g}, passes {:.3g} ({:.0f} % arrived), "
            "tackles {:.3g}, possession {:.0f} %, ball untouched for {:.1f} s at most",
            each(goals[0] + goals[1]), each(goals[0]), each(goals[1]), each(shots), share(goals[0] + goals[1], shots), each(saves),
            each(passes), share(arrivedPasses, passes), each(tackles), share(stepsOfFirstTeam, stepsWithBall), longestUntouched / 60.0);
    }
};

// Counts what happens on a pitch.
class Watch : public Engine::TaskOwner {
public:
    explicit Watch(Engine::Container& pitch)
        : teams_(pitch.Resolve<MatchTeams>()),
          balls_(pitch.Resolve<BallsFacade>()),
          rules_(pitch.Resolve<IngameMatchFacade>()),
          steps_(pitch.Resolve<MatchSteps>())
    {
        auto& kicks = pitch.Resolve<KickFacade>();
        kicks.OnShot().Subscribe({watched_, [this](const ShotData&) { ++tally_.shots; }});
        // A finished shot marks the step, and a kick by a keeper later in the same step then
        // counts as a save.
        kicks.FinishedShots().SubscribeAdd({watched_, [this](const ShotData* const&) { isShotOver_ = true; }});
        kicks.OnKick().Subscribe(
            {watched_, [this](const KickData& kick) { tally_.saves += isShotOver_ && IsKeeper(kick.KickCharacterId); }});
        kicks.OnPass().Subscribe({watched_, [this](const PassData&) { ++tally_.passes; }});
        kicks.SucceedPasses().SubscribeAdd({watched_, [this](const PassData* const&) { ++tally_.arrivedPasses; }});
        rules_.OnScored().Subscribe({watched_, [this](const TeamId& team) { ++tally_.goals[team == TeamId::TeamA ? 0 : 1]; }});
        for (auto& team : teams_)
            for (auto* member : team.members) member->OnSuccessfulTacklePerformed().Subscribe({watched_, [this] { ++tally_.tackles; }});
    }

    void RunStep()
    {
        // Cleared before the step runs, so that a shot which ended in an earlier one does not turn
        // a keeper's later kick into a save.
        isShotOver_ = false;
        steps_.Run();
        // The step may have ended play. What the callbacks counted during it stays, but it adds
        // nothing to the step counts.
        if (!rules_.IsGameInProgress().Value()) return;
        ++tally_.steps;
        auto* ball = balls_.TryGetMainBall();
        // A free ball counts as touched when its number of changes differs from the last one seen.
        // While somebody has the ball, the condition stops before the exchange and `changes_`
        // keeps its old value.
        bool isTouched = !ball || ball->HasOwner().Value() || std::exchange(changes_, ball->Changes()) != ball->Changes();
        untouched_ = isTouched ? 0 : untouched_ + 1;
        tally_.longestUntouched = std::max(tally_.longestUntouched, untouched_);
        // A step in which nobody carries the ball counts for neither team, so possession is a
        // share of the carried steps.
        for (auto& team : teams_)
            if (FindCarrier(team)) {
                ++tally_.stepsWithBall;
                tally_.stepsOfFirstTeam += team.data.ID == TeamId::TeamA;
            }
    }
    Tally Take() { return std::exchange(tally_, {}); }

    // Equal for matches that took the same course.
    std::uint32_t GetHash() const
    {
        std::uint32_t hash = 2166136261;
        // Multiplying by an odd number loses nothing, so a change to a single one of the numbers,
        // even in its last bit, gives a different hash.
        auto add = [&](float number) { hash = (hash ^ std::bit_cast<std::uint32_t>(number)) * 16777619; };
        for (auto& team : teams_)
            for (auto* member : team.members) add(member->Position().x), add(member->Position().z);
        add(rules_.TotalTimePassed().Value());
        return hash;
    }

private:
    bool IsKeeper(ActorId actor) const
    {
        return std::ranges::any_of(teams_, [=](auto& team) {
            return std::ranges::any_of(team.members, [=](auto* member) { return member->ActorId() == actor && member->IsGoalie(); });
        });
    }

    MatchTeams& teams_;
    BallsFacade& balls_;
    IngameMatchFacade& rules_;
    MatchSteps& steps_;
    Tally tally_;
    unsigned changes_ = 0;
    int untouched_ = 0;
    bool isShotOver_ = false;  // in this step
    // Declared last, so it is destroyed first, while the counters that the callbacks write to
    // still exist.
    Engine::Subscriptions watched_;
};

std::shared_ptr<const IngameInitData> Pair(IngameInitData data, const std::array<std::string, 2>& difficulties)
{
    data.ForcePlayerTeamStart = false;
    for (std::size_t team : {0, 1}) data.TeamsData[team].ConfigContainerName = difficulties[team];
    return std::make_shared<IngameInitData>(std::move(data));
}
}  // namespace

void PlayMatches(int count, const std::array<std::string, 2>& difficulties, int seed)
{
    UnattendedWorld stepped;
    auto& scenes = stepped.world.scenes;
    auto& project = scenes.ProjectContainer();
    BindStandIns(project);
    BindMindStandIns(project);
    project.Resolve<StandIns::RemoteSwitches>().on.erase(RemoteConfig::RemoteConfigKeys::OneLifeMode);  // matches begin with full health
    project.Resolve<StandIns::IngameTournamentFacade>().isCurrentRoundFinal = true;                     // the next match is started below
    auto& match = project.Resolve<CurrentMatch>();
    match.data = Pair(*match.data, difficulties);
    match.tournamentIndex = tournamentIndex;
    match.playedMatches = tournamentIndex;
    for (auto* skill : {"sliding_tackle", "one_touch", "wall_pass", "super_shot"}) match.skills[skill] = nullptr;
    for (auto loading = scenes.Load("ComputerMatch"); !loading.IsCompleted();) stepped.Step();

    auto& pitch = scenes.Find("ComputerMatch")->GetContainer();
    for (auto& difficulty : difficulties) pitch.Resolve<AiBalancingFacade>().GetContainer(difficulty);  // throws if there is none
    auto& steps = pitch.Resolve<MatchSteps>();
    auto& rules = pitch.Resolve<IngameMatchFacade>();
    for (auto& team : pitch.Resolve<MatchTeams>()) team.data.IsPlayerTeam = false;  // no team is favoured
    Watch watch(pitch);
    Tally all;
    auto begin = std::clock();  // processor time, whatever else the machine does
    double beginOfAll = steps.Now();
    for (int number = 1; number <= count; ++number) {
        // Each match gets a seed of its own: match 3 with seed 1 and match 1 with seed 3 both use
        // 4. The cast comes before the addition, so the sum cannot overflow an int.
        steps.Random().Seed(static_cast<std::uint64_t>(seed) + number);
        match.OnEnterToIngame.Fire();
        for (double end = steps.Now() + longestMatch; !rules.IsGameFinished().Value();) {
            if (steps.Now() > end) throw std::runtime_error(fmt::format("match {} does not end", number));
            if (rules.IsGameInProgress().Value()) watch.RunStep();
            else stepped.Step();  // delays between the stretches of play run on the world's clock
            // Nobody is there to answer an offer of extra time, so it is declined on each pass
            // instead of when it is made.
            rules.HandleExtraTimeGrantDecision(false);
        }
        auto result = rules.GetMatchResult().Result;
        auto tally = watch.Take();
        // A win counts for the first team and a defeat for the second. Another result counts for
        // neither, so the two sums can stay below the number of matches.
        tally.wins = {result == MatchResult::Win, result == MatchResult::Lose};
        // The hash reads where the figures stand now, so it has to be taken before the next match
        // moves them.
        fmt::print("{:3} {} after {:.0f} s: {}, hash {:08x}\n", number, Engine::TextOf(result), rules.TotalTimePassed().Value(),
                   tally.Describe(1), watch.GetHash());
        all.Add(tally);
    }
    double duration = static_cast<double>(std::clock() - begin) / CLOCKS_PER_SEC;
    fmt::print("{} matches, {} won and {} lost by the first team: {}, {:.0f} times real time\n", count, all.wins[0], all.wins[1],
               all.Describe(count), (steps.Now() - beginOfAll) / duration);
}

}  // namespace App
