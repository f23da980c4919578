/*
 * Lets a developer overwrite the statistics of figures during a match. The buttons and fields set
 * up in the constructor hold no figures: each press gathers them anew through All() and the
 * filters built on it, then passes them to SetStats. What stays between presses is plain text and
 * numbers, namely the chosen stat name, the key of the chosen athlete and the values to write. The
 * athlete is therefore found again by comparing KeyOf with the stored key, and a key that matches
 * nobody gives an empty list and changes nothing.
 */
#include "debug/pages/match/debug_options_actor.h"

#include "debug/pages/ring.h"
#include "meta/game/states.h"

namespace Tarnwick::Pellaro::DebugOptions {

using Ingame::IngameCharactersFacade;

namespace {
// Moves a selection by step within names and stores the result as text. A selection that is not in
// the list reaches NextInRing as names.end().
void Walk(std::string& selected, const std::vector<std::string>& names, int step)
{
    // With an empty list there is no element to dereference, so the old selection stays.
    if (!names.empty()) selected = *NextInRing(names.begin(), names.end(), std::ranges::find(names, selected), step);
}

std::string ShortNameOf(CharacterRole role)
{
    switch (role) {
    case CharacterRole::Goalkeeper:
        return "GK";
    case CharacterRole::Defender:
        return "DF";
    case CharacterRole::Midfielder:
        return "MF";
    default:
        return "AT";
    }
}
std::string ShortNameOf(CharacterSide side)
{
    switch (side) {
    case CharacterSide::Left:
        return "L";
    case CharacterSide::LeftCenter:
        return "LC";
    case CharacterSide::RightCenter:
        return "RC";
    case CharacterSide::Right:
        return "R";
    default:
        return "C";
    }
}

// Builds the text by which a figure is selected, from team, role and side, such as "TeamA_AT_C"
// for a central attacker.
std::string KeyOf(const Ingame::IngameCharacterFacade& figure)
{
    auto position = figure.PitchPosition();
    return Engine::TextOf(figure.TeamData().ID) + "_" + ShortNameOf(position.Role) + "_" + ShortNameOf(position.Side);
}

// An empty only means every stat, so callers that want a single one must make sure that they pass
// a name.
void SetStats(const std::vector<Ingame::IngameCharacterFacade*>& figures, int value, const std::string& only = {})
{
    for (auto* figure : figures) {
        auto statistics = figure->Statistics();
        for (auto& stat : statistics.AllStats())
            if (only.empty() || stat.name == only) stat.value.Value = value;
        // The loop edits a local statistics object, and this call hands the new values to the
        // figure.
        figure->SetCharacterStats(statistics);
    }
}
}  // namespace

DebugOptions_Actor::DebugOptions_Actor() : DebugOptionGameStateBase("Actors", In<Game::MatchGameState>())
{
    Value("ValueToSet", valueToSet_, {.order = 0, .least = 0, .most = 99});
    AddButtons("Hero", &DebugOptions_Actor::Hero, 10, 10);
    Value("SelectedStat", selectedStat_, {.order = 15});
    Button("PrevStat", [this] { SelectStat(-1); }, 15);
    Button("NextStat", [this] { SelectStat(1); }, 15);
    Value("SelectedAthlete", selectedAthlete_, {.order = 16});
    Value<int>(
        "SelectedAthleteStat", [this] { return ReadSelected(); },
        [this](int value) {
            // An empty name would make SetStats overwrite all stats instead of one.
            if (!selectedStat_.empty()) SetStats(Selected(), value, selectedStat_);
        },
        {.order = 16, .least = 0, .most = 99});
    Button("PrevAthlete", [this] { SelectAthlete(-1); }, 16);
    Button("NextAthlete", [this] { SelectAthlete(1); }, 16);
    Button("SetAllStatsForSelectedAthlete", [this] { SetStats(Selected(), valueToSet_); }, 16);
    // Options with equal order keep the order in which they are added, so the three buttons for
    // all stats (20) come before the three for one stat (40).
    AddButtons("TeamA", &DebugOptions_Actor::TeamA, 20, 40);
    AddButtons("TeamB", &DebugOptions_Actor::TeamB, 20, 40);
    AddButtons("All", &DebugOptions_Actor::Everybody, 20, 40);
    int order = 50;
    // The nine presets take the orders 50 to 58, from Our10Opp10 through Our50Opp10 at 51 to
    // Our99Opp99, and so stay ahead of the custom values at 60.
    for (int theirs : {10, 50, 99})
        for (int ours : {10, 50, 99}) AddPreset(ours, theirs, order++);
    Value("OurCustom", ours_, {.order = 60});
    Value("OppCustom", theirs_, {.order = 61});
    Button("SetCustom", [this] { SetStats(TeamA(), ours_), SetStats(TeamB(), theirs_); }, 62);
}

// The pointer to member is called at the press, not here, so the buttons act on the figures that
// are in the match by then.
void DebugOptions_Actor::AddButtons(const std::string& of, Figures (DebugOptions_Actor::*figures)() const, int orderOfAll, int orderOfOne)
{
    Button("SetAllStatsFor" + of, [=, this] { SetStats((this->*figures)(), valueToSet_); }, orderOfAll);
    auto setOne = [=, this] {
        if (!selectedStat_.empty()) SetStats((this->*figures)(), valueToSet_, selectedStat_);
    };
    Button("SetOneStatFor" + of, setOne, orderOfOne);
}

void DebugOptions_Actor::AddPreset(int ours, int theirs, int order)
{
    Button(
        "Our" + std::to_string(ours) + "Opp" + std::to_string(theirs), [=, this] { SetStats(TeamA(), ours), SetStats(TeamB(), theirs); },
        order);
}

DebugOptions_Actor::Figures DebugOptions_Actor::All()
{
    // Resolved silently, because the SelectedAthleteStat field comes through here whenever its
    // value is read for drawing.
    auto* characters = Resolve<IngameCharactersFacade>(true);
    return characters ? characters->AllCharacters().List() : Figures();
}

DebugOptions_Actor::Figures DebugOptions_Actor::TeamMembers(TeamId team)
{
    auto members = All();
    std::erase_if(members, [=](auto* figure) { return figure->TeamData().ID != team; });
    return members;
}

DebugOptions_Actor::Figures DebugOptions_Actor::Hero() const
{
    auto heroes = TeamA();
    std::erase_if(heroes, [](auto* figure) { return !figure->IsHero().Value(); });
    return heroes;
}

// Figures that share team, role and side also share a key, so this can return more than one.
DebugOptions_Actor::Figures DebugOptions_Actor::Selected() const
{
    auto selected = All();
    std::erase_if(selected, [this](auto* figure) { return KeyOf(*figure) != selectedAthlete_; });
    return selected;
}

// Takes the first selected figure that has the stat. The result 0 can also mean that no figure or
// no such stat was found.
int DebugOptions_Actor::ReadSelected() const
{
    for (auto* figure : Selected()) {
        auto statistics = figure->Statistics();
        if (auto* stat = statistics.FindStat(selectedStat_)) return stat->Value;
    }
    return 0;
}

// The names come from a default-built statistics object, so stepping does not depend on the
// figures in the match.
void DebugOptions_Actor::SelectStat(int step)
{
    std::vector<std::string> names;
    for (auto& stat : BackendModel::Characters::CharacterStatisticsData().AllStats()) names.emplace_back(stat.name);
    Walk(selectedStat_, names, step);
}

// Goalies are left out of the stepping, but a key typed into SelectedAthlete can still reach one,
// since Selected() does not filter them.
void DebugOptions_Actor::SelectAthlete(int step)
{
    std::vector<std::string> keys;
    for (auto* figure : All())
        if (!figure->IsGoalie()) keys.push_back(KeyOf(*figure));
    Walk(selectedAthlete_, keys, step);
}

}  // namespace Tarnwick::Pellaro::DebugOptions
