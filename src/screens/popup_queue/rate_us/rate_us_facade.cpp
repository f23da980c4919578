/*
 * Decides whether to ask for a rating and records the answer. Acceptance goes to storage and
 * lasts, while the offered flag holds for the current run.
 */
#include "screens/popup_queue/rate_us/rate_us_facade.h"

namespace Tarnwick::RateUs {

using namespace Pellaro;
using RemoteConfig::RemoteConfigKeys;

RateUsFacade::RateUsFacade(Engine::Container& module, RateUsModel& model, StorageFacade& storage, const Game::GameFacade& game,
                           Tutorial::ITutorials& tutorials, Engine::Optional<RemoteConfig::RemoteConfigFacade> remoteConfig)
    : Kernel(module),
      model_(model),
      storage_(storage),
      game_(game),
      tutorials_(tutorials),
      remoteConfig_(std::move(remoteConfig))
{
    storage_.LoadDataToConsumer(RateUsModel::SaveKey, model_, model_);
}

bool RateUsFacade::IsToOffer() const
{
    bool hasLearned = !tutorials_.IsTutorialDisabled() && tutorials_.IsTutorialCompleted(Tutorial::TutorialId::LastTutorial);
    return hasLearned && !model_.WasRateUsAccepted && !model_.WasRateUsOfferedThisSession;
}

void RateUsFacade::HandleRateUs()
{
    // Saved before the store opens, so the answer is kept even if the player does not return from
    // there.
    model_.WasRateUsAccepted = true;
    storage_.SaveData(RateUsModel::SaveKey, model_);
    game_.OpenGameStorePage();
}

bool RateUsFacade::ShouldUseSafeView() const
{
    // Without a remote config the answer is false. Otherwise the versions must match exactly: a
    // configured "1.2" does not affect a build "1.2.1".
    return remoteConfig_ && remoteConfig_->GetStringValue(RemoteConfigKeys::SafeModeVersion, "0") == Halvene::BuildInfo::BuildVersion();
}

}  // namespace Tarnwick::RateUs
