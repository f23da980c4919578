// Base classes for game models that are kept between runs. A model can be its own record and consumer:
//
//     struct TeamModel : SaveDataBase, ISaveConsumer<TeamModel> {
//         std::vector<TeamSlot> TeamSlots;
//         void Setup(TeamModel* loaded, TeamModel&) override
//         {
//             if (loaded) TeamSlots = std::move(loaded->TeamSlots);
//         }
//         FIELDS_OF(SaveDataBase, TeamModel, TeamSlots)
//     };
//     storage.LoadDataToConsumer("TeamModel", model, model);
//     storage.SaveData("TeamModel", model);
#pragma once
#include "engine/description/fields.h"

#include <cstdint>

namespace Tarnwick {

// A record must be default-constructible. Its field list says what is saved.
struct SaveDataBase {
    virtual ~SaveDataBase() = default;
    std::int32_t SaveVersion = 0;  // the version that was current when it was saved
    FIELDS(SaveDataBase, SaveVersion)
};

template <class T> struct ISaveConsumer {
    virtual ~ISaveConsumer() = default;
    virtual void Setup(T* loaded, T& defaultValue) = 0;  // `loaded` is null if nothing is stored, and may be moved from
    virtual void Migrate(T*) {}                          // called before Setup if nothing or another version is stored
};

}  // namespace Tarnwick
