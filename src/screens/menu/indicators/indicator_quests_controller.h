#pragma once
#include "meta/daily_quests/daily_quests_facade.h"
#include "screens/common/views/indicator_controller.h"

namespace Tarnwick::Pellaro::UI {

// Shows when a quest is completed and its rewards can be claimed.
class IndicatorQuestsController final : public IndicatorController {
public:
    void Inject(const DailyQuests::DailyQuestsFacade& quests) { quests_ = &quests; }

private:
    void Watch() override { RefreshOn(quests_->OnQuestChanged()); }
    void Refresh() override { View().SetAnimated(quests_->AreQuestsUnlocked() && quests_->HasQuestToClaim()); }

    const DailyQuests::DailyQuestsFacade* quests_ = nullptr;

public:
    FIELDS(IndicatorQuestsController)
};

}  // namespace Tarnwick::Pellaro::UI
