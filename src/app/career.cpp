/*
 * Plays the game for many days in one process and reports how far the player gets. PlayCareer
 * keeps one Career, which builds a new world and Game for each day on the same folders, so that
 * progress passes on through saved files. Within a day PlayUntilTired steps the world until the
 * player has had enough, while a subscription notes windows and cups. The random numbers derive
 * from the given seed and the day, so that a run can be repeated, and the hash helps to tell
 * whether two runs took the same course.
 */
#include "app/career.h"

#include "app/game.h"
#include "app/stepped_world.h"
#include "data/records/general/random_helper.h"
#include "debug/players/scripted_player.h"
#include "engine/log/console.h"
#include "engine/scenes/scenes.h"
#include "engine/window/application.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "meta/characters/cards/characters_facade.h"
#include "meta/characters/team/team_facade.h"
#include "meta/league/league_facade.h"
#include "meta/match/match_facade.h"
#include "meta/player/profile/player_facade.h"
#include "meta/player/talents/talents_facade.h"
#include "meta/season_pass/season_pass_facade.h"
#include "presentation/ui/ui_service.h"
#include "screens/tournament/tournament_unlock_window.h"

#include <fmt/format.h>

#include <set>

namespace App {

using namespace Tarnwick::Pellaro;

namespace {
constexpr double hour = 3600;              // in seconds, like the next ones
constexpr double longestStandstill = 300;  // on one screen
constexpr double longestSitting = 9 * hour;
constexpr Engine::Ticks firstDay = 740'000;  // in days since the start of year 1; there is a season on it

class Career {
public:
    // No limit becomes the largest int, so that PlayUntilTired can compare without a special case.
    Career(int mostCups, const FingerSkill& skill, int seed)
        : skill_(skill),
          seed_(static_cast<std::uint64_t>(seed)),
          mostCups_(mostCups > 0 ? mostCups : std::numeric_limits<int>::max())
    {
    }

    bool PlayDay(int number, bool isWhole);  // false if the player has got stuck
    void Summarize() const;

private:
    bool PlayUntilTired(std::uint64_t seed);
    void PutAside(double until);
    void NoteCup();
    void Tell(int number);
    std::uint32_t GetHash();
    // Needs a day in progress with the scene Meta loaded.
    template <class T> T& Of() { return stepped_->world.scenes.Find("Meta")->GetContainer().Resolve<T>(); }

