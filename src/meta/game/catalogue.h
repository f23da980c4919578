// Joins the rows of a table with what designers have set up for each: pictures, texts, templates.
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
    int index;  // of the row in its table, by which the backend rules refer to it
    const Row& row;
    const Settings& settings;
};

inline std::string TextOfKey(const std::string& id) { return id; }
template <Engine::HasEnumerators Type> std::string TextOfKey(Type type) { return Engine::TextOf(type); }

// Returns the entry with this key. Throws std::out_of_range, which names the key, if there is none.
template <class Entry, class Owner, class Key>
const Entry& EntryOf(const std::vector<Entry>& catalogue, Key Owner::* key, const std::type_identity_t<Key>& wanted)
{
    auto found = std::ranges::find(catalogue, wanted, key);
    if (found == catalogue.end()) throw std::out_of_range(Engine::FullName<Entry>() + " has no entry for " + TextOfKey(wanted));
    return *found;
}

// Rows without settings are logged and left out. The entries hold references into both lists.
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
