/*
 * Places a connector and fills its upper or lower branch. Setup stops a fill that is still running
 * before it empties the bars, since that fill would go on writing values into a reused view.
 */
#include "screens/tournament/bracket/tournament_connector_view.h"

namespace Tarnwick::Pellaro::UI {

void TournamentConnectorView::Setup(Engine::Vector2 anchoredPosition, Engine::Vector2 size)
{
    auto& rect = *GetTransform().Rect();
    rect.SetAnchoredPosition(anchoredPosition);
    rect.SetSize(size);
    filling_.Kill();
    for (auto* bars : {&_topFillSliders, &_bottomFillSliders})
        for (auto& bar : *bars) bar->SetValue(0);
}

float TournamentConnectorView::ShowFill(bool fromTop)
{
    std::vector<Engine::Tween> fills;
    for (auto& bar : fromTop ? _topFillSliders : _bottomFillSliders)
        fills.push_back(Engine::TweenValue(*this, 0, 1, _fillDuration, [bar](float value) { bar->SetValue(value); }).With(_fillEase));
    // The bars fill one after the other, so three bars at 0.3 seconds each take 0.9.
    float duration = _fillDuration * static_cast<float>(fills.size());
    filling_ = Engine::InOrder(*this, std::move(fills));
    return duration;
}

}  // namespace Tarnwick::Pellaro::UI
