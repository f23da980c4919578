// The developers' tools: pages of options that depend on the game's state. A build for players has them only if its save says so. Where
// they exist, their handle is on the screen.
#pragma once
#include "backend/backend_facade.h"
#include "debug/pages/debug_options_model.h"
#include "debug/pages/debug_page.h"
#include "meta/game/game_facade.h"
#include "toolkit/storage/storage_facade.h"

#include <memory>

namespace Tarnwick::Pellaro::DebugOptions {

class DebugOptionsFacade : public Engine::Kernel {
public:
    DebugOptionsFacade(Engine::Container& module, DebugOptionsModel& model, StorageFacade& storage, Game::GameFacade& game,
                       Backend::BackendFacade& backend)
        : Kernel(module),
          model_(model),
          storage_(storage),
          game_(game),
          backend_(backend)
    {
    }
    ~DebugOptionsFacade() override { EndTasks(); }
    void Initialize() override { Begin().Forget(); }
    void Dispose() override
    {
        Kernel::Dispose();
        pages_.clear();  // ends their tasks while the game still exists
    }

    bool AreOn() const { return !pages_.empty(); }
    std::vector<DebugOptionGameStateBase*> PagesNow() const;  // for the game's current state or, while it switches, the previous one

private:
    Engine::Task<> Begin();
    void HandleStateChange(Halvene::States::IState* const& state);

    DebugOptionsModel& model_;
    StorageFacade& storage_;
    Game::GameFacade& game_;
    Backend::BackendFacade& backend_;
    struct Entry {
        std::unique_ptr<DebugOptionGameStateBase> page;
        bool isThere = false;
    };
    std::vector<Entry> pages_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
