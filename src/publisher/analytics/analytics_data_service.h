/*
 * Increments one counter of the shared AnalyticsModel, stores the whole model at once and returns
 * the new value.
 */
#pragma once
#include "publisher/analytics/analytics_model.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Analytics {

// auto chests = analytics.Data().Count(&AnalyticsModel::ChestsOpenedCount);  // adds one and returns the new number
class AnalyticsDataService {
public:
    AnalyticsDataService(AnalyticsModel& model, StorageFacade& storage) : model_(model), storage_(storage) {}

    // A counter at 4 becomes 5, is saved, and 5 is returned. Loading replaces the whole model, so
    // a count added before the facade has loaded can be lost.
    std::int32_t Count(std::int32_t AnalyticsModel::* counter)
    {
        ++(model_.*counter);
        storage_.SaveData(AnalyticsModel::SaveKey, model_);
        return model_.*counter;
    }

private:
    AnalyticsModel& model_;
    StorageFacade& storage_;
};

}  // namespace Tarnwick::Pellaro::Analytics
