#pragma once
#include "meta/economy/rewards/rewards_facade.h"

namespace Tarnwick::Pellaro {

enum class RewardForm { Simple, Offer, SeasonPass, Token, Card };
ENUMERATORS(RewardForm, Simple, Offer, SeasonPass, Token, Card)

struct RewardSamples {
    std::vector<BackendModel::Rewards::RewardData> Rewards;
    FIELDS(RewardSamples, Rewards)
};

// Shows rewards side by side, as the game does: for the sample of all kinds.
class RewardShelf final : public Engine::Component {
public:
    void Inject(Rewards::RewardsFacade& rewards) { rewards_ = &rewards; }
    void OnStarted() override;

private:
    Engine::Object* GetView(const BackendModel::Rewards::RewardData& data);

    Rewards::RewardsFacade* rewards_ = nullptr;
    RewardForm _form{};
    std::shared_ptr<RewardSamples> _samples;

public:
    FIELDS(RewardShelf, _form, _samples)
};

}  // namespace Tarnwick::Pellaro
