// Shows the player where a pass would meet the wall, and the directions in which it would come and go.
#pragma once
#include "match/kicks/wall_pass/wall_pass_target.h"
#include "match/show/figures/figure_view.h"

namespace Tarnwick::Pellaro::Ingame {

class WallPassTargetView final : public FigureView {
public:
    void OnLateUpdate() override;  // it stands at the wall, wherever the figure goes

private:
    const WallPassTarget* FindTarget() const;

    Engine::Handle<Engine::Object> _marker;
    Engine::Handle<Engine::Object> _inArrow;
    Engine::Handle<Engine::Object> _outArrow;
    float _offsetFromWall = 0.5f;
    float _arrowsDistanceFromCenter = 1.5f;

public:
    FIELDS(WallPassTargetView, _marker, _inArrow, _outArrow, _offsetFromWall, _arrowsDistanceFromCenter)
};

}  // namespace Tarnwick::Pellaro::Ingame
