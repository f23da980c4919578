/*
 * Puts a number at the height of each level and stretches a bar up to the player's level.
 */
#include "screens/talents/levels_controller.h"

#include "engine/templates/instantiate.h"
#include "screens/common/texts.h"

namespace Tarnwick::Pellaro::UI {

void TalentsLevelIndicatorController::Setup(int level, float height)
{
    _levelNumberText->SetTextDirectly(LevelText(level));
    GetTransform().Rect()->SetAnchoredPosition({0, height});
    GetObject().SetActive(true);
}

void LevelsController::Setup(LevelHeights levels)
{
    levels_ = std::move(levels);
    for (auto& [level, height] : levels_) Engine::Instantiate(*_levelTemplate, &GetObject()).Setup(level, height);
}

void LevelsController::ShowProgress()
{
    // OnEnabled may bring us here before Setup has stored the levels; the bar then keeps its size.
    if (levels_.empty()) return;
    float top = HeightOf(levels_, player_->Level().QtyValue());
    // Measured from the bar's position: a top of 300 and a position of -50 give a size of 350.
    _levelProgressBg->SetSize(Engine::Axis::Vertical, top - _levelProgressBg->AnchoredPosition().y);
}

}  // namespace Tarnwick::Pellaro::UI
