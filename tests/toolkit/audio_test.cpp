/*
 * Runs the audio module against a fake service that writes the plays, fades, stops and mutes it
 * receives into one string, so a test can compare their exact order. The fixture registers the
 * fake, hands its class name to the configuration, initializes the core and then installs the
 * module. The tests work the switches, the facade or components on scene objects, and reading the
 * string also empties it.
 */
#include "engine/canvas/controls/button.h"
#include "tests/support/module_test.h"
#include "toolkit/audio/audio_components.h"
#include "toolkit/audio/audio_installer.h"

#include <fmt/format.h>

using namespace Tarnwick;
using namespace Halvene;

namespace {

// One string serves the service and its sounds, which keeps their calls in one order. It outlives
// a test, so the fixture clears it.
std::string heard;  // the calls that the sounds received

struct FakeAudio : CoreService, Halvene::Audio::IAudioService {
    struct Sound : Halvene::Audio::ICoreAudioSource {
        explicit Sound(std::string name) : key(std::move(name)) {}
        void Play() override { heard += key + " plays|"; }
        void Pause() override {}
        void FadeIn(float seconds) override { heard += fmt::format("{} in {}|", key, seconds); }
        void FadeOut(float seconds) override { heard += fmt::format("{} out {}|", key, seconds); }
        void Stop() override { heard += key + " stops|"; }
        bool IsPlaying() const override { return true; }
        float Volume() const override { return 1; }
        void SetVolume(float) override {}
        Engine::AudioSource* Output() const override { return nullptr; }
        std::string key;
    };
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    std::shared_ptr<Halvene::Audio::ICoreAudioSource> Play(const std::string& key) override
    {
        heard += key + "|";
        // The key is written down even when there is no sound for it, so a test can see that the
        // module asked and then had to cope with null.
        return key == "unknown" ? nullptr : std::make_shared<Sound>(key);
    }
    std::shared_ptr<Halvene::Audio::ICoreAudioSource> GetAudioSource(const std::string& key) override
    {
        // Unlike Play, this writes nothing, so such a sound shows up only through what is done
        // with it later.
        return std::make_shared<Sound>(key);
    }
    void SetMute(bool isMuted, SoundType type, float) override
    {
        // The flag says muted, so true is written as "off".
        heard += fmt::format("{} {}|", Engine::NameOf(type), isMuted ? "off" : "on");
    }
    void SetMuteTemporary(bool, float) override {}
};

struct Switches : ISoundSwitches {
    IReadOnlyObservableProperty<bool>& IsMusicOn() const override { return music; }
    IReadOnlyObservableProperty<bool>& IsSfxOn() const override { return effects; }
    // The start values differ, so the first test would notice if the two switches were mixed up.
    ObservableProperty<bool> music{false}, effects{true};
};

struct SoundsTest : ModuleTest {
    SoundsTest()
    {
        services.Add<FakeAudio, Halvene::Audio::IAudioService>();
        Core::Config().GetProperty("servicesFacade/servicesConfig/audioServiceType", Engine::FullName<FakeAudio>());
        framework.emplace(services);
        Wait(Core::Initialize());
        container.Bind<Switches>().As<ISoundSwitches>();
        Install<AudioInstaller>();
        // Comes before Begin, so that what the module does at its start is kept for the first
        // test.
        heard.clear();
        Begin();
    }
    static std::string Heard() { return std::exchange(heard, ""); }
};

TEST_F(SoundsTest, FollowThePlayersSwitches)
{
    EXPECT_EQ(Heard(), "Music off|Sfx on|");
    Get<Switches>().music.SetValue(true);
    Get<Switches>().effects.SetValue(false);
    EXPECT_EQ(Heard(), "Music on|Sfx off|");
}

TEST_F(SoundsTest, OneMusicFadesIntoTheNext)
{
    // Drops the mutes written at the start.
    Heard();
    auto& audio = Get<AudioFacade>();
    audio.SetMusic("menu");
    audio.SetMusic("match", 2);
    audio.SetMusic("unknown");
    audio.FadeOutMusic(1);
    // The first music has nothing to replace and fades in over the default 0.3. The 2 given with
    // "match" serves both for fading "menu" out and "match" in. "unknown" still fades "match" out,
    // but gives no sound, so FadeOutMusic(1) finds nothing to fade and adds nothing.
    EXPECT_EQ(Heard(), "menu|menu in 0.3|menu out 2|match|match in 2|match out 0.3|unknown|");
    audio.PlayOptional({"goal", true});
    EXPECT_EQ(Heard(), "");
}

struct StudioButton : Engine::Component, IButtonController {
    Engine::Signal<>& OnClicked() override { return clicked; }
    Engine::Signal<>& OnNotInteractableClicked() override { return refused; }
    Engine::Signal<> clicked, refused;
};

TEST_F(SoundsTest, ComeFromObjects)
{
    Heard();
    // Inactive while it is put together, so the sound names are set before the components are
    // enabled.
    auto& object = scene.AddInactive("button");
    auto& button = object.Add<Engine::Button>();
    auto& studioButton = object.Add<StudioButton>();
    object.Add<AudioButtonClick>();
    SetField(object.Add<AudioButtonControllerClick>(), "_notInteractableClickSound", std::string("no"));
    SetField(object.Add<AudioPlayFromEnableToDisable>(), "_soundName", std::string("hum"));
    SetField(object.Add<AudioPlayForLifeTime>(), "_soundName", std::string("life"));
    object.SetActive(true);
    Step();
    EXPECT_EQ(Heard(), "hum|life|");
    button.clicked.Raise();
    studioButton.refused.Raise();
    // The test never set "button_click", so it is the component's own default; "no" answers the
    // refused click.
    EXPECT_EQ(Heard(), "button_click|no|");
    object.SetActive(false);
    // Disabling ends only "hum". "life" plays on until the object is destroyed.
    EXPECT_EQ(Heard(), "hum out 0.2|");
    object.Destroy();
    EXPECT_EQ(Heard(), "life out 0.2|");
}

TEST_F(SoundsTest, AreSilentWithoutTheirModule)
{
    world.scenes.Unload("Test");
    Step(3);
    // The module went with its scene, so the component enabled below finds no facade and has to do
    // without it.
    EXPECT_FALSE(AudioFacade::Instance());
    auto& other = world.scenes.Create("Other").AddInactive("button");
    SetField(other.Add<AudioPlayOnEnable>(), "_soundName", std::string("hum"));
    // Drops what unloading the module may have written.
    Heard();
    other.SetActive(true);
    EXPECT_EQ(Heard(), "");
}

}  // namespace
