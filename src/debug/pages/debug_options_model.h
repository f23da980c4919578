#pragma once
#include "toolkit/storage/save_data.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Whether the tools are there in what players get. Nothing in the game turns them on: that is up to the save.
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
