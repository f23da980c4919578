// What a game model that outlives the run is made of. A model may be its own record and consumer:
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

// A record can be made without arguments, and its field list says what is saved.
struct SaveDataBase {
    virtual ~SaveDataBase() = default;
    std::int32_t SaveVersion = 0;  // that was current when it was saved
    FIELDS(SaveDataBase, SaveVersion)
};

template <class T> struct ISaveConsumer {
    virtual ~ISaveConsumer() = default;
    virtual void Setup(T* loaded, T& defaultValue) = 0;  // none when nothing is stored; the loaded record may be emptied
    virtual void Migrate(T*) {}                          // before that, when nothing or another version is stored
};

}  // namespace Tarnwick
