#pragma once
#include "debug/pages/debug_page.h"
#include "match/character/ingame_characters_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Changes the statistics of the figures in the match.
class DebugOptions_Actor final : public DebugOptionGameStateBase {
public:
    DebugOptions_Actor();

private:
    using Figures = std::vector<Ingame::IngameCharacterFacade*>;

    // Adds buttons that set all statistics of some figures, or only the selected one, to one value.
    void AddButtons(const std::string& of, Figures (DebugOptions_Actor::*figures)() const, int orderOfAll, int orderOfOne);
    void AddPreset(int ours, int theirs, int order);

    static Figures All();
    static Figures TeamMembers(TeamId team);
    Figures Hero() const;
    Figures TeamA() const { return TeamMembers(TeamId::TeamA); }
    Figures TeamB() const { return TeamMembers(TeamId::TeamB); }
    Figures Everybody() const { return All(); }
    Figures Selected() const;

    int ReadSelected() const;
    void SelectStat(int step);
    void SelectAthlete(int step);

    int valueToSet_ = 20;
    std::string selectedStat_ = "Shot";
    std::string selectedAthlete_ = "TeamA_AT_C";
    int ours_ = 50, theirs_ = 50;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
