#pragma once
#include "match_ai/balancing/ai_balancing_facade.h"
#include "match_ai/minds/mind.h"
#include "match_ai/trees/behavior_tree.h"
#include "match_ai/trees/tree_library.h"

namespace Tarnwick::Pellaro::Ingame {

// The mind of one figure. Each match resets it to what the figure's create data say.
class AiFacade : public Engine::TaskOwner {
public:
    AiFacade(MatchModules& match, IngameCharacterFacade& character, TreeLibrary& trees, const AiBalancingFacade& balancing);

    // Lets a lesson change the figure's behaviour for a while.
    void ReplaceAi(std::shared_ptr<const BehaviourSetup> setup, const AiConfig& config);
    void SetDefaultAi();
    const AiConfig& DefaultConfig() const;  // that of its team's difficulty in this match
    const AiConfig& CurrentConfig() const { return *mind_.model.AiConfig; }

    const IngameCharacterFacade& Character() const { return mind_.character; }
    const SteeringForces& LastForces() const { return mind_.model.LastForces; }
    std::vector<std::string> Thoughts() const  // names of its running trees and tasks, for developers
    {
        return tree_ ? tree_->NamesOfRunning() : std::vector<std::string>();
    }

    void Step();

private:
    void ReadTree();
    void TakeBall(bool hasBall);

    Mind mind_;
    TreeLibrary& trees_;
    const AiBalancingFacade& balancing_;
    const AiConfigContainer* difficulty_ = nullptr;  // its rules may change the configuration; null in a lesson
    std::shared_ptr<const BehaviourSetup> setup_;
    bool isTreeRead_ = true;            // if false, the next step reads it: a task of the running tree may have changed the set-up
    std::optional<BehaviorTree> tree_;  // empty: the figure stands still
};

}  // namespace Tarnwick::Pellaro::Ingame
