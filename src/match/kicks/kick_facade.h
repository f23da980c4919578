// Every kick of a match: it makes the ball fly and keeps the record. A ball has at most one live record, of its last kick. Records of
// passes and shots stay valid as long as the pitch is there.
#pragma once
#include "engine/container/kernel.h"
#include "match/ball/balls_facade.h"
#include "toolkit/observable/observable_list.h"

#include <deque>

namespace Tarnwick::Pellaro::Ingame {

class KickFacade : public Engine::Kernel {
public:
    KickFacade(Engine::Container& module, MatchSteps& steps, BallsFacade& balls) : Kernel(module), steps_(steps), balls_(balls) {}

    void Shoot(ShotData shot);
    void Pass(PassData pass);
    void Kick(KickData kick);
    IReadOnlyObservableEvent<ShotData>& OnShot() const { return onShot_; }  // the ball is already on its way
    IReadOnlyObservableEvent<PassData>& OnPass() const { return onPass_; }  // the same
    IReadOnlyObservableEvent<KickData>& OnKick() const { return onKick_; }  // just before it moves

    // None when the last kick of the ball was another one, or is over.
    const ShotData* TryGetShotForBall(const IngameBallFacade& ball) const;
    const PassData* TryGetPassForBall(const IngameBallFacade& ball) const;
    const KickData* TryGetKickForBall(const IngameBallFacade& ball) const;
    const PassData* TryGetPassToActor(ActorId actor) const;
    const PassData* TryGetPassFromActor(ActorId actor) const;

    void FinishShot(const IngameBallFacade& ball);
    void FinishPass(const IngameBallFacade& ball, bool success);
    void FinishKick(const IngameBallFacade& ball);
    void ClearPasses();                                                                           // forgets those on their way
    IReadOnlyObservableList<const PassData*>& FinishedPasses() const { return finishedPasses_; }  // in the order of their end
    IReadOnlyObservableList<const PassData*>& SucceedPasses() const { return succeedPasses_; }
    IReadOnlyObservableList<const ShotData*>& FinishedShots() const { return finishedShots_; }

    // How likely a shot would score, from 0 to 1; the second one without what helps this shooter.
    float GetShotChance(const ShotData& shot) const;
    float GetShotChanceWithoutExtraChance(const ShotData& shot) const;

    bool IsReceivedPassesKickOutEnabled() const { return false; }
    bool IsConeShotSystemEnabled() const { return false; }

    void Initialize() override;
    void Dispose() override;

private:
    template <class Record> const Record* Register(std::deque<Record>& records, std::vector<Record*>& live, Record record);
    void Forget(IngameBallFacade& ball);

    MatchSteps& steps_;
    BallsFacade& balls_;
    std::deque<ShotData> shots_;
    std::deque<PassData> passes_;
    std::vector<ShotData*> liveShots_;
    std::vector<PassData*> livePasses_;
    std::vector<KickData> liveKicks_;
    ObservableEvent<ShotData> onShot_;
    ObservableEvent<PassData> onPass_;
    ObservableEvent<KickData> onKick_;
    ObservableList<const PassData*> finishedPasses_, succeedPasses_;
    ObservableList<const ShotData*> finishedShots_;
};

}  // namespace Tarnwick::Pellaro::Ingame
