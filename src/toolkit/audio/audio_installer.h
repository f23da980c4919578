/*
 * Supplies the options from which AudioFacade is built, taken from fields that a template can set.
 */
#pragma once
#include "toolkit/audio/audio_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick {

class AudioInstaller : public SceneInstaller<AudioFacade> {
    void Install(Engine::Container& module) override
    {
        // The arguments follow the order of the fields in Options: settings first, then showLogs.
        module.Bind<AudioFacade::Options>().FromInstance(std::make_shared<AudioFacade::Options>(_audioSettings, _showLogs));
    }

    bool _showLogs = false;
    std::shared_ptr<AudioSettings> _audioSettings = std::make_shared<AudioSettings>();

public:
    FIELDS_OF(SceneInstaller, AudioInstaller, _showLogs, _audioSettings)
};

}  // namespace Tarnwick
