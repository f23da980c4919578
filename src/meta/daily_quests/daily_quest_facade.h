#pragma once
#include "data/records/daily_quests/daily_quests_balancing.h"
#include "engine/time/clock.h"

#include <memory>

namespace Tarnwick::Pellaro::DailyQuests {

using BackendModel::DailyQuests::DailyQuestBalancingData;
using BackendModel::DailyQuests::DailyQuestDifficulty;
using BackendModel::DailyQuests::DailyQuestType;

// One quest that the player has.
class DailyQuestFacade {
public:
    DailyQuestFacade(const DailyQuestBalancingData& data, std::string displayName) : data_(data), displayName_(std::move(displayName)) {}

    int Id() const { return data_.Id; }
    int Goal() const { return data_.Goal; }
    DailyQuestDifficulty Difficulty() const { return data_.Difficulty; }
    const std::vector<BackendModel::Rewards::RewardData>& Rewards() const { return data_.Rewards; }

    // What to do; Goal is how often. Show it with SetText(quest.DisplayName(), quest.Parameter()).
    const std::string& DisplayName() const { return displayName_; }
    int Parameter() const { return data_.Parameter; }

    int Progress() const { return progress_; }  // can exceed the goal
    bool IsCompleted() const { return progress_ >= Goal(); }
    bool IsOpen(Engine::Ticks now) const { return now >= unlockTicks_; }  // until then, the player doesn't see it

    void Update(int progress, Engine::Ticks unlockTicks)
    {
        progress_ = progress;
        unlockTicks_ = unlockTicks;
    }

private:
    const DailyQuestBalancingData data_;
    const std::string displayName_;
    int progress_ = 0;
    Engine::Ticks unlockTicks_ = 0;
};

// Stays valid, unchanged, after the player no longer has the quest.
using DailyQuest = std::shared_ptr<const DailyQuestFacade>;

}  // namespace Tarnwick::Pellaro::DailyQuests
