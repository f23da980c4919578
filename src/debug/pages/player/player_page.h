#pragma once
#include "backend/backend_facade.h"
#include "data/records/general/messages.h"
#include "debug/pages/debug_page.h"
#include "meta/economy/rewards/rewards_facade.h"
#include "meta/game/states.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Base of the pages that change what the player has. They do so by calling rules, whose errors are logged.
class PlayerPage : public DebugOptionGameStateBase, public Engine::TaskOwner {
public:
    using DebugOptionGameStateBase::DebugOptionGameStateBase;

protected:
    using LockUi = Backend::BackendCallLockUiType;

    using DebugOptionGameStateBase::Button;
    template <class Page> void Button(std::string name, Page* page, Engine::Task<> (Page::*press)(), int order = 0)
    {
        Button(std::move(name), [page, press] { (page->*press)().Forget(); }, order);
    }

    template <class Data = void, class Parameters>
    Engine::Task<Backend::BackendResponse<Data>> Call(std::string function, Parameters parameters, LockUi lock)
    {
        auto* backend = Resolve<Backend::BackendFacade>();
        if (!backend) co_return Backend::BackendResponse<>::Fail("", 0);
        auto answer = co_await backend->CallMethod<Data>(std::move(function), std::move(parameters), lock);
        if (answer.IsError) Halvene::Log::Error(answer.Message.value_or(""));
        co_return answer;
    }
    template <class Parameters> Engine::Task<> Ask(std::string function, Parameters parameters, LockUi lock)  // ignores the answer
    {
        co_await Call(std::move(function), std::move(parameters), lock);
    }
};

// The rewards of a preview. The player does not get them; counters show them until the preview is over.
class PreviewedRewards {
public:
    PreviewedRewards(const Rewards::AllRewardsData& rewards, const std::string& source)
        : facade_(InjectionExtensions::Resolve<Rewards::RewardsFacade>()),
          results_(facade_ ? facade_->ProvideRewards(rewards.PlainRewards, source, Rewards::AccrualType::Earned)
                           : std::vector<Rewards::RewardResult>())
    {
    }
    PreviewedRewards(const PreviewedRewards&) = delete;
    PreviewedRewards& operator=(const PreviewedRewards&) = delete;
    ~PreviewedRewards()
    {
        if (InjectionExtensions::TryGlobalResolve<Rewards::RewardsFacade>() != facade_) return;  // the counters are gone, too
        for (auto& result : results_) result.UnlockVisualQty(true);
    }
    const std::vector<Rewards::RewardResult>& Results() const { return results_; }

private:
    Rewards::RewardsFacade* facade_;
    std::vector<Rewards::RewardResult> results_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
