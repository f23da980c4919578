/*
 * Looks at the screen at intervals, picks one object to tap, and steers the match in frames
 * without a tap. FindNext tries the goals of FindWish first, then marked or unknown places on the
 * main screens, and last the fixed way on of the window. Tap records the paths it taps, and
 * FindPlace reads these records so that the player does not go round in circles.
 */
#include "debug/players/scripted_player.h"

#include "debug/players/wishes.h"
#include "engine/canvas/canvas.h"
#include "engine/scenes/scenes.h"
#include "publisher/ad_views/ad_window.h"
#include "screens/menu/energy_refill_window.h"
#include "screens/menu/main_menu_window.h"
#include "screens/menu/navigation_bar_window.h"
#include "screens/popup_queue/feature_unlock_window.h"
#include "screens/tutorials/drills/drill_pitch.h"
#include "screens/tutorials/windows/goal_tutorial_window.h"
#include "screens/tutorials/windows/tutorial_window.h"

namespace Tarnwick::Pellaro {

using Engine::Task;
using Halvene::UI::Window;

namespace {
constexpr int framesBetweenLooks = 6;  // at the screen, while there is nothing to tap

// What to tap in each window to get to the next match.
constexpr std::pair<std::string_view, std::string_view> waysOn[] = {
    {"MainMenuWindow", "Content/Play"},
    {"TournamentTreeWindow", "CloseButton"},
    {"MatchBoostsWindow", "Choice/Deck/Cards/BoostCard/Body"},
    {"SuperShotWindow", ""},
    {"ExtraTimePropositionPopupWindow", "Panel/Refuse"},
    {"MatchSummaryWindow", "Rewards/Rise/Strip/Buttons/Right/ContinueButton"},
    {"BackendErrorWindow", "Panel/Content/Buttons/TryAgainButton"},
    {"TournamentUnlockWindow", "Panel/ContinueButton"},
    {"LeagueSummaryWindow", "Tokens/Buttons/Right/ContinueButton"},
    {"LeagueUnlockWindow", "ContinueButton"},
    {"LevelUpWindow", "Panel/Tokens/Buttons/Right/ContinueButton"},
    {"FeatureUnlockWindow", "SkipButton"},
    {"GoalTutorialWindow", "Button"},
    {"TutorialExplanationWindow", "Panel/Content/Buttons/ConfirmButton"},
    {"TutorialInfoWindow", "Panel/Content/Buttons/Button"},
    {"SeasonPassNewSeasonWindow", "Panel/Content/Buttons/OkButton"},
    {"RewardsWindow", "ChestIntro/OpenButton"},
    {"RewardsWindow", "NextButton"},
    {"RewardsWindow", "CloseButton"},
    {"RateUsWindow", "Panel/Content/Buttons/LaterButton"},
    {"CharacterDetailsWindow", "Panel/CloseButton"},
    {"CharactersMergeWindow", "CloseButton"},
    {"CharacterMergeResultWindow", "ContinueButton"},
    {"CharacterCustomizationWindow", "ExitButton"},
    {"SkillDetailsWindow", "Panel/CloseButton"},
    {"LeagueWindow", "Header/CloseButton"},
    {"SeasonPassWindow", "Screen/CloseButton"},
    {"AdsLadderWindow", "Panel/CloseButton"},
    {"EnergyRefillWindow", "Panel/Content/Buttons/CancelButton"},
    {"PrivacyPolicyWindow", "Panel/Content/AcknowledgeButton"},
};

// A window may have several rows, tried in the order of the table: RewardsWindow has the open
// button, then the next button, then the close button. An empty path stands for the window itself.
// Null means that no row leads to something that can be tapped now.
Engine::Object* FindWayOn(const Window& window)
{
    for (auto& [key, path] : waysOn) {
        if (key != window.Key()) continue;
        auto* button = path.empty() ? &window.GetObject() : window.GetObject().FindChild(path);
        if (button && button->IsActive() && CanTap(*button)) return button;
        // ends_with is true for an empty path, so without the test for it an unrelated button
        // could match.
        for (auto* other : window.GetObject().FindAllBelow<Engine::Button>())  // the first may belong to an unused card
            if (!path.empty() && other->GetObject().Path().ends_with(path) && CanTap(other->GetObject())) return &other->GetObject();
    }
    return nullptr;
}

// What a lesson points at: nothing else can be tapped then.
Engine::Object* FindRaised(const Window& cover)
{
    // Buttons below the cover are passed over, and the first button below a canvas stands for the
    // whole canvas.
    for (auto* canvas : Engine::Scenes::Current().FindAll<Engine::Canvas>()) {
        auto* button = canvas->GetObject().FindBelow<Engine::Button>();
        if (button && !button->GetObject().IsBelow(cover.GetObject()) && CanTap(button->GetObject())) return &button->GetObject();
    }
    return nullptr;
}

UI::UiFacade* FindUi()
{
    auto* base = Engine::Scenes::Current().Find("Base");
    return base ? base->GetContainer().TryResolve<UI::UiFacade>() : nullptr;
}

// The window that the player is looking at.
const Window* FindUppermost(const UI::UiFacade& ui)
{
    // A visible ad wins over the three windows listed below, and these win over the focused one.
    if (auto* ad = Halvene::Ads::AdWindow::Find(); ad && ad->IsVisible()) return ad;
    for (const Window* window : std::initializer_list<const Window*>{
             ui.FindWindow<UI::GoalTutorialWindow>(), ui.FindWindow<UI::FeatureUnlockWindow>(), ui.FindWindow<UI::TutorialWindow>()})
        if (window && window->IsVisible()) return window;
    return ui.GetCurrentFocusedWindow();
}
}  // namespace

Task<> ScriptedPlayer::Run()
{
    for (int frame = 0; !hasHadEnough_; ++frame) {
        auto* ui = frame % framesBetweenLooks == 0 ? FindUi() : nullptr;
        // Waiting for the tap suspends the loop, so the match is not steered until the tap is
        // over. A look that finds nothing still plays the frame.
        if (auto* next = ui ? FindNext(*ui) : nullptr) co_await Tap(Engine::Handle(*next));
        else PlayMatch();
        co_await Engine::NextFrame{};
    }
}

Engine::Object* ScriptedPlayer::FindNext(const UI::UiFacade& ui)
{
    auto* window = FindUppermost(ui);
    // The flag stems from an earlier look, when the refill window had no wish left. The cast of a
    // null window also gives null, so having no window on top ends the run too.
    if (isOutOfEnergy_ && !dynamic_cast<const UI::EnergyRefillWindow*>(window)) hasHadEnough_ = true;  // the player has closed it
    if (hasHadEnough_) return nullptr;
    if (auto* cover = dynamic_cast<const UI::TutorialWindow*>(window)) return FindRaised(*cover);
    if (!window || !window->IsEnabled()) return nullptr;
    if (auto* wish = FindWish(*window)) return wish;
    if (dynamic_cast<const UI::MainScreenWindow*>(window))
        if (auto* place = FindPlace(ui, *window)) return place;
    isOutOfEnergy_ = dynamic_cast<const UI::EnergyRefillWindow*>(window);  // and the window has no more for today
    return FindWayOn(*window);
}

// Before the next match, the player visits every place that is marked with a dot, once, and every screen that is still unknown.
Engine::Object* ScriptedPlayer::FindPlace(const UI::UiFacade& ui, const Window& screen)
{
    auto& home = *ui.FindWindow<UI::MainMenuWindow>();
    auto& tabs = ui.FindWindow<UI::NavigationBarWindow>()->GetObject();
    for (auto* part : {&home.GetObject(), &tabs})
        for (auto* dot : part->FindAllBelow<UI::IndicatorView>()) {
            auto* button = dot->GetObject().FindAbove<Engine::Button>();
            if (button && dot->IsShowing() && !visited_.contains(button->GetObject().Path()) && CanTap(button->GetObject()))
                return &button->GetObject();
        }
    std::vector<Engine::Object*> places;
    for (auto* tab : tabs.FindAllBelow<UI::NavigationBarButton>()) {
        // On a screen other than home, the tab that leads home wins over unknown places, so the
        // player returns before it explores the next one.
        if (&screen != &home && tab->Screen() == home.Type()) return &tab->GetObject();
        places.push_back(&tab->GetObject());
    }
    places.push_back(home.GetObject().FindChild("Content/League"));
    // known_ is never cleared, so a place is unknown until its first tap, while visited_ starts
    // afresh with each new finger.
    auto unknown = std::ranges::find_if(places, [this](auto* place) { return !known_.contains(place->Path()); });
    return unknown == places.end() ? nullptr : *unknown;
}

Task<> ScriptedPlayer::Tap(Engine::Handle<Engine::Object> next)
{
    // The path is stored first because the object may vanish during the drag.
    lastWish_ = next->Path();
    if (finger_) finger_->LiftOff();
    co_await DragIntoView(next);
    if (!next || !CanTap(*next)) co_return;
    // Recorded once the tap is certain to go ahead, so that something still covered after the drag
    // can be tried again at a later look.
    visited_.insert(lastWish_);
    known_.insert(lastWish_);
    co_await ScreenFinger::Tap(MiddleOf(*next));
}

void ScriptedPlayer::PlayMatch()
{
    auto& scenes = Engine::Scenes::Current();
    auto* lesson = scenes.Find("Tutorial");
    auto* match = lesson ? lesson : scenes.Find("Match");
    // The finger was built from the container of the old scene, so it goes as soon as the scene
    // changes. It also goes while MatchTeams cannot be resolved.
    if (std::exchange(match_, match) != match) finger_.reset();
    if (!match || !match->GetContainer().TryResolve<Ingame::MatchTeams>()) return finger_.reset();
    if (!finger_) {
        // With a seed_ of 1 the first finger gets 2 and the second 3. They differ from each other,
        // yet the same seed_ gives the same series.
        finger_.emplace(match->GetContainer(), skill_, seed_ + static_cast<std::uint64_t>(++timesOnPitch_));
        visited_.clear();
    }
    if (lesson)
        for (auto* drill : scenes.FindAll<Ingame::DrillPitch>())
            if (drill->IsEnabled()) FollowDrill(*drill);
    finger_->Play();
}

// With a confusion of 1.5, the finger aims opposite to the pointed place until 1.5 seconds in this
// drill have passed, and then at the place itself. The time starts again at 0 when another drill
// takes over.
void ScriptedPlayer::FollowDrill(const Ingame::DrillPitch& drill)
{
    if (std::exchange(drill_, &drill) != &drill) drillTime_ = 0;
    drillTime_ += Engine::Clock::Current().Delta();
    auto place = drill.PointedPlace();
    finger_->AimAt(drillTime_ < skill_.confusion ? -place : place);
}

}  // namespace Tarnwick::Pellaro
