#pragma once
#include "match_ai/balancing/ai_balancing_facade.h"
#include "match_ai/minds/mind.h"
#include "match_ai/trees/behavior_tree.h"
#include "match_ai/trees/tree_library.h"

namespace Tarnwick::Pellaro::Ingame {

// The mind of one figure. With each match it begins anew, as the figure's create data say.
class AiFacade : public Engine::TaskOwner {
public:
    AiFacade(MatchModules& match, IngameCharacterFacade& character, TreeLibrary& trees, const AiBalancingFacade& balancing);

    // For lessons, which give a figure another behaviour for a while.
    void ReplaceAi(std::shared_ptr<const BehaviourSetup> setup, const AiConfig& config);
    void SetDefaultAi();
    const AiConfig& DefaultConfig() const;  // of the difficulty that its team has in this match
    const AiConfig& CurrentConfig() const { return *mind_.model.AiConfig; }

    const IngameCharacterFacade& Character() const { return mind_.character; }
    const SteeringForces& LastForces() const { return mind_.model.LastForces; }
    std::vector<std::string> Thoughts() const  // names of what it is doing now, for developers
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
    const AiConfigContainer* difficulty_ = nullptr;  // whose rules apply; none in a lesson
    std::shared_ptr<const BehaviourSetup> setup_;
    bool isTreeRead_ = true;            // the next step reads it, since a task of the present tree may have changed the set-up
    std::optional<BehaviorTree> tree_;  // none: the figure stands
};

}  // namespace Tarnwick::Pellaro::Ingame
