#include "meta/game/game_facade.h"

#include "engine/window/links.h"
#include "framework/core/core.h"
#include "framework/metadata/application_metadata_service.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Game {

// The rest of the module starts after the settings are loaded. These wait for the storage, which starts after login.
Engine::Task<> GameFacade::Begin()
{
    co_await storage_.LoadDataToConsumerAsync(GameModel::SaveKey, defaults_, model_, {});
    Kernel::Initialize();
}

void GameFacade::Save()
{
    auto settings = model_.Settings();
    storage_.SaveData(GameModel::SaveKey, settings);
}

float GameFacade::GetNormalizedInitializationProgress() const
{
    auto& steps = model_.PreInitializationSteps;
    auto current = std::ranges::find(steps, model_.CurrentPreInitializationStep);
    if (current == steps.end()) return 0;
    return static_cast<float>(current - steps.begin()) / static_cast<float>(steps.size() - 1);
}

void GameFacade::OpenGameStorePage() const
{
    auto* application = Halvene::Core::GetService<Halvene::Metadata::IApplicationMetadataService>();
    if (application) Engine::OpenLink("market://details?id=" + application->StoreApplicationIdentifier());
}

}  // namespace Tarnwick::Pellaro::Game
