// Performs and records every kick of a match. A ball has at most one live record, that of its last kick, until somebody takes it or kicks
// it again. Records stay valid as long as the pitch exists.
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

    // If a subscriber to these events does something else with the ball, that takes precedence over the kick.
    void Shoot(ShotData shot);
    void Pass(PassData pass);
    void Kick(KickData kick);
    IReadOnlyObservableEvent<ShotData>& OnShot() const { return onShot_; }  // the ball is already on its way
    IReadOnlyObservableEvent<PassData>& OnPass() const { return onPass_; }  // the same
    IReadOnlyObservableEvent<KickData>& OnKick() const { return onKick_; }  // just before it moves

    // Null if the ball's last kick was of another kind, or is over.
    const ShotData* TryGetShotForBall(const IngameBallFacade& ball) const;
    const PassData* TryGetPassForBall(const IngameBallFacade& ball) const;
    const KickData* TryGetKickForBall(const IngameBallFacade& ball) const;
    const PassData* TryGetPassToActor(ActorId actor) const { return FindPass(&PassData::TargetCharacter, actor); }
    const PassData* TryGetPassFromActor(ActorId actor) const { return FindPass(&PassData::KickCharacterId, actor); }

    // What the keeper of a goal has to do about the latest shot at it, while that is on its way. Each shot has its own record.
    const SaveShotData* TryGetShotToSave(GoalId goal) const;

    void FinishShot(const IngameBallFacade& ball);
    void FinishPass(const IngameBallFacade& ball, bool success);
    bool HasFinishedPassWithinTimeWindow(ActorId receiver, float seconds) const;                  // one meant for the receiver
    void ClearPasses();                                                                           // forgets passes that are on their way
    IReadOnlyObservableList<const PassData*>& FinishedPasses() const { return finishedPasses_; }  // in the order in which they ended
    IReadOnlyObservableList<const PassData*>& SucceedPasses() const { return succeedPasses_; }
    IReadOnlyObservableList<const ShotData*>& FinishedShots() const { return finishedShots_; }

    // How likely the shot is to score, from 0 to 1; the second function leaves out what helps this shooter.
    float GetShotChance(const ShotData& shot) const { return shotService_.GetShotChance(shot); }
    float GetShotChanceWithoutExtraChance(const ShotData& shot) const { return shotService_.GetShotChanceWithoutExtraChance(shot); }

    // Whether a receiver with an opponent nearby kicks a pass away instead of taking it.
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
    std::vector<LiveKick> live_;  // at most one per ball; those of destroyed balls are over
    Engine::Subscriptions watched_;
    ObservableEvent<ShotData> onShot_;
    ObservableEvent<PassData> onPass_;
    ObservableEvent<KickData> onKick_;
    ObservableList<const PassData*> finishedPasses_, succeedPasses_;
    ObservableList<const ShotData*> finishedShots_;
};

}  // namespace Tarnwick::Pellaro::Ingame
