#pragma once
#include "framework/metadata/build_info.h"
#include "meta/game/game_facade.h"
#include "meta/game/tutorials.h"
#include "publisher/remote/remote_config_facade.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::RateUs {

struct RateUsModel : SaveDataBase, ISaveConsumer<RateUsModel> {
    static constexpr auto SaveKey = "RateUsModel";
    bool WasRateUsAccepted = false;
    bool WasRateUsOfferedThisSession = false;  // not saved

    void Setup(RateUsModel* loaded, RateUsModel&) override
    {
        if (loaded) WasRateUsAccepted = loaded->WasRateUsAccepted;
    }
    FIELDS_OF(SaveDataBase, RateUsModel, WasRateUsAccepted)
};

// Asks players who have completed the last lesson to rate the game, once per run, until they do.
class RateUsFacade : public Engine::Kernel {
public:
    RateUsFacade(Engine::Container& module, RateUsModel& model, StorageFacade& storage, const Pellaro::Game::GameFacade& game,
                 Pellaro::Tutorial::ITutorials& tutorials, Engine::Optional<Pellaro::RemoteConfig::RemoteConfigFacade> remoteConfig);

    bool IsToOffer() const;
    void HandleOffered() { model_.WasRateUsOfferedThisSession = true; }
    void HandleRateUs();             // the player agrees: opens the store, and never asks again
    bool ShouldUseSafeView() const;  // the store does not want stars next to the question in this version

private:
    RateUsModel& model_;
    StorageFacade& storage_;
    const Pellaro::Game::GameFacade& game_;
    Pellaro::Tutorial::ITutorials& tutorials_;
    Engine::Optional<Pellaro::RemoteConfig::RemoteConfigFacade> remoteConfig_;
};

}  // namespace Tarnwick::RateUs
