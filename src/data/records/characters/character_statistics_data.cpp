#include "data/records/characters/character_statistics_data.h"

namespace Tarnwick::BackendModel::Characters {

std::array<CharacterStatisticsData::NamedStat, 7> CharacterStatisticsData::AllStats()
{
    return {{{"Sprint", Sprint},
             {"Stamina", Stamina},
             {"Shot", Shot},
             {"Pass", Pass},
             {"Tackles", Tackles},
             {"HpBonus", HpBonus},
             {"DamageBonus", DamageBonus}}};
}

IntValue* CharacterStatisticsData::FindStat(std::string_view name)
{
    for (auto& stat : AllStats())
        if (stat.name == name) return &stat.value;
    return nullptr;
}

int CharacterStatisticsData::GetAllStatsAverage() const
{
    return (Sprint.Value + Stamina.Value + Shot.Value + Pass.Value + Tackles.Value + HpBonus.Value + DamageBonus.Value) / 7;
}

void CharacterStatisticsData::AddStats(const CharacterStatisticsData& data)
{
    Engine::ForEachField(*this, [&](auto& field, IntValue& stat) { stat.Value += (data.*(field.member)).Value; });
}

}  // namespace Tarnwick::BackendModel::Characters
