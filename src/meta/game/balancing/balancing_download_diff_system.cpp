#include "meta/game/balancing/balancing_download_diff_system.h"

#include "engine/log/guard.h"
#include "framework/configuration/config_tools.h"
#include "framework/json/json_parser.h"
#include "framework/log/log.h"

namespace Tarnwick::Pellaro {

namespace {
using Halvene::PropertyTree;

constexpr char ConfigDiffKey[] = "ConfigDiff";

// The part of the patch that changes rows of tables. The patch comes from outside, so it must neither remove a table nor touch the rest of
// the configuration, which names addresses and classes.
std::string ChangesOfTables(const std::string& patchText)
{
    auto patch = Halvene::Serialization::Json::GetPropertyTreeFromJson(patchText);
    PropertyTree changes;
    for (auto& [index, table] : Halvene::Core::Config().GetPropertyTree("tables")->Properties()) {
        auto changed = patch->GetPropertyTree(table.Value());
        auto rows = changed ? changed->GetPropertyTree("_data") : nullptr;
        if (!rows) continue;
        auto node = std::make_shared<PropertyTree>();
        node->AddPropertyTree("_data", std::move(rows));
        changes.AddPropertyTree(table.Value(), std::move(node));
    }
    if (changes.PropertyTrees().size() < patch->PropertyTrees().size() + patch->Properties().size())
        Halvene::Log::WarningFormat("{0} may only change rows of balancing tables. The rest of it is ignored.", ConfigDiffKey);
    return Halvene::Serialization::Json::GetJsonFromPropertyTree(changes);
}
}  // namespace

void BalancingDownloadDiffSystem::ApplyPatch(bool isBackendReady)
{
    if (!isBackendReady) return;
    auto patch = backend_.TitleData().find(ConfigDiffKey);
    if (patch != backend_.TitleData().end() && !patch->second.empty())
        Engine::Guarded([&] {
            Halvene::Config::ConfigTools::ApplyPatch(ChangesOfTables(patch->second), true, Halvene::Config::PatchSource::TitleData);
        });
    model_.DidApplyConfigDiffPatch = true;  // even if the patch has failed: the game waits for this
}

}  // namespace Tarnwick::Pellaro
