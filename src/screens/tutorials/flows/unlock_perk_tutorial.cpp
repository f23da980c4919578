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

// A tap beside the perk's details, which would close them, is one on the cover that keeps him from everything else. That goes when he has
// tapped the button, even if he could not buy the perk.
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