    const FingerSkill skill_;
    const std::uint64_t seed_;
    const int mostCups_;  // per sitting
    std::shared_ptr<OwnFolders> folders_ = std::make_shared<OwnFolders>();
    std::optional<SteppedWorld> stepped_;
    std::set<std::string> seen_;  // windows
    std::string cups_;            // when each was won
    int day_ = 0;
};

// The game is started in the morning and put aside until the evening. The next day begins with nothing but what it has saved.
bool Career::PlayDay(int number, bool isWhole)
{
    day_ = number;
    // With seed 2, day 3 gets 2003, and the player gets 200300 and 200350 for its two sittings.
    auto chance = seed_ * 1000 + static_cast<std::uint64_t>(number);
    stepped_.emplace(folders_);
    stepped_->time.start = ((firstDay + number) * 24 + 8) * Engine::ticksPerHour;
    stepped_->secondsPerFrame = 1.0 / 15;  // as on a very slow device: the player plays equally well, and fewer frames take less time here
    stepped_->world.random.Seed(chance);
    Tarnwick::BackendModel::RandomHelper::Seed(chance);
    // The cache does not belong to the world and would bring yesterday's configuration into today.
    Halvene::Config::ConfigTools::ResetConfigCache();
    Game game;
    bool isPlaying = true;
    while (Halvene::Core::IsInitializing()) stepped_->Step();
    // The bool counts as 0 or 1 here: a day that is not whole has the sitting at 0 hours, a whole
    // one also that at 10 hours.
    for (int sitting = 0; sitting <= isWhole; ++sitting) {
        PutAside(sitting * 10 * hour);
        isPlaying = isPlaying && PlayUntilTired(chance * 100 + sitting * 50);
    }
    if (isPlaying) Tell(number);
    // Ending steps the world, which therefore goes last.
    game.End([&] { stepped_->Step(); });
    stepped_.reset();
    return isPlaying;
}

// Pauses the game, as when its window is hidden.
void Career::PutAside(double until)
{
    auto& world = stepped_->world;
    world.application.SetPaused(true);
    // Time is not turned back: 40000 seconds stay when 36000 are asked for. The jump happens
    // during the pause and before SkipPause, so that play does not meet it as one long frame.
    stepped_->time.seconds = std::max(stepped_->time.seconds, until);
    world.clock.SkipPause();
    world.application.SetPaused(false);
}

bool Career::PlayUntilTired(std::uint64_t seed)
{
    auto& time = stepped_->time.seconds;
    double begin = time, lastChange = time;
    auto& windows = Halvene::Core::GetService<Halvene::UI::UIService>()->Windows();
    // Ends the subscription on return, as the handler refers to local variables.
    Engine::Subscriptions watched;
    windows.WindowShown.Subscribe({watched, [&](Halvene::UI::Window& window) {
                                       seen_.insert(window.Key());
                                       lastChange = time;
                                       if (dynamic_cast<UI::TournamentUnlockWindow*>(&window)) NoteCup();
                                   }});
    ScriptedPlayer player(skill_, seed);
    // With at most 2 cups, play goes on at a count of 2 and ends at 3.
    while (!player.HasHadEnough() && player.TimesOnPitch() <= mostCups_) {
        stepped_->Step();
        // Measured in the world's time: 300 seconds without a newly shown window, or 9 hours in
        // all, count as stuck.
        if (time < lastChange + longestStandstill && time < begin + longestSitting) continue;
        std::string open;
        for (auto* window : windows.GetWindows())
            if (window->IsVisible()) open += " " + window->Key();
        Engine::Console::Error(fmt::format("The player is stuck and last tried to tap {}. Open windows:{}", player.LastWish(), open));
        return false;
    }
    return true;
}

// Called when the window for a won cup appears, and needs the pending result to be there still.
// Indices count from 0, so the first cup is printed as 1.
void Career::NoteCup()
{
    auto& cups = Of<Tournament::TournamentFacade>();
    auto& matches = Of<Match::MatchFacade>();
    cups_ +=
        fmt::format(" {} on day {} with {} of {} matches won,", cups.GetTournamentIndex(cups.PendingTournamentWinResult()->ID, false) + 1,
                    day_, matches.WonMatchesCount(), matches.PlayedMatchesCount());
}

void Career::Tell(int number)
{
    using namespace Tarnwick::BackendModel::Inventory::InventoryConstants;
    auto& matches = Of<Match::MatchFacade>();
    auto& cups = Of<Tournament::TournamentFacade>();
    auto& talents = Of<Talents::TalentsFacade>();
    auto amount = [&](auto& item) { return Of<Inventory::InventoryFacade>().TryGetInventoryItem(item)->Amount(); };
    auto isKnown = [](auto& talent) { return talent.IsUnlocked().Value(); };
    fmt::print("day {}: {} matches, {} won; cup {}, level {}, {} coins, {} diamonds, {} cards, team {}, {} perks, {} skills, {}, {} with "
               "{} gifts, {} errors, hash {:08x}\n",
               number, matches.PlayedMatchesCount(), matches.WonMatchesCount(), cups.GetCurrentTournamentIndex(false) + 1,
               Of<Player::PlayerFacade>().Level().QtyValue() + 1, amount(SoftCurrencyId), amount(HardCurrencyId),
               Of<Characters::CharactersFacade>().AllCharacterItems().size(), Of<Team::TeamFacade>().TeamPower().Value(),
               std::ranges::count_if(talents.AllPerks(), isKnown), std::ranges::count_if(talents.AllSkills(), isKnown),
               Of<League::LeagueFacade>().CurrentLeagueId(), Of<SeasonPass::SeasonPassFacade>().CurrentSeasonId(),
               Of<SeasonPass::SeasonPassFacade>().GetCurrentSeasonClaimedRewardsCount(), Engine::Console::ErrorCount(), GetHash());
    std::fflush(stdout);
}

// Equal for days that took the same course, since the next random numbers depend on how many were drawn before.
std::uint32_t Career::GetHash()
{
    constexpr int end = 1 << 16;
    // The draws move both generators on, so this comes after the day's play. The first becomes the
    // upper half of the number: 2 and 5 give 131077, printed as 00020005.
    auto ofGame = static_cast<std::uint32_t>(stepped_->world.random.Below(0, end));
    return ofGame * end + static_cast<std::uint32_t>(Tarnwick::BackendModel::RandomHelper::Range(0, end));
}

void Career::Summarize() const
{
    // A window counts as seen if its key equals the file's name without the extension.
    std::string unseen;
    for (auto& file : std::filesystem::directory_iterator(folders_->directories.assets / "Windows"))
        if (auto name = file.path().stem().string(); !seen_.contains(name)) unseen += " " + name;
    fmt::print("cups won:{}\nwindows never shown:{}\n", cups_, unseen);
}
}  // namespace

void PlayCareer(double days, int mostCups, const FingerSkill& skill, int seed)
{
    OnlyComplaints onTerminal;
    Career career(mostCups, skill, seed);
    // With 2.5 days, days 1 and 2 are whole and day 3 has one sitting, as 3 is below 3.5 but above
    // 2.5. A stuck player ends the loop.
    for (int number = 1; number < days + 1 && career.PlayDay(number, number <= days); ++number) {
    }
    career.Summarize();
}

}  // namespace App
