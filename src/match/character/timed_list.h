// Lists of temporary states: stuns, move locks, speeds. An entry has an Id, a StartTime on the match's clock and a Duration in seconds.
#pragma once
#include "toolkit/observable/observable_list.h"

namespace Tarnwick::Pellaro::Ingame {

struct TimedEntry {
    std::string_view Id;  // refers to a constant
    double StartTime = 0;
    double Duration = 0;

    bool HasEnded(double now) const { return StartTime + Duration < now; }
    double TimeLeft(double now) const { return std::max(StartTime + Duration - now, 0.0); }
    bool operator==(const TimedEntry&) const = default;
};

template <class Entry> void RemoveEnded(ObservableList<Entry>& list, double now)  // the latest first; subscribers are notified of each
{
    for (int i = list.Count() - 1; i >= 0; --i)
        if (i < list.Count() && list[i].HasEnded(now)) list.RemoveAt(i);
}

template <class Entry> void RemoveById(ObservableList<Entry>& list, std::string_view id)
{
    for (int i = list.Count() - 1; i >= 0; --i)
        if (i < list.Count() && list[i].Id == id) list.RemoveAt(i);
}

// Replaces the entry with the same id, or adds a new one.
template <class Entry> void Replace(ObservableList<Entry>& list, const Entry& entry)
{
    auto found = std::ranges::find(list, entry.Id, &Entry::Id);
    if (found == list.end()) list.Add(entry);
    else list.Set(static_cast<int>(found - list.begin()), entry);
}

template <class Entry> double LongestTimeLeft(const ObservableList<Entry>& list, double now)
{
    double longest = 0;
    for (auto& entry : list) longest = std::max(longest, entry.TimeLeft(now));
    return longest;
}

}  // namespace Tarnwick::Pellaro::Ingame
