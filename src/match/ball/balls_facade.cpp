#include "match/ball/balls_facade.h"

namespace Tarnwick::Pellaro::Ingame {

void BallsFacade::Initialize()
{
    Kernel::Initialize();
    steps_.Join(MatchPhase::Ball, {this, &BallsFacade::Step});
}

void BallsFacade::Dispose()
{
    steps_.Leave({this, &BallsFacade::Step});
    Kernel::Dispose();
}

void BallsFacade::Step(float)
{
    for (std::size_t i = 0; i < balls_.size(); ++i) balls_[i]->Step();
}

IngameBallFacade& BallsFacade::CreateBall(Engine::Vector3 position)
{
    auto& ball = *balls_.emplace_back(std::make_unique<IngameBallFacade>(++lastId_, pitch_.Ground(), position));
    onBallCreated_.Fire(ball);
    return ball;
}

IngameBallFacade* BallsFacade::TryGetBall(BallId id) const
{
    auto found = std::ranges::find_if(balls_, [id](auto& ball) { return ball->Id() == id; });
    return found == balls_.end() ? nullptr : found->get();
}

void BallsFacade::DestroyBall(IngameBallFacade& ball)
{
    auto found = std::ranges::find_if(balls_, [&](auto& other) { return other.get() == &ball; });
    if (found == balls_.end()) return;
    auto destroyed = std::move(*found);
    balls_.erase(found);
    onBallDestroyRequest_.Fire(ball);
    ball.Stop();
}

void BallsFacade::DestroyAllBalls()
{
    while (!balls_.empty()) DestroyBall(*balls_.back());
}

void BallsFacade::StopAllBalls()
{
    for (std::size_t i = 0; i < balls_.size(); ++i) balls_[i]->Stop();  // whoever held one may destroy it
}

}  // namespace Tarnwick::Pellaro::Ingame
