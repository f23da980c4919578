/*
 * Stages a super shot: Perform halts time, locks the characters and waits until both the bonus and
 * the effect are done, or until the shot is stopped. StopPerform undoes all this for both endings
 * and completes stopped_, which tells a Perform still waiting to return false.
 */
#include "match/kicks/super_shot/super_shots_facade.h"

#include "engine/log/guard.h"
#include "match/records/lock_keys.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
constexpr float bonusPerTap = 0.05f;
constexpr int mostTapsOfTheComputer = 4;
}  // namespace

Engine::Task<bool> SuperShotsFacade::Perform(IShotStage& stage, ShotData shot)
{
    StopPerform();
    // A new completion for this shot. The local copy still refers to it when a later Perform
    // replaces the member.
    auto stopped = stopped_ = {};
    SetSafely(clicksBonus_, 1);
    stillTime_.emplace();
    Engine::Guarded([&] { characters_->LockAllCharacters(SuperShotLockKey); });
    SetSafely(isPerforming_, true);
    // Whoever watches isPerforming_ may already have stopped the shot; then nothing is shown.
    if (stopped.IsCompleted()) co_return false;
    try {
        bonus_ = CollectBonus(teams_.Get(shot.KickTeamId).data.IsPlayerTeam);
        auto shown = Engine::WhenAll({bonus_, stage.ShowShotEffect(shot)});
        co_await Engine::WhenAny({shown, stopped.Task()});
        // WhenAny just ends the wait; awaiting the failed task again throws its error into the
        // catch below.
        if (shown.IsFaulted()) co_await shown;
    } catch (...) {  // time goes on, and the shot is taken anyway
        Engine::Console::Error(Engine::DescribeError(std::current_exception()));
    }
    // Must be asked before StopPerform, which completes the same object and would make a finished
    // shot look stopped.
    if (stopped.IsCompleted()) co_return false;
    StopPerform();
    co_return true;
}

Engine::Task<> SuperShotsFacade::CollectBonus(bool isPlayerTeam)
{
    if (isPlayerTeam) return taps_.Collect(clicksBonus_, bonusPerTap);
    // Draws 1 to 4 taps, as the upper bound is excluded; 3 taps give 1.15.
    auto taps = static_cast<float>(steps_.Random().Below(1, mostTapsOfTheComputer + 1));
    clicksBonus_.SetValue(1 + bonusPerTap * taps);
    return Engine::CompletedTask();
}

void SuperShotsFacade::StopPerform()
{
    if (!isPerforming_.Value()) return;
    stillTime_.reset();
    // Copied first, since a watcher of isPerforming_ could start another shot and replace the
    // member; the old shot's completion must still be the one that ends.
    auto stopped = stopped_;
    Engine::Guarded([&] { characters_->UnlockAllCharacters(SuperShotLockKey); });
    SetSafely(isPerforming_, false);
    stopped.Complete();
}

void SuperShotsFacade::Dispose()
{
    stillTime_.reset();
    Kernel::Dispose();
}

}  // namespace Tarnwick::Pellaro::Ingame
