#include "match/kicks/kick_facade.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Ingame {

void KickFacade::Initialize()
{
    Kernel::Initialize();
    balls_.OnBallCreated().Subscribe({this, &KickFacade::Watch});
}

// Whoever takes a ball, its last kick is over.
void KickFacade::Watch(IngameBallFacade& ball)
{
    ball.HasOwner().Subscribe({watched_, [this, &ball](const bool& hasOwner) {
                                   if (hasOwner) End(ball);
                               }});
}

template <class Record> Record* KickFacade::Register(std::deque<Record>& records, Record record)
{
    auto* ball = record.Ball.Get();
    if (!ball) return nullptr;
    if (ball->Stopped()) {
        Halvene::Log::Error("ball is stopped! kick ignored");
        return nullptr;
    }
    auto changes = ball->Changes();
    Engine::Guarded([&] { End(*ball); });
    if (ball->Changes() != changes) return nullptr;
    record.CreateTime = steps_.Now();
    auto& kept = records.emplace_back(std::move(record));
    live_.push_back({ball, &kept});
    return &kept;
}

void KickFacade::Shoot(ShotData shot)
{
    auto* kicked = Register(shots_, std::move(shot));
    if (kicked && kicked->Ball->Shot(*kicked)) onShot_.Fire(*kicked);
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
    Engine::Guarded([&] { onKick_.Fire(*kicked); });
    if (kicked->Ball && kicked->Ball->Changes() == changes) kicked->Ball->Kick(*kicked);
}

template <class Record> Record* KickFacade::Find(const IngameBallFacade& ball) const
{
    auto found = std::ranges::find_if(live_, [&](auto& kick) { return kick.ball.Get() == &ball; });
    auto* record = found == live_.end() ? nullptr : std::get_if<Record*>(&found->record);
    return record ? *record : nullptr;
}

const ShotData* KickFacade::TryGetShotForBall(const IngameBallFacade& ball) const { return Find<const ShotData>(ball); }
const PassData* KickFacade::TryGetPassForBall(const IngameBallFacade& ball) const { return Find<PassData>(ball); }
const KickData* KickFacade::TryGetKickForBall(const IngameBallFacade& ball) const { return Find<const KickData>(ball); }

const PassData* KickFacade::FindPass(ActorId PassData::* who, ActorId actor) const
{
    for (auto& kick : live_)
        if (auto* pass = std::get_if<PassData*>(&kick.record); pass && kick.ball && **pass.*who == actor) return *pass;
    return nullptr;
}

template <class Record> Record* KickFacade::TakeOut(const IngameBallFacade& ball)
{
    auto* record = Find<Record>(ball);
    if (record) std::erase_if(live_, [&](auto& kick) { return !kick.ball || kick.ball.Get() == &ball; });
    return record;
}

void KickFacade::End(const IngameBallFacade& ball)
{
    TakeOut<const KickData>(ball);
    FinishShot(ball);
    FinishPass(ball, false);
}

void KickFacade::FinishShot(const IngameBallFacade& ball)
{
    if (auto* shot = TakeOut<const ShotData>(ball)) finishedShots_.Add(shot);
}

void KickFacade::FinishPass(const IngameBallFacade& ball, bool success)
{
    auto* pass = TakeOut<PassData>(ball);
    if (!pass) return;
    pass->FinishTime = steps_.Now();
    finishedPasses_.Add(pass);
    if (success) succeedPasses_.Add(pass);
}

void KickFacade::ClearPasses()
{
    std::erase_if(live_, [](auto& kick) { return std::holds_alternative<PassData*>(kick.record); });
}

bool KickFacade::IsReceivedPassesKickOutEnabled() const
{
    return switches_.GetAbBoolValue(RemoteConfig::RemoteConfigKeys::KickOutEnabled, false);
}

float KickFacade::GetShotChance(const ShotData& shot) const { return GetShotChanceWithoutExtraChance(shot); }
float KickFacade::GetShotChanceWithoutExtraChance(const ShotData&) const { return 0.5f; }

}  // namespace Tarnwick::Pellaro::Ingame
