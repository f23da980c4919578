/*
 * Decides once, after loading the save, whether the tools exist, and then keeps track of which
 * pages suit the game's state.
 */
#include "debug/pages/debug_options_facade.h"

#include "debug/pages/pages.h"

namespace Tarnwick::Pellaro::DebugOptions {

Engine::Task<> DebugOptionsFacade::Begin()
{
    co_await storage_.LoadDataToConsumerAsync(DebugOptionsModel::SaveKey, model_, model_, {});
    storage_.SaveData(DebugOptionsModel::SaveKey, model_);
    // Leaving here keeps pages_ empty, so AreOn stays false and the kernel's own Initialize is not
    // called.
    if (!model_.isDevelopmentBuild && !model_.DebugOptionsEnabled) co_return;
    backend_.AllowDeveloperFunctions();
    for (auto& page : MakePages()) pages_.push_back({std::move(page)});
    game_.ActiveState().Subscribe({this, &DebugOptionsFacade::HandleStateChange}, withCall);
    Kernel::Initialize();
}

std::vector<DebugOptionGameStateBase*> DebugOptionsFacade::PagesNow() const
{
    std::vector<DebugOptionGameStateBase*> there;
    for (auto& entry : pages_)
        if (entry.isThere) there.push_back(entry.page.get());
    return there;
}

void DebugOptionsFacade::HandleStateChange(Halvene::States::IState* const& state)
{
    // No state means that the game is switching: the flags stay as they were for the previous one.
    if (!state) return;
    for (auto& entry : pages_) {
        entry.isThere = entry.page->IsThereIn(*state);
        // Pages hear of the change even when they are not there in the new state.
        Engine::Guarded([&] { entry.page->HandleStateChange(*state); });
    }
}

}  // namespace Tarnwick::Pellaro::DebugOptions
