// The facade of analytics. A class that reports something subscribes to the feature's events and calls the service:
//
//     analytics_.Service().LogCustomEvent("lootbox_opened", {{"chest_type", id}, {"chest_opened_id", number}});
#pragma once
#include "engine/container/kernel.h"
#include "publisher/analytics/analytics_data_service.h"
#include "publisher/analytics/analytics_service.h"

namespace Tarnwick::Pellaro::Analytics {

class AnalyticsFacade final : public Engine::Kernel {
public:
    AnalyticsFacade(Engine::Container& module, AnalyticsModel& model, AnalyticsService& service, AnalyticsDataService& data,
                    StorageFacade& storage)
        : Kernel(module),
          model_(model),
          service_(service),
          data_(data),
          storage_(storage)
    {
    }
    ~AnalyticsFacade() override { EndTasks(); }
    void Initialize() override { Begin().Forget(); }

    AnalyticsService& Service() { return service_; }
    AnalyticsDataService& Data() { return data_; }  // counters over all runs

private:
    Engine::Task<> Begin()  // the rest of the module waits for the saved counters
    {
        co_await storage_.LoadDataToConsumerAsync(AnalyticsModel::SaveKey, model_, model_, {});
        Kernel::Initialize();
    }

    AnalyticsModel& model_;
    AnalyticsService& service_;
    AnalyticsDataService& data_;
    StorageFacade& storage_;
};

}  // namespace Tarnwick::Pellaro::Analytics
