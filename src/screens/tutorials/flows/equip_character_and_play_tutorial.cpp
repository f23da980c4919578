/*
 * Waits for the announced team tab and a fitting card, then points to the tab, the card and the
 * equip button in turn. The lesson counts as completed once the team has changed. The way home and
 * into a cup comes after that, so it is not repeated if the scene ends halfway.
 */
#include "screens/tutorials/flows/equip_character_and_play_tutorial.h"

#include "engine/actions/at_end.h"
#include "screens/characters/character_details_window.h"

namespace Tarnwick::Pellaro::Tutorial {

using enum TutorialTargetId;

Engine::Task<> EquipCharacterAndPlayTutorial::Run()
{
    co_await WaitForTurn(TutorialId::TeamUnlock, TeamTab, [this] { return HasCardForTeam(); });
    co_await PointAt(TeamTab, [this] { return IsThere(CharacterItem); });
    TellStep(12);
    co_await PointAt(CharacterItem, [this] { return IsThere(EquipCharacterButton); });
    TellStep(13);
    co_await PutIntoTeam();
    TellStep(14);
    Complete();

    co_await WaitUntil([this] { return IsThere(HomeTab); }, {});
    co_await PointAt(HomeTab, [this] { return IsThere(PlayButton); });
    TellStep(15);
    Happening isStarted(cups_.OnTournamentStarted());
    co_await PointAt(PlayButton, [&] { return bool{isStarted}; });
}

Engine::Task<> EquipCharacterAndPlayTutorial::PutIntoTeam()
{
    Engine::Handle details(*ui_.FindWindow<UI::CharacterDetailsWindow>());
    details->IsBackLocked = true;
    // Takes the lock off however the step ends. The window may be gone by then, hence the test.
    Engine::AtEnd done([&] {
        if (details) details->IsBackLocked = false;
    });
    // Created before the pointing, so that no change during it is missed.
    Happening isDone(team_.OnSlotsContentChanged());
    co_await PointAt(EquipCharacterButton, [&] { return bool{isDone}; });
}

// Matches fill free places automatically. Then there is nothing to show, and the other cards may be weaker than those in the team.
bool EquipCharacterAndPlayTutorial::HasCardForTeam() const
{
    auto fits = [this](auto& card) { return team_.IsItemBestOptionToEquip(*card.second); };
    return std::ranges::any_of(characters_.AllCharacterItems(), fits);
}

}  // namespace Tarnwick::Pellaro::Tutorial
