#pragma once
#include "toolkit/storage/save_data.h"

namespace Tarnwick::Pellaro::Analytics {

// Counters for analytics, over all runs.
struct AnalyticsModel : SaveDataBase, ISaveConsumer<AnalyticsModel> {
    static constexpr auto SaveKey = "Analytics";

    std::int32_t ChestsOpenedCount = 0;
    std::int32_t NewCharactersCount = 0;
    std::int32_t TeamChangesCount = 0;  // cards that were put into the team

    void Setup(AnalyticsModel* loaded, AnalyticsModel&) override
    {
        if (loaded) *this = *loaded;
    }
    FIELDS_OF(SaveDataBase, AnalyticsModel, ChestsOpenedCount, NewCharactersCount, TeamChangesCount)
};

}  // namespace Tarnwick::Pellaro::Analytics
