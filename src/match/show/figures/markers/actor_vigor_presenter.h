// A bar above the figure that the player steers: how long it can still run with the ball.
#pragma once
#include "engine/animation/animation.h"
#include "match/show/figures/figure_view.h"

namespace Tarnwick::Pellaro::Ingame {

class ActorVigorPresenter final : public FigureView {
public:
    void OnUpdate() override { _bar->GetObject().SetActive(IsOurs() && Model().IsSelected.Value()); }

private:
    void Begin() override;
    void ShowLeft(const float& vigorLeft);

    Engine::Handle<Engine::Animation> _bar;
    Engine::Handle<Engine::Object> _fill;  // its width is what is left
    Engine::Handle<Engine::Object> _burn;  // shown while the bar shrinks

    float fill_ = 1;

public:
    FIELDS(ActorVigorPresenter, _bar, _fill, _burn)
};

}  // namespace Tarnwick::Pellaro::Ingame
