#include "match/kicks/kick_facade.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
const IKickData& RecordOf(const IKickData& kick) { return kick; }
const IKickData& RecordOf(const IKickData* kick) { return *kick; }
auto IsOf(const IngameBallFacade& ball)
{
    return [&ball](auto& kick) { return RecordOf(kick).Ball.Get() == &ball; };
}
template <class Live> const IKickData* FindRecord(const Live& live, const IngameBallFacade& ball)
{
    auto found = std::ranges::find_if(live, IsOf(ball));
    return found == live.end() ? nullptr : &RecordOf(*found);
}
}  // namespace

void KickFacade::Initialize()
{
    Kernel::Initialize();
    balls_.OnBallDestroyRequest().Subscribe({this, &KickFacade::Forget});
}

void KickFacade::Dispose()
{
    balls_.OnBallDestroyRequest().Unsubscribe({this, &KickFacade::Forget});
    Kernel::Dispose();
}

void KickFacade::Forget(IngameBallFacade& ball)
{
    std::erase_if(liveShots_, IsOf(ball));
    std::erase_if(livePasses_, IsOf(ball));
    std::erase_if(liveKicks_, IsOf(ball));
}

template <class Record> const Record* KickFacade::Register(std::deque<Record>& records, std::vector<Record*>& live, Record record)
{
    record.CreateTime = steps_.Now();
    live.push_back(&records.emplace_back(std::move(record)));
    return live.back();
}

void KickFacade::Shoot(ShotData shot)
{
    if (!shot.Ball) return;
    auto& ball = *shot.Ball;
    Forget(ball);
    auto* kicked = Register(shots_, liveShots_, std::move(shot));
    ball.Shot(*kicked);
    onShot_.Fire(*kicked);
}

void KickFacade::Pass(PassData pass)
{
    if (!pass.Ball) return;
    auto& ball = *pass.Ball;
    Forget(ball);
    auto* kicked = Register(passes_, livePasses_, std::move(pass));
    ball.Kick(*kicked);
    onPass_.Fire(*kicked);
}

void KickFacade::Kick(KickData kick)
{
    if (!kick.Ball) return;
    auto& ball = *kick.Ball;
    Forget(ball);
    kick.CreateTime = steps_.Now();
    liveKicks_.push_back(kick);
    onKick_.Fire(kick);
    if (kick.Ball) ball.Kick(kick);
}

const ShotData* KickFacade::TryGetShotForBall(const IngameBallFacade& ball) const
{
    return static_cast<const ShotData*>(FindRecord(liveShots_, ball));
}
const PassData* KickFacade::TryGetPassForBall(const IngameBallFacade& ball) const
{
    return static_cast<const PassData*>(FindRecord(livePasses_, ball));
}
const KickData* KickFacade::TryGetKickForBall(const IngameBallFacade& ball) const
{
    return static_cast<const KickData*>(FindRecord(liveKicks_, ball));
}

const PassData* KickFacade::TryGetPassToActor(ActorId actor) const
{
    auto found = std::ranges::find(livePasses_, actor, &PassData::TargetCharacter);
    return found == livePasses_.end() ? nullptr : *found;
}
const PassData* KickFacade::TryGetPassFromActor(ActorId actor) const
{
    auto found = std::ranges::find(livePasses_, actor, &PassData::KickCharacterId);
    return found == livePasses_.end() ? nullptr : *found;
}

void KickFacade::FinishShot(const IngameBallFacade& ball)
{
    auto* shot = TryGetShotForBall(ball);
    std::erase(liveShots_, shot);
    if (shot) finishedShots_.Add(shot);
}

void KickFacade::FinishPass(const IngameBallFacade& ball, bool success)
{
    auto found = std::ranges::find_if(livePasses_, IsOf(ball));
    if (found == livePasses_.end()) return;
    auto* pass = *found;
    livePasses_.erase(found);
    pass->FinishTime = steps_.Now();
    finishedPasses_.Add(pass);
    if (success) succeedPasses_.Add(pass);
}

void KickFacade::FinishKick(const IngameBallFacade& ball) { std::erase_if(liveKicks_, IsOf(ball)); }
void KickFacade::ClearPasses() { livePasses_.clear(); }

float KickFacade::GetShotChance(const ShotData& shot) const { return GetShotChanceWithoutExtraChance(shot); }
float KickFacade::GetShotChanceWithoutExtraChance(const ShotData&) const { return 0.5f; }

}  // namespace Tarnwick::Pellaro::Ingame
