// Every kick of a match: it makes the ball fly and keeps the record. A ball has at most one live record, of its last kick, until somebody
// takes it or kicks it again. Records stay valid as long as the pitch is there.
#pragma once
#include "backend/remote_switches.h"
#include "engine/container/kernel.h"
#include "match/ball/balls_facade.h"
#include "match/kicks/shots/ingame_shot_service.h"
#include "toolkit/observable/observable_list.h"

#include <deque>
#include <variant>

namespace Tarnwick::Pellaro::Ingame {

class KickFacade : public Engine::Kernel {
public:
    KickFacade(Engine::Container& module, MatchSteps& steps, BallsFacade& balls, MatchTeams& teams, IngameShotService& shotService,
               Engine::Lazy<IngameGoalsFacade> goals, const RemoteConfig::IRemoteSwitches& switches)
        : Kernel(module),
          steps_(steps),
          balls_(balls),
          teams_(teams),
          shotService_(shotService),
          goals_(goals),
          switches_(switches)
    {
    }

    // When a subscriber of these events does something else with the ball, that takes precedence over the kick.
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
    const PassData* TryGetPassToActor(ActorId actor) const { return FindPass(&PassData::TargetCharacter, actor); }
    const PassData* TryGetPassFromActor(ActorId actor) const { return FindPass(&PassData::KickCharacterId, actor); }

    // What the keeper of a goal has to do about the latest shot at it, while that is on its way. Another shot is another record.
    const SaveShotData* TryGetShotToSave(GoalId goal) const;

    void FinishShot(const IngameBallFacade& ball);
    void FinishPass(const IngameBallFacade& ball, bool success);
    bool HasFinishedPassWithinTimeWindow(ActorId receiver, float seconds) const;                  // that was meant for him
    void ClearPasses();                                                                           // forgets those on their way
    IReadOnlyObservableList<const PassData*>& FinishedPasses() const { return finishedPasses_; }  // in the order of their end
    IReadOnlyObservableList<const PassData*>& SucceedPasses() const { return succeedPasses_; }
    IReadOnlyObservableList<const ShotData*>& FinishedShots() const { return finishedShots_; }

    // How likely a shot would score, from 0 to 1; the second one without what helps this shooter.
    float GetShotChance(const ShotData& shot) const { return shotService_.GetShotChance(shot); }
    float GetShotChanceWithoutExtraChance(const ShotData& shot) const { return shotService_.GetShotChanceWithoutExtraChance(shot); }

    // Whether an opponent who is near makes a man kick a pass away instead of taking it.
    bool IsReceivedPassesKickOutEnabled() const;

    void Initialize() override;

private:
    struct LiveKick {
        Engine::Handle<IngameBallFacade> ball;
        std::variant<SaveShotData*, PassData*, const KickData*> record;
    };

    template <class Record> Record* Find(const IngameBallFacade& ball) const;
    const PassData* FindPass(ActorId PassData::* who, ActorId actor) const;
    template <class Record> Record* Register(std::deque<Record>& records, Record record);
    template <class Record> Record* TakeOut(const IngameBallFacade& ball);
    void Judge(SaveShotData& shot);
    void End(const IngameBallFacade& ball);
    void Watch(IngameBallFacade& ball);

    MatchSteps& steps_;
    BallsFacade& balls_;
    MatchTeams& teams_;
    IngameShotService& shotService_;
    Engine::Lazy<IngameGoalsFacade> goals_;
    const RemoteConfig::IRemoteSwitches& switches_;
    std::deque<SaveShotData> shots_;
    std::deque<PassData> passes_;
    std::deque<KickData> kicks_;
    std::vector<LiveKick> live_;  // one for each ball at most; those of destroyed balls are over
    Engine::Subscriptions watched_;
    ObservableEvent<ShotData> onShot_;
    ObservableEvent<PassData> onPass_;
    ObservableEvent<KickData> onKick_;
    ObservableList<const PassData*> finishedPasses_, succeedPasses_;
    ObservableList<const ShotData*> finishedShots_;
};

}  // namespace Tarnwick::Pellaro::Ingame
