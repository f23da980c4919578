/*
 * Registers kicks, sets their balls moving and keeps track of how each one ends. Shoot, Pass and
 * Kick go through Register, which ends the ball's previous kick and adds the new record to
 * `live_`. Taking the ball, kicking it again or an explicit Finish call removes that entry, while
 * the record itself stays in its deque. Subscribers may use the ball while they are being told, so
 * the code compares its change count before and after and gives way if it differs.
 */
#include "match/kicks/kick_facade.h"

#include "framework/log/log.h"
#include "match/character/ingame_character_facade.h"
#include "match/character/team_members.h"
#include "match/pitch/goals/ingame_goals_facade.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
IKickData& KickOf(IKickData& record) { return record; }
// A shot is wrapped together with the keeper's decision; this overload lets Register treat it like
// the other records.
IKickData& KickOf(SaveShotData& record) { return record.ShotData; }
}  // namespace

void KickFacade::Initialize()
{
    Kernel::Initialize();
    balls_.OnBallCreated().Subscribe({this, &KickFacade::Watch});
}

// Taking a ball ends its last kick.
void KickFacade::Watch(IngameBallFacade& ball)
{
    ball.HasOwner().Subscribe({watched_, [this, &ball](const bool& hasOwner) {
                                   // Only gaining an owner ends a kick; a ball that is let go
                                   // keeps whatever record it has.
                                   if (hasOwner) End(ball);
                               }});
}

template <class Record> Record* KickFacade::Register(std::deque<Record>& records, Record record)
{
    auto* ball = KickOf(record).Ball.Get();
    if (!ball) return nullptr;
    if (ball->Stopped()) {
        Halvene::Log::Error("ball is stopped! kick ignored");
        return nullptr;
    }
    auto changes = ball->Changes();
    // Ending the old kick tells subscribers, and one of them may kick the ball again. The count
    // then differs and the new kick is given up, which keeps a ball from having two live records.
    Engine::Guarded([&] { End(*ball); });
    if (ball->Changes() != changes) return nullptr;
    KickOf(record).CreateTime = steps_.Now();
    // Adding at the end of a deque leaves its elements where they are, so the pointers in `live_`
    // and in the finished lists stay valid.
    auto& kept = records.emplace_back(std::move(record));
    live_.push_back({ball, &kept});
    return &kept;
}

void KickFacade::Shoot(ShotData shot)
{
    auto* kicked = Register(shots_, {false, std::move(shot)});
    if (!kicked) return;
    // Comes before the ball moves and before the event, so that subscribers already find the
    // decision in the record.
    Judge(*kicked);
    if (kicked->ShotData.Ball->Shot(kicked->ShotData)) onShot_.Fire(kicked->ShotData);
}

void KickFacade::Judge(SaveShotData& shot)
{
    auto* goal = goals_->GetGoalForTarget(shot.ShotData.TargetId);
    auto* keeper = goal ? FindGoalkeeper(teams_.Get(goal->TeamId())) : nullptr;
    if (!keeper) Halvene::Log::Info("No goalie on the pitch!");
    // Decided once per shot and stored. No goal for the target, no keeper or a disabled one means
    // no save, and the shot service is then not asked.
    shot.Save = keeper && keeper->Enabled() && shotService_.ShouldSave(shot.ShotData);
    if (shot.Save) shotService_.IncrementChanceAfterFailedShot(shot.ShotData);
}

const SaveShotData* KickFacade::TryGetShotToSave(GoalId goal) const
{
    // Goes from newest to oldest, so the latest shot at this goal wins; destroyed and stopped
    // balls are passed over.
    for (auto kick = live_.rbegin(); kick != live_.rend(); ++kick) {
        auto* shot = std::get_if<SaveShotData*>(&kick->record);
        if (!shot || !kick->ball || kick->ball->Stopped()) continue;
        auto* target = goals_->GetGoalTarget((*shot)->ShotData.TargetId);
        if (target && target->GoalId() == goal) return *shot;
    }
    return nullptr;
}

void KickFacade::Pass(PassData pass)
{
    auto* kicked = Register(passes_, std::move(pass));
    if (kicked && kicked->Ball->Kick(*kicked)) onPass_.Fire(*kicked);
}

