/*
 * Keeps a figure's kick target in step with the service that handles it, and carries out its
 * kicks. DefineKickTarget searches while the figure has the ball, AssignKickTarget stores what it
 * finds, and KickWithCurrentKickService uses the service chosen that way. Both ways of kicking
 * pass through PrepareForKick, which raises JustKickedBall until Step has counted the time down.
 */
#include "match/kicks/character/character_kicks.h"

#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
constexpr float justKickedDuration = 0.31f;  // seconds: 19 steps
}

CharacterKicks::CharacterKicks(IngameCharacterFacade& character, IngameCharacterModel& model, IngameCharacterView& view,
                               ActorBallService& ball, KickFacade& kicks, KickTargetsFacade& targets,
                               Engine::All<IIngameCharacterKickService> services)
    : character_(character),
      model_(model),
      view_(view),
      ball_(ball),
      kicks_(kicks),
      targets_(targets),
      services_(services)
{
    // AssignKickTarget looks for a service only when the target changes, so the one for no target
    // is set here.
    model_.CurrentKickService = GetServiceForTarget(nullptr);
}

IIngameCharacterKickService* CharacterKicks::GetServiceForTarget(const KickTarget* target) const
{
    // The first service that supports the target is taken, so their order counts if several do.
    auto found = std::ranges::find_if(services_, [&](auto& service) { return service.get().IsTargetSupportedByThisService(target); });
    return found == services_.end() ? nullptr : &found->get();
}

KickTarget* CharacterKicks::TryFindBestTarget(Engine::Vector3 from, Engine::Vector3 direction) const
{
    KickTarget* best = nullptr;
    for (auto* target : targets_.AllTargets()) {
        if (!target->IsActive()) continue;
        auto* service = GetServiceForTarget(target);
        if (!service || !service->IsTargetValid(target, from, direction)) continue;
        // The best target so far judges the newcomer, and keeps its place unless that one is
        // better.
        if (!best || best->IsComparedTargetBetter(*target, from, direction)) best = target;
    }
    return best;
}

void CharacterKicks::DefineKickTarget(Engine::Vector3 direction)
{
    AssignKickTarget(model_.BallData.HasBall.Value() ? TryFindBestTarget(view_.Position(), direction) : nullptr);
}

void CharacterKicks::AssignKickTarget(KickTarget* target)
{
    auto* former = std::exchange(model_.CurrentKickTarget, target);
    // The same target again changes nothing, so the figure does not register with it twice.
    if (former == target) return;
    model_.CurrentKickService = GetServiceForTarget(target);
    if (former) former->UnregisterInterested(character_);
    if (target) target->RegisterInterested(character_);
}

void CharacterKicks::KickWithCurrentKickService()
{
    PrepareForKick();
    // Checked after PrepareForKick has ended the control of the ball, since a ball with an owner
    // is not kicked.
    auto& ball = model_.BallData.BallFacade;
    if (ball && !ball->Stopped() && !ball->HasOwner().Value()) model_.CurrentKickService->PerformKick();
}

void CharacterKicks::PrepareForKick()
{
    if (model_.BallData.HasBall.Value()) ball_.EndControllingBall();
    justKicked_ = justKickedDuration;
    SetSafely(model_.BallData.JustKickedBall, true);
}

void CharacterKicks::MakeKick(IngameBallFacade& ball, Engine::Vector3 force, float uncontrolableDuration, float predictedDistance)
{
    PrepareForKick();
    kicks_.Kick({{.KickCharacterId = model_.ActorId(),
                  .KickTeamId = model_.TeamData().ID,
                  .Ball = ball,
                  .KickForce = force,
                  .PredictedDistance = predictedDistance},
                 uncontrolableDuration});
}

void CharacterKicks::Step(float seconds)
{
    if (justKicked_ <= 0) return;
    justKicked_ -= seconds;
    // With steps of 1/60 second, 18 of them leave 0.01 of the 0.31 seconds, and the 19th goes
    // below zero and lowers the flag. A new kick in the meantime starts the time afresh.
    if (justKicked_ <= 0) model_.BallData.JustKickedBall.SetValue(false);
}

}  // namespace Tarnwick::Pellaro::Ingame
