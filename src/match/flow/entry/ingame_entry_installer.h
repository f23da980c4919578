/*
 * Binds the way into a match on two levels. CurrentMatch goes into the container that is passed
 * in, where it is shared beyond this module, while the facade's services and settings go into the
 * module's own container. The facade then fills the same CurrentMatch that others read.
 */
#pragma once
#include "match/flow/entry/ingame_entry_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::IngameEntry {

class IngameEntryInstaller : public SceneInstaller<IngameEntryFacade, IMatchEntry> {
public:
    void InstallBindings(Engine::Container& container) override
    {
        auto match = std::make_shared<Ingame::CurrentMatch>();
        match->data = _firstMatch;
        // Bound before the base class adds its bindings, among them the facade, which takes a
        // CurrentMatch in its constructor.
        container.Bind<Ingame::CurrentMatch>().FromInstance(std::move(match));  // for the scene of the match
        SceneInstaller::InstallBindings(container);
    }

private:
    void Install(Engine::Container& module) override
    {
        module.Bind<IngameEntryModel>();
        // The settings are copied into a shared object of their own, whereas the pitch positions
        // below are shared with this installer.
        module.Bind<IngameEntryMockSettings>().FromInstance(std::make_shared<IngameEntryMockSettings>(_mockSettings));
        module.Bind<PitchPositionSettings>().FromInstance(_pitchPositions);
        module.Bind<IngameEntryPlayerDataService>();
        module.Bind<IngameEntryMockTeamService>();
        module.Bind<IngameEntryMockService>();
    }

    IngameEntryMockSettings _mockSettings;
    std::shared_ptr<PitchPositionSettings> _pitchPositions;
    std::shared_ptr<Ingame::IngameInitData> _firstMatch;  // used if the pitch is opened before any match has been entered

public:
    FIELDS_OF(SceneInstaller, IngameEntryInstaller, _mockSettings, _pitchPositions, _firstMatch)
};

}  // namespace Tarnwick::Pellaro::IngameEntry