void KickFacade::Kick(KickData kick)
{
    auto* kicked = Register(kicks_, std::move(kick));
    if (!kicked) return;
    auto changes = kicked->Ball->Changes();
    // Subscribers hear of the kick while the ball is still in place. If one of them destroys or
    // uses it, the check below leaves the ball alone.
    Engine::Guarded([&] { onKick_.Fire(*kicked); });
    if (kicked->Ball && kicked->Ball->Changes() == changes) kicked->Ball->Kick(*kicked);
}

template <class Record> Record* KickFacade::Find(const IngameBallFacade& ball) const
{
    auto found = std::ranges::find_if(live_, [&](auto& kick) { return kick.ball.Get() == &ball; });
    // The first entry found is enough, as a ball has one at most. If that is a kick of another
    // kind, the result is null.
    auto* record = found == live_.end() ? nullptr : std::get_if<Record*>(&found->record);
    return record ? *record : nullptr;
}

const ShotData* KickFacade::TryGetShotForBall(const IngameBallFacade& ball) const
{
    auto* shot = Find<SaveShotData>(ball);
    return shot ? &shot->ShotData : nullptr;
}
const PassData* KickFacade::TryGetPassForBall(const IngameBallFacade& ball) const { return Find<PassData>(ball); }
const KickData* KickFacade::TryGetKickForBall(const IngameBallFacade& ball) const { return Find<const KickData>(ball); }

// `who` selects the field to compare, so one search serves both passer and receiver. With several
// matches, the one registered first is returned.
const PassData* KickFacade::FindPass(ActorId PassData::* who, ActorId actor) const
{
    for (auto& kick : live_)
        if (auto* pass = std::get_if<PassData*>(&kick.record); pass && kick.ball && **pass.*who == actor) return *pass;
    return nullptr;
}

template <class Record> Record* KickFacade::TakeOut(const IngameBallFacade& ball)
{
    auto* record = Find<Record>(ball);
    // Removes just the live entry, so the returned record can still be used. Entries of destroyed
    // balls are swept out on the same occasion.
    if (record) std::erase_if(live_, [&](auto& kick) { return !kick.ball || kick.ball.Get() == &ball; });
    return record;
}

// At most one of the three calls finds a record. A pass still live at this point counts as failed,
// so a success has to be reported through FinishPass before the ball gets an owner.
void KickFacade::End(const IngameBallFacade& ball)
{
    TakeOut<const KickData>(ball);
    FinishShot(ball);
    FinishPass(ball, false);
}

void KickFacade::FinishShot(const IngameBallFacade& ball)
{
    if (auto* shot = TakeOut<SaveShotData>(ball)) Engine::Guarded([&] { finishedShots_.Add(&shot->ShotData); });
}

void KickFacade::FinishPass(const IngameBallFacade& ball, bool success)
{
    auto* pass = TakeOut<PassData>(ball);
    if (!pass) return;
    // Set before the lists are told, because HasFinishedPassWithinTimeWindow relies on it and on
    // the list being ordered by it.
    pass->FinishTime = steps_.Now();
    Engine::Guarded([&] { finishedPasses_.Add(pass); });
    if (success) Engine::Guarded([&] { succeedPasses_.Add(pass); });
}

bool KickFacade::HasFinishedPassWithinTimeWindow(ActorId receiver, float seconds) const
{
    // Searches backwards and stops at the first pass that is too old. At time 10 with a window of
    // 0.1, one that ended at 9.95 is looked at and one from 9.8 ends the search. Failed passes
    // count too.
    for (auto i = finishedPasses_.Count(); i-- > 0 && steps_.Now() <= finishedPasses_[i]->FinishTime + seconds;)
        if (finishedPasses_[i]->TargetCharacter == receiver) return true;
    return false;
}

void KickFacade::ClearPasses()
{
    // These passes get no finish time and do not appear in the finished lists.
    std::erase_if(live_, [](auto& kick) { return std::holds_alternative<PassData*>(kick.record); });
}

bool KickFacade::IsReceivedPassesKickOutEnabled() const
{
    return switches_.GetAbBoolValue(RemoteConfig::RemoteConfigKeys::KickOutEnabled, false);
}

}  // namespace Tarnwick::Pellaro::Ingame
