// The music of the game's states. Whatever comes next fades it out.
#pragma once
#include "engine/container/hooks.h"
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "match/flow/match_screens.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Begins with its scene.
class SceneMusic final : public Engine::Component {
public:
    void OnCreated() override
    {
        if (auto* audio = AudioFacade::Instance()) audio->SetMusic(_music, &GetObject());
    }

private:
    std::string _music;

public:
    FIELDS(SceneMusic, _music)
};

// Ends the menu's music when the match begins; from then on, the match's windows bring their own.
class MenuMusicEnd final : public Engine::IInitializable {
public:
    explicit MenuMusicEnd(IMatchScreens& screens) : screens_(screens) {}
    void Initialize() override { screens_.HasStartBegun().Subscribe({this, &MenuMusicEnd::FadeOut}, withCall); }

private:
    void FadeOut(const bool& hasStartBegun)
    {
        auto* audio = AudioFacade::Instance();
        if (hasStartBegun && audio) audio->FadeOutMusic(audio->Settings()._musicFadeDuration);
    }
    IMatchScreens& screens_;
};

// Must come before the installer of the rules, which begin the match at once.
class MenuMusicEndInstaller final : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override { container.Bind<MenuMusicEnd>(); }
    FIELDS(MenuMusicEndInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
