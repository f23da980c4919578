#pragma once
#include "toolkit/storage/save_data.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Whether builds for players have the tools. Nothing in the game turns them on: only the save can.
struct DebugOptionsModel : SaveDataBase, ISaveConsumer<DebugOptionsModel> {
    static constexpr auto SaveKey = "DebugOptionsModel";

    bool DebugOptionsEnabled = false;
#ifdef NDEBUG
    bool isDevelopmentBuild = false;  // never saved
#else
    bool isDevelopmentBuild = true;
#endif

    void Setup(DebugOptionsModel* loaded, DebugOptionsModel& byDefault) override
    {
        DebugOptionsEnabled = (loaded ? *loaded : byDefault).DebugOptionsEnabled;
    }
    FIELDS_OF(SaveDataBase, DebugOptionsModel, DebugOptionsEnabled)
};

}  // namespace Tarnwick::Pellaro::DebugOptions
