#pragma once
#include "debug/samples/reward_forms.h"

namespace Tarnwick::Pellaro {

struct RewardSamples {
    std::vector<Rewards::RewardData> Rewards;
    FIELDS(RewardSamples, Rewards)
};

// Shows rewards side by side, for the sample with all kinds of them.
class RewardShelf final : public Engine::Component {
public:
    void Inject(Rewards::RewardsFacade& rewards) { rewards_ = &rewards; }
    void OnStarted() override
    {
        for (auto& reward : _samples->Rewards) ShowReward(*rewards_, reward, _form, GetObject());
    }

private:
    Rewards::RewardsFacade* rewards_ = nullptr;
    RewardForm _form{};
    std::shared_ptr<RewardSamples> _samples;

public:
    FIELDS(RewardShelf, _form, _samples)
};

}  // namespace Tarnwick::Pellaro
