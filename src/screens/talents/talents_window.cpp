/*
 * Builds the three columns on the first showing and scrolls to the latest perk on every one.
 * Building comes first, because scrolling needs the perks' slots and the height of the content.
 */
#include "screens/talents/talents_window.h"

#include "screens/talents/talents_details_window.h"
#include "toolkit/canvas/scrolling.h"

namespace Tarnwick::Pellaro::UI {

void TalentsWindow::Inject(UiFacade& ui, const Talents::TalentsFacade& talents, const Club::ClubFacade& club)
{
    MainScreenWindow::Inject(ui);
    talents_ = &talents;
    club_ = &club;
}

void TalentsWindow::OnWillShow()
{
    // The exchange returns the old value, so Build runs on the first showing only.
    if (!std::exchange(isBuilt_, true)) Build();
    _hero->Wear(club_->GetCurrentOutfitParts());
    ScrollToLatestPerk();
}

void TalentsWindow::Build()
{
    std::vector<int> levelsOfPerks;
    for (auto& perk : talents_->AllPerks()) levelsOfPerks.push_back(perk.Level());
    auto levels = FindLevelHeights(levelsOfPerks, _spacing);
    _perksController->Setup(_spacing);
    _skillsController->Setup(levels);
    _levelsController->Setup(levels);
    // Four perks 250 apart span 3 * 250 = 750; with offsets of 800 and 500 the content is 2050
    // high.
    float highest = levelsOfPerks.empty() ? 0 : _spacing * static_cast<float>(levelsOfPerks.size() - 1);
    _windowScroll->Content()->SetSize(Engine::Axis::Vertical, _bottomOffset + highest + _topOffset);
}

void TalentsWindow::ScrollToLatestPerk()
{
    if (auto* perk = _perksController->FindLatestPerk()) SetScrollToMiddle(*_windowScroll, *perk->GetTransform().Rect());
    else ScrollToBottom(*_windowScroll);
}

void TalentsWindow::OpenDetails() { ui_->ShowWindow<TalentsDetailsWindow>(); }

}  // namespace Tarnwick::Pellaro::UI
