// Brings the rows of a table together with what designers have set up for each: pictures, texts, templates.
//
//     auto joined = JoinWithSettings(perks.Data(), settings.PerksCatalog, &PerkBalancingData::PerkType, &PerkSettings::PerkType, "perk");
//     for (auto& [index, row, own] : joined) Perks.emplace_back(index, row, own);
#pragma once
#include "engine/description/names.h"
#include "framework/log/log.h"

#include <algorithm>
#include <functional>
#include <stdexcept>
#include <string>
#include <vector>

namespace Tarnwick::Pellaro {

template <class Row, class Settings> struct CatalogueEntry {
    int index;  // of the row in its table, by which the rules address it
    const Row& row;
    const Settings& settings;
};

inline std::string TextOfKey(const std::string& id) { return id; }
template <Engine::HasEnumerators Type> std::string TextOfKey(Type type) { return Engine::TextOf(type); }

// The entry with this key, which a catalogue must have: std::out_of_range says which one is missing.
template <class Entry, class Owner, class Key>
const Entry& EntryOf(const std::vector<Entry>& catalogue, Key Owner::* key, const std::type_identity_t<Key>& wanted)
{
    auto found = std::ranges::find(catalogue, wanted, key);
    if (found == catalogue.end()) throw std::out_of_range(Engine::FullName<Entry>() + " has no entry for " + TextOfKey(wanted));
    return *found;
}

// A row without settings is named in the log and left out. The entries refer to both lists.
template <class Row, class Settings, class RowKey, class SettingsKey>
std::vector<CatalogueEntry<Row, Settings>> JoinWithSettings(const std::vector<Row>& rows, const std::vector<Settings>& all, RowKey rowKey,
                                                            SettingsKey settingsKey, std::string_view kind)
{
    std::vector<CatalogueEntry<Row, Settings>> joined;
    for (int index = 0; auto& row : rows) {
        auto&& key = std::invoke(rowKey, row);
        auto found = std::ranges::find(all, key, settingsKey);
        if (found != all.end()) joined.push_back({index, row, *found});
        else Halvene::Log::ErrorFormat("There is no local settings provided for {0} {1}. Creation will be ignored.", kind, TextOfKey(key));
        ++index;
    }
    return joined;
}

}  // namespace Tarnwick::Pellaro
