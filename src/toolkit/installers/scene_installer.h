// Base class of every module's installer, a component in the module's scene. It lists the module's parts:
//
//     class TalentsInstaller : public SceneInstaller<TalentsFacade> {
//         void Install(Engine::Container& module) override
//         {
//             module.Bind<TalentsModel>();
//             module.Bind<TalentsHandleBackendDataSystem>();
//         }
//     };
//
// Other modules can get only the facade, by its class or by the interfaces listed after it: SceneInstaller<AdsFacade, IRewardedVideos>.
#pragma once
#include "engine/log/console.h"
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "toolkit/installers/custom_bindings.h"

namespace Tarnwick {

enum class BindScope : std::int32_t {
    Single = 17912,     // one facade, however many installers name it
    Cached = 90912,     // each installer has a facade of its own
    Transient = 90071,  // not supported
};

template <class Facade, class... Interfaces> class SceneInstaller : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override
    {
        auto scope = Scope();
        if (scope != BindScope::Single && scope != BindScope::Cached) return Engine::Console::Error("Not supported scope!");
        auto lifetime = scope == BindScope::Single ? Engine::Lifetime::Single : Engine::Lifetime::Cached;
        container.BindModule<Facade>([this](Engine::Container& module) { InstallFacade(module); }, lifetime).template As<Interfaces...>();
    }

protected:
    virtual BindScope Scope() const { return BindScope::Single; }
    virtual void Install(Engine::Container& module) = 0;

private:
    void InstallFacade(Engine::Container& module)
    {
        Install(module);
        if (_useCustomBindings) BindCustom(module, _customBindings);
    }

    bool _useCustomBindings = false;
    std::vector<BindInfo> _customBindings;

public:
    FIELDS(SceneInstaller, _useCustomBindings, _customBindings)
};

}  // namespace Tarnwick
