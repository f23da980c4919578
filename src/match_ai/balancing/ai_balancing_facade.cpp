/*
 * Turns the balancing tables into ready configurations and containers, all within the constructor.
 * The base configuration comes first, then each container row creates the configurations it names
 * through CreateConfig, which reuses those that exist. Containers point into configs_, and later
 * calls only look things up by name. Wrong names in the tables are logged and passed over, whereas
 * asking for a missing container or configuration by reference throws.
 */
#include "match_ai/balancing/ai_balancing_facade.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Ingame {

using Halvene::Log;

// Needed only during construction; afterwards the facade works with the results alone.
struct AiBalancingFacade::Tables {
    AiConfigBalancingProvider forces;
    AiSetupBalancingProvider setups;
};

namespace {
constexpr std::string_view mustScore = "_mustScore";

// The transparent std::less<> lets find take a string_view without building a string.
template <class Entry> const Entry& Get(const std::map<std::string, Entry, std::less<>>& entries, std::string_view name)
{
    auto found = entries.find(name);
    if (found == entries.end()) throw std::out_of_range(fmt::format("there is no {} {}", Engine::FullName<Entry>(), name));
    return found->second;
}

IngameAiStats ConvertToIngameAiStats(const AiSetupRawData& row)
{
    IngameAiStats stats;
    for (auto& stat : row.AiStats.AiStats) {
        // Stats are matched to fields by name. The cast is unchecked, so each field that a table
        // can name must be a float. Stats that the row doesn't mention keep their defaults.
        auto* field = Engine::TypeOf<IngameAiStats>().FindField(stat.Name);
        if (field) *static_cast<float*>(field->in(&stats)) = stat.Value;
        else Log::ErrorFormat("{0}: there is no AI stat {1}", row.Name, stat.Name);
    }
    return stats;
}

std::vector<AiConfigCondition> CreateConditions(const ConditionsRawData& row)
{
    std::vector<AiConfigCondition> conditions;
    for (auto& condition : row.Conditions) {
        // The text must be the name of an enumerator. An unknown one is logged and left out, and
        // the rest of the row still counts.
        auto type = Engine::EnumeratorNamed<AiConfigCondition::Type>(condition.Condition);
        if (type) conditions.push_back({*type, static_cast<float>(condition.Value)});
        else Log::Error("Not supported condition " + condition.Condition);
    }
    return conditions;
}
}  // namespace

AiBalancingFacade::AiBalancingFacade(Engine::Container& module, const BalancingFacade& balancing)
    : Kernel(module),
      general_(balancing.GetBalancing<GeneralSettingsProvider>())
{
    Tables tables{balancing.GetBalancing<AiConfigBalancingProvider>(), balancing.GetBalancing<AiSetupBalancingProvider>()};
    auto& setups = tables.setups.Data();
    // Must be ready before the containers, since CreateConfig falls back on its stats. They come
    // from the first set-up in the table, or are the defaults if the table is empty.
    baseConfig_ = AiConfig("Base", setups.empty() ? IngameAiStats() : ConvertToIngameAiStats(setups.front()), tables.forces.Data());
    // If two rows share a name, the later one replaces the earlier.
    for (auto& row : balancing.GetBalancing<AiDifficultyContainerBalancingProvider>())
        containers_.insert_or_assign(row.Name, CreateContainer(row, tables));
}

const AiConfigContainer* AiBalancingFacade::FindContainer(std::string_view name) const
{
    auto found = containers_.find(name);
    return found == containers_.end() ? nullptr : &found->second;
}

const AiConfigContainer& AiBalancingFacade::GetContainer(std::string_view name) const { return Get(containers_, name); }

const AiConfig& AiBalancingFacade::GetConfig(std::string_view name) const { return Get(configs_, name); }

// The suffix "_mustScore" gives the set-up named before it the highest extra chance to score.
const AiConfig& AiBalancingFacade::CreateConfig(const std::string& name, const Tables& tables)
{
    // The key is the full name, suffix included, so "Hard" and "Hard_mustScore" are separate
    // entries. Containers that name the same one share it.
    if (auto known = configs_.find(name); known != configs_.end()) return known->second;
    bool isMustScore = name.ends_with(mustScore);
    // "Hard_mustScore" looks for the set-up "Hard"; a name without the suffix is used whole.
    auto setupName = name.substr(0, name.size() - (isMustScore ? mustScore.size() : 0));
    auto setup = std::ranges::find(tables.setups.Data(), setupName, &AiSetupRawData::Name);
    bool isKnown = setup != tables.setups.end();
    if (!isKnown) Log::ErrorFormat("There is no AI setup {0}", setupName);

    // An unknown set-up gets the base stats and forces. It is stored all the same, so its error is
    // logged once for each full name.
    auto stats = isKnown ? ConvertToIngameAiStats(*setup) : baseConfig_.AiStats;
    if (isMustScore) stats.ShotExtraChance = 10;
    auto forces = tables.forces.Data();
    // Starts from the base forces and replaces those for which the set-up has the same Id. A force
    // whose Id isn't in the base table has no effect.
    for (auto& force : forces)
        if (isKnown)
            if (auto own = std::ranges::find(setup->Forces, force.Id, &SteeringForceData::Id); own != setup->Forces.end()) force = *own;
    // A std::map doesn't move its entries when others are added, so the addresses that containers
    // keep stay valid.
    return configs_.emplace(name, AiConfig(name, stats, forces)).first->second;
}

AiConfigContainer AiBalancingFacade::CreateContainer(const DifficultyContainerRawData& row, const Tables& tables)
{
    AiConfigContainer container{row.Name, &CreateConfig(row.DefaultConfig, tables)};
    // The three lists belong together by index, so the shortest sets the number of rules: 3
    // conditions, 2 configurations and 3 priorities make 2 rules and an error. Surplus
    // configurations or priorities alone are ignored without a message.
    auto count = std::min({row.Conditions.size(), row.Configs.size(), row.Priorities.size()});
    if (count < row.Conditions.size()) Log::ErrorFormat("{0}: not every condition has a configuration and a priority", row.Name);
    for (std::size_t i = 0; i < count; ++i)
        container.Rules.push_back({&CreateConfig(row.Configs[i], tables), row.Priorities[i], CreateConditions(row.Conditions[i])});
    return container;
}

}  // namespace Tarnwick::Pellaro::Ingame
