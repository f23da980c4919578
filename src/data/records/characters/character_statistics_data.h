// What a character can do on the pitch, as seven numbers.
#pragma once
#include "data/records/general/int_value.h"

#include <array>
#include <string_view>

namespace Tarnwick::BackendModel::Characters {

struct CharacterStatisticsData {
    static constexpr int DefaultStartingStatValue = 10;
    IntValue Sprint{DefaultStartingStatValue};
    IntValue Stamina{DefaultStartingStatValue};
    IntValue Shot{DefaultStartingStatValue};
    IntValue Pass{DefaultStartingStatValue};
    IntValue Tackles{DefaultStartingStatValue};
    IntValue HpBonus;
    IntValue DamageBonus;

    struct NamedStat {
        std::string_view name;  // the name of the perk that raises it
        IntValue& value;
    };
    std::array<NamedStat, 7> AllStats();
    IntValue* FindStat(std::string_view name);

    int GetAllStatsAverage() const;  // truncated towards zero
    void AddStats(const CharacterStatisticsData& data);
    FIELDS(CharacterStatisticsData, Sprint, Stamina, Shot, Pass, Tackles, HpBonus, DamageBonus)
};

}  // namespace Tarnwick::BackendModel::Characters
