// A balancing table as the game sees it: assets/Tables/KEY.json with all patches applied. Each feature declares the tables that it reads:
//
//     struct LootBoxesBalancingProvider : BalancingProviderBase<LootBoxBalancingData> {
//         static constexpr std::string_view Key = "LootBoxesBalancing";
//     };
//     for (auto& box : balancing.GetBalancing<LootBoxesBalancingProvider>()) …
//
// A provider that you keep also gets later patches. These can move its rows in memory, so copy rows that you keep.
#pragma once
#include "data/records/general/general_settings_data.h"

#include <memory>
#include <string_view>
#include <vector>

namespace Tarnwick::Pellaro {

class TableCheck;

template <class Content> struct BalancingNode {
    Content _data;
    FIELDS(BalancingNode, _data)
};

template <class Row> struct BalancingProviderBase {
    std::shared_ptr<const BalancingNode<std::vector<Row>>> node;

    const std::vector<Row>& Data() const { return node->_data; }
    auto begin() const { return Data().begin(); }
    auto end() const { return Data().end(); }
    void Check(TableCheck&) const {}  // tables that can check their rows hide this with their own (table_check.h)
};

// For a table that is a single record: settings->EnergyRecoverySeconds.
template <class Settings> struct SettingsProviderBase {
    std::shared_ptr<const BalancingNode<Settings>> node;

    const Settings* operator->() const { return &node->_data; }
    void Check(TableCheck&) const {}
};

struct GeneralSettingsProvider : SettingsProviderBase<BackendModel::GeneralSettingsData> {
    static constexpr std::string_view Key = "GeneralSettings";
};

}  // namespace Tarnwick::Pellaro
