/*
 * Runs one figure's behaviour tree once a step and swaps its set-up. A swap only stores the new
 * set-up; the next Step stops the old tree and reads the new one, then clears the forces and
 * updates the tree. The difficulty's rules come last, so a configuration they choose serves the
 * tree from the following step.
 */
#include "match_ai/minds/ai_facade.h"

#include "framework/log/log.h"
#include "match_ai/steering/position_forces.h"

namespace Tarnwick::Pellaro::Ingame {

AiFacade::AiFacade(MatchModules& match, IngameCharacterFacade& character, TreeLibrary& trees, const AiBalancingFacade& balancing)
    : mind_(match, character),
      trees_(trees),
      balancing_(balancing)
{
    character.CreateData().Subscribe({this, &AiFacade::SetDefaultAi}, withCall);
    character.HasBall().Subscribe({this, &AiFacade::TakeBall});
}

void AiFacade::ReplaceAi(std::shared_ptr<const BehaviourSetup> setup, const AiConfig& config)
{
    // Only the address is kept, so the configuration must live as long as it is in use here.
    mind_.model.AiConfig = &config;
    difficulty_ = nullptr;
    setup_ = std::move(setup);
    isTreeRead_ = false;
}

void AiFacade::SetDefaultAi()
{
    auto& data = mind_.character.CreateData().Value();
    ReplaceAi(data.InitData->BehaviourSetup, DefaultConfig());
    // Has to follow ReplaceAi, which clears it.
    difficulty_ = balancing_.FindContainer(data.AiConfigContainerName);
}

const AiConfig& AiFacade::DefaultConfig() const
{
    auto name = mind_.character.CreateData().Value().AiConfigContainerName;
    if (auto* container = balancing_.FindContainer(name)) return *container->DefaultConfig;
    Halvene::Log::ErrorFormat("There is no difficulty {0}", std::string(name));
    return balancing_.BaseConfig();
}

void AiFacade::Step()
{
    if (!isTreeRead_) ReadTree();
    mind_.model.CurrentForces.Clear();
    mind_.model.LastForces.Clear();
    if (tree_) tree_->Update(mind_);
    if (auto* rule = difficulty_ ? difficulty_->TryGetBestSetup(*mind_.match.state) : nullptr) mind_.model.AiConfig = rule->Config;
}

void AiFacade::ReadTree()
{
    isTreeRead_ = true;
    if (tree_) tree_->Stop(mind_);
    tree_.reset();
    // Otherwise a figure left without a tree could keep its last direction.
    mind_.character.InputController().SetDirection({});
    auto plan = setup_ ? trees_.TryRead(*setup_) : nullptr;
    if (!plan) return;
    // Replaces what the old tree's tasks had set, and has to happen before the plan is moved away.
    mind_.variables = plan->variables;
    tree_.emplace(std::move(plan));
}

void AiFacade::TakeBall(bool hasBall)
{
    if (hasBall) mind_.model.WithBallCell = FindWithBallCell(mind_);
}

}  // namespace Tarnwick::Pellaro::Ingame
