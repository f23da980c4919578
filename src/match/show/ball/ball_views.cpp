/*
 * Keeps a view for each ball shown and reuses those that have become free. Events assign balls to
 * views; each match step moves the views, and each frame draws them between two steps. Inject has
 * to run before OnCreated, which uses the pointers it stores.
 */
#include "match/show/ball/ball_views.h"

#include "engine/templates/instantiate.h"

namespace Tarnwick::Pellaro::Ingame {

void BallViews::Inject(Engine::Container& modules, BallsFacade& balls, MatchSteps& steps)
{
    modules_ = &modules;
    balls_ = &balls;
    steps_ = &steps;
}

void BallViews::OnCreated()
{
    for (auto& ball : balls_->AllBalls()) Show(*ball);
    balls_->OnBallCreated().Subscribe({this, &BallViews::Show});
    balls_->OnBallDestroyRequest().Subscribe({this, &BallViews::Hide});
    steps_->Join(MatchPhase::Views, {this, &BallViews::Step});
}

void BallViews::Show(IngameBallFacade& ball)
{
    // Hiding a view leaves its ball set, so the view is free only once Ball() itself gives null.
    auto free = std::ranges::find_if(views_, [](auto& view) { return !view->Ball(); });
    if (free == views_.end()) {
        free = views_.insert(free, Engine::Instantiate(*_ball, &GetObject(), modules_));
        (*free)->GetObject().SetActive(true);
    }
    (*free)->Show(ball);
}

void BallViews::Hide(IngameBallFacade& ball)
{
    for (auto& view : views_)
        if (view->Ball() == &ball) view->Hide();
}

void BallViews::Step(float)
{
    for (auto& view : views_) view->Step();
}

void BallViews::OnUpdate()
{
    for (auto& view : views_) view->Draw(steps_->NextStepShare());
}

}  // namespace Tarnwick::Pellaro::Ingame
