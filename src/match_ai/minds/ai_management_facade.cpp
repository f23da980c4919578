/*
 * Creates a mind for each figure of the match, finds it again by the figure's address, and steps
 * all minds in the Minds phase.
 */
#include "match_ai/minds/ai_management_facade.h"

namespace Tarnwick::Pellaro::Ingame {

void AiManagementFacade::Initialize()
{
    Kernel::Initialize();
    match_.characters.ForEachCharacter({this, &AiManagementFacade::Add});
    match_.steps.Join(MatchPhase::Minds, {this, &AiManagementFacade::Step});
}

AiFacade& AiManagementFacade::GetAi(const IngameCharacterFacade& character) const
{
    auto found = std::ranges::find(minds_, &character, [](auto& mind) { return &mind->Character(); });
    if (found == minds_.end()) throw std::out_of_range("this figure has no mind");
    return **found;
}

void AiManagementFacade::Add(IngameCharacterFacade* const& character)
{
    // Held by pointer, so that a mind, which subscribes with its own address, stays in place when
    // the list grows.
    minds_.push_back(std::make_unique<AiFacade>(match_, *character, trees_, balancing_));
}

void AiManagementFacade::Step(float)
{
    isBackwards_ = !isBackwards_;  // so that no team always decides first
    // With three minds the order is 2, 1, 0 in one step and 0, 1, 2 in the next.
    for (std::size_t i = 0, count = minds_.size(); i < count; ++i)
        Engine::Guarded([&] { minds_[isBackwards_ ? count - 1 - i : i]->Step(); });
}

}  // namespace Tarnwick::Pellaro::Ingame
