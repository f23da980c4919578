#include "screens/tutorials/flows/unlock_perk_tutorial.h"

#include "screens/talents/talents_window.h"

namespace Tarnwick::Pellaro::Tutorial {

using enum TutorialTargetId;

namespace {
struct DetailsLock {
    explicit DetailsLock(UI::TalentsWindow& talents) : window(talents) { window->SetPerkDetailsBgCloseLocked(true); }
    DetailsLock(const DetailsLock&) = delete;
    ~DetailsLock() { End(); }
    void End()
    {
        if (window) window->SetPerkDetailsBgCloseLocked(false);
    }
    Engine::Handle<UI::TalentsWindow> window;
};
}  // namespace

Engine::Task<> UnlockPerkTutorial::Run()
{
    co_await WaitForTurn(TutorialId::TalentsUnlock, TalentsTab, [this] { return CanLearn(); });
    co_await PointAt(TalentsTab, [this] { return IsThere(PerkToUnlock); });
    TellStep(20);
    co_await PointAt(PerkToUnlock, [this] { return IsThere(UnlockPerkButton); });
    co_await Learn();
    Complete();
    TellStep(21);
}

// A touch outside the perk's details would close them. They stay open while the lesson covers everything else, that is, until the player
// has tapped the button, even if the perk could not be bought.
Engine::Task<> UnlockPerkTutorial::Learn()
{
    Happening isLearned(talents_.OnPerkUnlocked());
    DetailsLock detailsLock(*ui_.FindWindow<UI::TalentsWindow>());
    co_await PointAt(UnlockPerkButton, [&] {
        if (WasTapped(UnlockPerkButton)) detailsLock.End();
        return bool{isLearned};
    });
}

bool UnlockPerkTutorial::CanLearn() const
{
    auto* perk = talents_.TryGetFirstLockedPerk();
    return perk && talents_.CanBeUnlocked(*perk);
}

}  // namespace Tarnwick::Pellaro::Tutorial
