#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "meta/daily_quests/daily_quest_facade.h"
#include "presentation/localization/label.h"
#include "screens/rewards/flying/flying_rewards_facade.h"

namespace Tarnwick::Pellaro::UI {

// One reward of a quest. It flies from here when the player claims it.
class DailyQuestRewardView final : public Engine::Component {
public:
    void Setup(const Rewards::RewardIcon& icon, int amount);

private:
    Engine::Handle<Engine::Image> _iconImage;
    Engine::Handle<Halvene::UI::Label> _amountText;

public:
    FIELDS(DailyQuestRewardView, _iconImage, _amountText)
};

// A quest in the list: its task, the player's progress and the rewards. The whole row is a button.
class DailyQuestController final : public Engine::Component {
public:
    using Listener = Engine::Action<void(DailyQuestController&)>;

    void Inject(const Rewards::RewardsFacade& rewards, Engine::Optional<FlyingRewardsFacade> flights);
    void OnCreated() override;

    void Setup(DailyQuests::DailyQuest quest, Listener clicked);
    const DailyQuests::DailyQuest& Quest() const { return quest_; }
    Engine::Task<> ShowClaimAsync(std::vector<Rewards::RewardResult> results);  // the rewards fly away, and the row closes
    Engine::Task<> ShowOverAsync(Engine::Object& place);                        // the row grows at this place

private:
    const Rewards::RewardsFacade* rewards_ = nullptr;
    FlyingRewardsFacade* flights_ = nullptr;  // null outside the menu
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
