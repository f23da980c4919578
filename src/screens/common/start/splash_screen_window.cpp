/*
 * Drives the start screen from game time: OnUpdate moves the bar and changes the tip, until the
 * game leaves its InitState and the window hides. The bar follows a fixed timetable, capped by the
 * real progress. Initialize sets startTime_ before the first drawing because the steps are
 * measured from it.
 */
#include "screens/common/start/splash_screen_window.h"

#include "engine/time/clock.h"
#include "engine/values/random.h"
#include "meta/game/states.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace Tarnwick::Pellaro::UI {

namespace {
constexpr std::array stepSeconds{0.0, 0.2, 0.5, 1.0, 1.5, 2.0, 2.7, 3.1, 4.2, 5.0, 6.0};  // when the bar takes its steps
constexpr double tipSeconds = 1.2;

// Step 0 gives 0.1 and step 11, the last, 0.95, so the timetable alone never fills the bar.
float Fill(int step) { return 0.1f + 0.85f * std::clamp(static_cast<float>(step) / stepSeconds.size(), 0.0f, 1.0f); }
}  // namespace

void SplashScreenWindow::Initialize()
{
    game_->ActiveState().Subscribe({this, &SplashScreenWindow::CheckForHide});
    startTime_ = Engine::Clock::Current().Now();
    ShowProgress(startTime_);
    ShowTip(startTime_);
}

void SplashScreenWindow::OnUpdate()
{
    auto now = Engine::Clock::Current().Now();
    ShowProgress(now);
    if (now > tipTime_ + tipSeconds) ShowTip(now);
}

// The bar advances on its own, each step within a second, but never beyond the real progress.
void SplashScreenWindow::ShowProgress(double now)
{
    // The step is the number of entries that have passed. At 1.2 seconds these are 0.0, 0.2, 0.5
    // and 1.0, so step 4; if it began at 1.0, the blend is 0.2 and the bar stands at about 0.35,
    // between Fill(3) = 0.33 and Fill(4) = 0.41.
    auto step = static_cast<int>(std::ranges::upper_bound(stepSeconds, now - startTime_) - stepSeconds.begin());
    if (step > currentStep_) currentStep_ = step, lastStepTime_ = now;
    auto blend = static_cast<float>(std::clamp(now - lastStepTime_, 0.0, 1.0));
    auto shown = std::min(std::lerp(Fill(step - 1), Fill(step), blend), game_->GetNormalizedInitializationProgress());
    _slider->SetValue(shown);
    _progressText->SetTextDirectly(fmt::format("{}%", static_cast<int>(shown * 100)));
}

void SplashScreenWindow::ShowTip(double now)
{
    // Returns without touching tipTime_, so the regular tips resume without a new delay when this
    // step is over.
    if (game_->CurrentPreInitializationStep() == Game::PreInitializationStepType::BackendInitializing)
        return _tooltipText->SetText(_applyingBalancePatchTooltip);
    tipTime_ = now;
    // Tips are drawn at random and removed, so none repeats within a round. If the template has
    // none, the text stays as it is.
    if (unseenTips_.empty()) unseenTips_ = _tooltips;
    if (unseenTips_.empty()) return;
    auto place = Engine::Random::Current().Below(0, static_cast<int>(unseenTips_.size()));
    _tooltipText->SetText(unseenTips_[place]);
    unseenTips_.erase(unseenTips_.begin() + place);
}

void SplashScreenWindow::CheckForHide(const State&, const State& previous)
{
    // Other state changes are ignored; only leaving the InitState closes the window.
    if (!dynamic_cast<Game::InitState*>(previous)) return;
    Hide().Forget();
    ui_->RemoveWindowFromHistory(*this);
}

}  // namespace Tarnwick::Pellaro::UI
