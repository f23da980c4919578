/*
 * Keeps the record of learned lessons, saves it and announces completions. The constructor asks
 * storage to load the model, which the queries then read directly. Asking whether lessons are
 * disabled can itself change the record, because it may mark all of them as completed.
 */
#include "screens/tutorials/tutorial_facade.h"

#include "screens/tutorials/skipped_tutorials.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Tutorial {

TutorialFacade::TutorialFacade(Engine::Container& module, TutorialModel& model, TutorialIngameTutorialService& onPitch,
                               TutorialTargetsService& targets, const Match::MatchFacade& matches,
                               const RemoteConfig::IRemoteSwitches& switches, StorageFacade& storage)
    : Kernel(module),
      model_(model),
      onPitch_(onPitch),
      targets_(targets),
      matches_(matches),
      switches_(switches),
      storage_(storage)
{
    storage_.LoadDataToConsumer(TutorialModel::SaveKey, model_, model_);
}

bool TutorialFacade::IsTutorialDisabled()
{
    if (!AreTutorialsSkipped() && !switches_.GetAbBoolValue(RemoteConfig::RemoteConfigKeys::DisableMetaTutorial, false)) return false;
    // The flag is set before the lessons are marked, so this happens once per facade, and a
    // listener that asks again during the events does not start another round.
    if (!std::exchange(isDisabled_, true)) MarkAllTutorialCompleted();
    return true;
}

bool TutorialFacade::IsTutorialCompleted(TutorialId id) const
{
    return std::ranges::find(model_.CompletionInfos, id, &TutorialCompletionInfo::TutorialId) != model_.CompletionInfos.end();
}

// A lesson completed after 5 matches is recent while the count is 5, and no longer at 6.
bool TutorialFacade::WasTutorialCompletedRecently(TutorialId id) const
{
    return std::ranges::any_of(model_.CompletionInfos, [&](auto& completion) {
        return completion.TutorialId == id && completion.MatchesCountOnCompletion == matches_.PlayedMatchesCount();
    });
}

void TutorialFacade::MarkTutorialCompleted(TutorialId id)
{
    // A repeated completion keeps the first entry with its match count, but is still saved and
    // announced.
    if (!IsTutorialCompleted(id)) model_.CompletionInfos.push_back({id, matches_.PlayedMatchesCount()});
    Save();
    onTutorialCompleted_.Fire(id);
}

void TutorialFacade::MarkAllTutorialCompleted()
{
    // Number 0, the value of a default TutorialId, is left out. Each other lesson is saved and
    // announced separately.
    for (auto& lesson : EnumeratorsOf(TutorialId{}))
        if (lesson.number != 0) MarkTutorialCompleted(static_cast<TutorialId>(lesson.number));
}

void TutorialFacade::MarkIngameMechanicsTutorialCompleted()
{
    model_.IsIngameMechanicsTutorialCompleted = true;
    Save();
}

}  // namespace Tarnwick::Pellaro::Tutorial
