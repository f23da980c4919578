#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "meta/daily_quests/daily_quest_facade.h"
#include "presentation/localization/label.h"
#include "screens/rewards/flying/flying_rewards_facade.h"

namespace Tarnwick::Pellaro::UI {

// One of the rewards of a quest. It flies from here.
class DailyQuestRewardView final : public Engine::Component {
public:
    void Setup(const Rewards::RewardIcon& icon, int amount);

private:
    Engine::Handle<Engine::Image> _iconImage;
    Engine::Handle<Halvene::UI::Label> _amountText;

public:
    FIELDS(DailyQuestRewardView, _iconImage, _amountText)
};

// A quest in the list: what is to be done, how far the player is, and what it brings. All of it can be pressed.
class DailyQuestController final : public Engine::Component {
public:
    using Listener = Engine::Action<void(DailyQuestController&)>;

    void Inject(const Rewards::RewardsFacade& rewards, Engine::Optional<FlyingRewardsFacade> flights);
    void OnCreated() override;

    void Setup(DailyQuests::DailyQuest quest, Listener clicked);
    const DailyQuests::DailyQuest& Quest() const { return quest_; }
    Engine::Task<> ShowClaimAsync(std::vector<Rewards::RewardResult> results);  // they fly away, and it closes
    Engine::Task<> ShowOverAsync(Engine::Object& place);                        // grows there

private:
    const Rewards::RewardsFacade* rewards_ = nullptr;
    FlyingRewardsFacade* flights_ = nullptr;  // none outside of the menu
    DailyQuests::DailyQuest quest_;
    Listener clicked_;

    Engine::Handle<Engine::Button> _button;
    Engine::Handle<Halvene::UI::Label> _descriptionText, _progressNumberText, _goalNumberText;
    Engine::Handle<Engine::Image> _progressBarImage;
    Engine::Handle<Engine::Object> _difficultyIndicator;
    std::vector<Engine::Handle<DailyQuestRewardView>> _rewardViews;
    Engine::Handle<Engine::Animation> _animation;

public:
    FIELDS(DailyQuestController, _button, _descriptionText, _progressNumberText, _goalNumberText, _progressBarImage, _difficultyIndicator,
           _rewardViews, _animation)
};

}  // namespace Tarnwick::Pellaro::UI
