/*
 * Owns the balls of a match, creates and destroys them, and advances them in the HeldBalls phase
 * of each step. A destroyed ball leaves the list at once but stays in memory until the next step,
 * so references to it outlast the events about its end.
 */
#include "match/ball/balls_facade.h"

namespace Tarnwick::Pellaro::Ingame {

void BallsFacade::Initialize()
{
    Kernel::Initialize();
    steps_.Join(MatchPhase::HeldBalls, {this, &BallsFacade::Carry});
}

void BallsFacade::Carry(float seconds)
{
    destroyed_.clear();
    for (auto& ball : balls_) ball->Step(seconds);
}

IngameBallFacade& BallsFacade::CreateBall(Engine::Vector3 position)
{
    // Ids count upwards, so that of a destroyed ball is not given to a later one.
    auto& ball = *balls_.emplace_back(std::make_unique<IngameBallFacade>(++lastId_, pitch_.Ground(), settings_, position));
    Engine::Guarded([&] { onBallCreated_.Fire(ball); });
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
    // Taken out of the list before the events: a subscriber that destroys the same ball again
    // finds nothing, and the reference stays valid because only the pointer moves.
    destroyed_.push_back(std::move(*found));
    balls_.erase(found);
    ball.Stop();
    Engine::Guarded([&] { onBallDestroyRequest_.Fire(ball); });
    ball.End();
}

// Subscribers may create new balls, which stay, and destroy others.
void BallsFacade::DestroyAllBalls()
{
    // Runs backwards and tests the size again, since a subscriber may have removed several balls
    // at once.
    for (auto i = balls_.size(); i-- > 0;)
        if (i < balls_.size()) DestroyBall(*balls_[i]);
}

void BallsFacade::StopAllBalls()
{
    for (std::size_t i = 0; i < balls_.size(); ++i) balls_[i]->Stop();  // by index, since subscribers may change the list
}

}  // namespace Tarnwick::Pellaro::Ingame
