/*
 * Checks that a player made by the rules survives a save and a restart unchanged. The first pass
 * finds nothing stored, lets the rules create the player and saves; the second builds everything
 * anew, loads, and compares the JSON without running a rule.
 */
#include "backend/backend_model_storage.h"
#include "backend/player_store.h"
#include "backend_rules/backend_rules.h"
#include "engine/json/json.h"
#include "tests/support/data.h"

using namespace Tarnwick::Backend;

namespace {

// One run of the game, from loading the player to the last save.
struct Game {
    explicit Game(Tarnwick::StorageFacade& storage) : savedModel(model, storage)
    {
        model.PlayerId = "player";
        storage.LoadDataToConsumer(Tarnwick::Backend::BackendModel::SaveKey, model, model);
    }
    // Dereferences the user data, so on the first pass it can be called only after the start
    // request has filled it.
    std::string State() { return Engine::ToJson(*model.UserData.Value()); }

    // Must stay the first member, since the ones below are built from it in order of declaration.
    Tarnwick::Backend::BackendModel model;
    BackendModelStorage savedModel;
    PlayerStore store{model, savedModel};
    Tarnwick::Pellaro::BackendLogic::BackendRules rules{store, [] { return Engine::Clock::Current().UtcNow(); }};
};

struct SavedPlayerTest : DataTest {};

TEST_F(SavedPlayerTest, ComesBackAsTheRulesHaveLeftIt)
{
    std::string last;
    for (int start = 0; start < 2; ++start) {
        Start();
        world.directories.assets = "assets";  // for the balancing tables
        Tarnwick::StorageFacade storage;
        Wait(storage.Initialize({}));
        Game game(storage);
        if (start == 0) {
            EXPECT_EQ(game.model.UserData.Value(), nullptr);
            Tarnwick::BackendModel::StartClientParameters parameters;
            game.rules.functions.Run("ApplicationStartClient", &parameters);
            last = game.State();
            EXPECT_TRUE(Wait(Halvene::Core::Data()->SaveAll()));
        } else EXPECT_EQ(game.State(), last);
    }
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
