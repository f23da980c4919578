/*
 * Plays sounds in a simulated world and judges them by the engine's audio sources: which clips are
 * playing and how loud. Time passes only through Step, a tenth of a second per frame, so the
 * moment a sound ends can be counted in frames. Callers learn of the end through a callback, which
 * the tests collect in a list of names. Volumes and the turns of the groups are stored, and a test
 * saves them explicitly before it starts the game again to check them.
 */
#include "engine/objects/object.h"
#include "presentation/audio/audio_service.h"
#include "tests/support/data.h"

#include <fmt/format.h>

using namespace Halvene;
using namespace Halvene::Audio;
using testing::AnyOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

// The play orders of the groups, as the tests hear them: 2 plays one sound per call in turn, 3 all
// of them one after another, 0 a single one of them, 1 all of them in an order that is not fixed.
// Two groups are odd on purpose: torn names a key that does not exist and hush has no sounds.
constexpr auto sounds = R"(, "audio": {
    "audioSourcePoolSize": 2,
    "soundGroupsData": [
        {"groupKey": "steps", "soundsKeys": {"keys": ["left", "right", "hop"]}, "sequenceOfPlay": 2},
        {"groupKey": "march", "soundsKeys": {"keys": ["left", "right", "hop"]}, "sequenceOfPlay": 3},
        {"groupKey": "any", "soundsKeys": {"keys": ["left", "right", "hop"]}, "sequenceOfPlay": 0},
        {"groupKey": "crowd", "soundsKeys": {"keys": ["left", "right", "hop"]}, "sequenceOfPlay": 1},
        {"groupKey": "torn", "soundsKeys": {"keys": ["gone", "left"]}},
        {"groupKey": "hush"}],
    "soundsData": [
        {"key": "kick", "pathToAudioFile": "Sounds/Kick", "sequenceOfPlay": 3, "soundPlaybackData": {"defaultVolume": 0.5}},
        {"key": "left", "pathToAudioFile": "Sounds/Pass1"},
        {"key": "right", "pathToAudioFile": "Sounds/Pass2"},
        {"key": "hop", "pathToAudioFile": "Sounds/Pass3"},
        {"key": "hum", "pathToAudioFile": "Sounds/Crowd", "sequenceOfPlay": 3, "soundPlaybackData": {"loop": true}},
        {"key": "tune", "type": "Music", "pathToAudioFile": "Music/Menu", "sequenceOfPlay": 3, "soundPlaybackData": {"loop": true}},
        {"key": "bird", "tag": "nature", "pathToAudioFile": "Sounds/Crowd", "sequenceOfPlay": 3, "soundPlaybackData": {"loop": true, "spatialBlend": 1}},
        {"key": "coach", "soundSource": "StreamingAssets", "pathToAudioFile": "Voices/Coach.wav", "sequenceOfPlay": 3},
        {"key": "thief", "soundSource": "StreamingAssets", "pathToAudioFile": "../Coach.wav", "sequenceOfPlay": 3},
        {"key": "guest", "soundSource": "AssetBundle", "pathToAudioFile": "Voices/Guest.wav", "sequenceOfPlay": 3},
        {"key": "lost", "pathToAudioFile": "../Sounds/Kick", "sequenceOfPlay": 3}]})";

struct SoundsTest : DataTest {
    SoundsTest()
    {
        services.Add<AudioService, IAudioService>();
        configuration = sounds;
        Start();
        // Whatever was reported while starting is dropped, so that a test can count its own
        // complaints from 0.
        complaints.clear();
    }
    AudioService& audio() { return *Core::GetService<AudioService>(); }
    // Hides the version of the base class so that every test here uses the same length of frame.
    void Step(int frames) { WorldTest::Step(frames, 0.1); }  // tenths of a second

    std::vector<std::string> Heard()  // "Kick 0.5": the clip and its volume
    {
        std::vector<std::string> heard;
        // Outputs that wait for their next sound are found as well, so only the playing ones are
        // listed. The volume has two significant digits, and exact halves go to the even digit:
        // 0.125 reads 0.12.
        for (auto* output : world.scenes.FindAll<Engine::AudioSource>())
            if (output->IsPlaying()) heard.push_back(fmt::format("{} {:.2g}", output->Clip()->Path(), output->volume));
        return heard;
    }
    // Counts idle outputs too, which shows whether one was reused or a new one had to be made.
    int Outputs() { return static_cast<int>(world.scenes.FindAll<Engine::AudioSource>().size()); }

    std::vector<std::string> ended;
    SoundOptions Telling(std::string name)
    {
        SoundOptions options;
        options.onEnded = [this, name] { ended.push_back(name); };
        return options;
    }
};

TEST_F(SoundsTest, EndAndNotifyTheirCaller)
{
    int outputs = Outputs();
    audio().Play("kick", Telling("first"));  // half a second
    Step(3);
    audio().Play("kick", Telling("second"));
    audio().Play("hum", Telling("hum"));
    Step(1);
    EXPECT_THAT(Heard(), UnorderedElementsAre("Sounds/Kick 0.5", "Sounds/Kick 0.5", "Sounds/Crowd 1"));
    EXPECT_THAT(ended, IsEmpty());
    // The first kick ends at 0.5 seconds and the second, begun at 0.3, at 0.8. After this step the
    // time is 0.7, so only the first may have ended.
    Step(3);
    EXPECT_THAT(ended, ElementsAre("first"));
    Step(3);
    EXPECT_THAT(ended, ElementsAre("first", "second"));
    // Two outputs are ready from the start and three sounds overlapped, so one was added. The hum
    // still holds one, which leaves two for the kicks below.
    EXPECT_EQ(Outputs(), outputs + 1) << "an output is kept for the next sound";
    audio().Play("kick");
    audio().Play("kick");
    EXPECT_EQ(Outputs(), outputs + 1);
}

TEST_F(SoundsTest, OfAGroupTakeTurns)
{
    auto play = [&](const std::string& key) {
        std::string heard;
        auto source = audio().Play(key, {});
        for (int frame = 0; frame < 12; ++frame) {
            // Notes a key only when it changes, so a sound that lasts several frames appears once.
            // Twelve frames are long enough for all three sounds of a group.
            if (source->IsPlaying() && !heard.ends_with(source->Key() + " ")) heard += source->Key() + " ";
            Step(1);
        }
        return heard;
    };
    EXPECT_EQ(play("steps"), "left ");
    EXPECT_EQ(play("steps"), "right ");
    // The position in the group is part of the saved data; without this the restart could begin at
    // the first sound again.
    Wait(Core::Data()->SaveAll());
    Start();
    EXPECT_EQ(play("steps"), "hop ") << "after a restart, too";
    EXPECT_EQ(play("steps"), "left ");
    EXPECT_EQ(play("march"), "left right hop ");
    EXPECT_THAT(play("any"), AnyOf("left ", "right ", "hop "));
    // The order is open, so only the length is checked: "left ", "right " and "hop " have 5 + 6 +
    // 4 = 15 characters.
    EXPECT_EQ(play("crowd").size(), 15);
    EXPECT_EQ(audio().Play("hush"), nullptr) << "switched off";
    EXPECT_EQ(play("torn"), "left ") << "without the sound that does not exist";
    EXPECT_EQ(complaints.size(), 1);
}

TEST_F(SoundsTest, CombineTheVolumesOfTypeTagAndAll)
{
    for (auto key : {"kick", "tune", "bird"}) audio().Play(key);
    Step(1);
    EXPECT_THAT(Heard(), UnorderedElementsAre("Sounds/Kick 0.5", "Music/Menu 1", "Sounds/Crowd 1"));
    audio().VolumeOfAll().SetLevel(0.5f);
    audio().VolumeOfType(SoundType::Sfx).SetLevel(0.5f);
    audio().VolumeOfTag("nature").SetLevel(0.5f);
    // A level above 1 is cut to 1, so the music ends up at the 0.5 of the overall volume.
    audio().VolumeOfType(SoundType::Music).SetLevel(7);
    Step(1);
    // The levels are multiplied. The kick has its own 0.5 times 0.5 for all and 0.5 for its type,
    // which is 0.125; the bird starts from 1 but has the level of its tag as a third factor.
    EXPECT_THAT(Heard(), UnorderedElementsAre("Sounds/Kick 0.12", "Music/Menu 0.5", "Sounds/Crowd 0.12"));
    std::vector<bool> mutes;
    audio().VolumeOfTag("nature").MuteChanged().Subscribe([&](bool isMuted) { mutes.push_back(isMuted); });
    audio().VolumeOfTag("nature").SetMute(true, 1);
    Step(10);
    // Ten frames are a full second, yet the fade is only halfway, because a mute fade advances by
    // at most 0.05 seconds per frame. The bird goes from 0.125 to 0.0625, and the kick has ended
    // by now.
    EXPECT_THAT(Heard(), UnorderedElementsAre("Music/Menu 0.5", "Sounds/Crowd 0.062"));
    audio().VolumeOfTag("nature").SetMute(false);
    Step(1);
    EXPECT_THAT(Heard(), UnorderedElementsAre("Music/Menu 0.5", "Sounds/Crowd 0.12"));
    EXPECT_THAT(mutes, IsEmpty()) << "it was heard all the time";
    audio().VolumeOfTag("nature").SetMute(true);
    EXPECT_THAT(mutes, ElementsAre(true));
}

TEST_F(SoundsTest, ClampStoredVolumes)
{
    // NaN needs a case of its own, since comparisons with it are false and an ordinary clamp would
    // let it through.
    for (auto [stored, level] : {std::pair(-5.0f, 0.0f), {INFINITY, 1.0f}, {NAN, 1.0f}})
        EXPECT_EQ(Volume(std::make_shared<SmartProperty<float>>(stored), std::make_shared<SmartProperty<bool>>()).Level(), level);
}

TEST_F(SoundsTest, FadeFromTheirCurrentVolume)
{
    auto tune = audio().FadeIn("tune", 1);
    // The volume must be 0 before the first frame, or the sound would start with a short burst.
    EXPECT_THAT(Heard(), ElementsAre("Music/Menu 0"));
    Step(5);
    EXPECT_THAT(Heard(), ElementsAre("Music/Menu 0.5"));
    tune->FadeOut(0.5f);
    Step(2);
    // The fade starts at the 0.5 reached so far and takes half a second to 0, so two frames bring
    // it to 0.3. The fade in below likewise covers the remaining 0.7 in 0.7 seconds.
    EXPECT_THAT(Heard(), ElementsAre("Music/Menu 0.3"));
    tune->FadeIn(0.7f);
    Step(7);
    EXPECT_THAT(Heard(), ElementsAre("Music/Menu 1"));
    tune->FadeOut(0);
    Step(2);
    EXPECT_THAT(Heard(), IsEmpty());

    audio().FadeIn("tune", 1)->FadeOut(1);  // before it became audible
    auto march = audio().Play("march");
    march->FadeOut(0.1f);
    Step(2);
    // Fading out ends the whole sequence; otherwise the end of the first sound would start the
    // next one.
    EXPECT_THAT(Heard(), IsEmpty()) << "the other sounds of the group must not follow";
}

TEST_F(SoundsTest, ThatLoopReturnWhenUnmuted)
{
    audio().Play("hum");
    audio().Play("kick", Telling("loud kick"));
    audio().VolumeOfType(SoundType::Sfx).SetMute(true);
    Step(1);
    // Muting silences sounds that are already playing but does not stop them, so they keep their
    // outputs and their place in time.
    EXPECT_THAT(Heard(), UnorderedElementsAre("Sounds/Crowd 0", "Sounds/Kick 0"));
    audio().Play("kick", Telling("muted kick"));
    audio().Play("hum");
    audio().Play("tune");
    Step(9);
    // The kick that began while muted never reports an end, whereas the one that was running does.
    // A loop begun while muted does play, at volume 0, so that it can be heard later.
    EXPECT_THAT(ended, ElementsAre("loud kick"));
    EXPECT_THAT(Heard(), UnorderedElementsAre("Sounds/Crowd 0", "Sounds/Crowd 0", "Music/Menu 1"));
    Wait(Core::Data()->SaveAll());
    Start();
    EXPECT_TRUE(audio().VolumeOfType(SoundType::Sfx).IsMuted());
    audio().Play("hum");
    audio().SetMute(false, SoundType::Sfx, 0);
    Step(1);
    EXPECT_THAT(Heard(), ElementsAre("Sounds/Crowd 1"));
}

TEST_F(SoundsTest, StayMutedUntilAllRequestsEnd)
{
    audio().Play("tune");
    audio().SetMuteTemporary(true, 1);
    // A second request without a fade must not cut short the fade of the first.
    audio().SetMuteTemporary(true, 0);
    Step(10);
    EXPECT_THAT(Heard(), ElementsAre("Music/Menu 0.5")) << "a fade must not jump in a long frame";
    Step(11);
    EXPECT_THAT(Heard(), ElementsAre("Music/Menu 0"));
    // The requests are counted: one of two is withdrawn here, and the music stays silent until the
    // other is withdrawn too.
    audio().SetMuteTemporary(false, 0);
    Step(1);
    EXPECT_THAT(Heard(), ElementsAre("Music/Menu 0"));
    audio().SetMuteTemporary(false, 0);
    Step(1);
    EXPECT_THAT(Heard(), ElementsAre("Music/Menu 1"));
}

TEST_F(SoundsTest, ComeFromTheirPlace)
{
    auto& tree = world.scenes.Create("Test").Add("tree");
    SoundOptions options = Telling("bird");
    options.place = tree;
    auto bird = audio().Play("bird", options);
    // The place moves after the sound has begun, and the output has to move along.
    tree.GetTransform().SetPosition({3, 0, 0});
    EXPECT_EQ(bird->Output()->GetTransform().Position(), Engine::Vector3(3, 0, 0));
    int outputs = Outputs();
    bird->Stop();
    Step(1);
    EXPECT_EQ(Outputs(), outputs);
    // The output must leave the tree when its sound ends, or it would be lost with the tree
    // instead of serving the next sound.
    EXPECT_TRUE(tree.Children().empty());

    bird = audio().Play("bird", options);
    // Here the output is destroyed along with its place while it plays. The sound must notice,
    // count as ended and tell its caller.
    tree.Destroy();
    Step(1);
    EXPECT_FALSE(bird->IsPlaying());
    EXPECT_THAT(ended, ElementsAre("bird", "bird"));
    // The caller still holds the sound, so calls after its end have to do nothing.
    bird->FadeOut(1);
    bird->Stop();
}

TEST_F(SoundsTest, ThatAreMissingEndAtOnce)
{
    int outputs = Outputs();
    // A key that is not configured gives no source at all, while a known key whose file is missing
    // gives one that ends and notifies its caller.
    EXPECT_EQ(audio().Play("unknown"), nullptr);
    for (int i = 0; i < 9; ++i) {
        audio().Play("lost", Telling("lost"));
        Step(1);
    }
    // Each failed sound gives its output back; otherwise nine attempts would exhaust the pool and
    // add new ones.
    EXPECT_EQ(Outputs(), outputs);
    EXPECT_EQ(ended.size(), 9);
    EXPECT_THAT(complaints[0], HasSubstr("There is no sound with a key: 'unknown' in the Audio Config Node."));
    EXPECT_THAT(complaints[1], HasSubstr("at a path: '../Sounds/Kick'"));
}

std::string Wave(int frames)  // at 8000 per second
{
    // A header for one channel of 8-bit samples. The length is given explicitly because the
    // literal contains zeros.
    std::string file("RIFF\0\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1F\0\0\x40\x1F\0\0\1\0\x08\0data\0\0\0\0", 44);
    // The size of the data, lowest byte first: 4000 becomes 160 and 15. Only two of the four bytes
    // are set, so frames must stay below 65,536.
    file[40] = static_cast<char>(frames % 256), file[41] = static_cast<char>(frames / 256);
    return file + std::string(static_cast<std::size_t>(frames), 'x');
}

TEST_F(SoundsTest, ComeFromFilesToo)
{
    Engine::WriteFile(world.directories.assets / "Voices/Coach.wav", Wave(4000));
    // A playable file outside the assets folder, so that the sound with ".." in its path is not
    // silent merely for want of a file.
    Engine::WriteFile(folder.path / "Coach.wav", Wave(4000));
    // The file is read in real time while the game's time stands still between steps, so this
    // waits and steps in turn. It gives up after 100 rounds, which the second call below uses up
    // in full because nothing may be heard.
    auto waitForFile = [&] {
        for (int i = 0; i < 100 && Heard().empty(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
            Step(1);
        }
    };
    audio().Play("coach", Telling("coach"));
    waitForFile();
    EXPECT_THAT(Heard(), ElementsAre(HasSubstr("Coach.wav 1")));
    Step(6);
    EXPECT_THAT(ended, ElementsAre("coach"));

    // Stopping must report the end right away, and the file that arrives later must not start the
    // sound.
    audio().Play("coach", Telling("stopped"))->Stop();  // before the file was read
    audio().Play("thief", Telling("thief"));
    waitForFile();
    EXPECT_THAT(Heard(), IsEmpty());
    EXPECT_THAT(ended, ElementsAre("coach", "stopped", "thief"));
}

struct Bundle : ISoundBundle {
    // The names are in lower case although the configured path is not, so the sound has to be
    // matched without regard to case. Read, on the other hand, accepts only the spelling of the
    // configuration.
    std::vector<std::string> AssetNames() const override { return {"assets/voices/guest.wav", "assets/voices/guest.txt"}; }
    Engine::Task<std::optional<std::string>> Read(std::string path) override
    {
        return Engine::CompletedTask(path == "assets/Voices/Guest.wav" ? std::optional(content) : std::nullopt);
    }
    std::string content = Wave(4000);
};

TEST_F(SoundsTest, OfABundlePlayWhileItIsLoaded)
{
    auto bundle = std::make_shared<Bundle>();
    audio().Play("guest");
    EXPECT_THAT(complaints, ElementsAre(HasSubstr("you forgot to load the Asset Bundle first"), HasSubstr("There is no sound")));
    auto broken = std::make_shared<Bundle>();
    broken->content = "no sound";
    // Content that is no sound and a missing bundle both yield an empty list of keys, not an
    // exception.
    EXPECT_THAT(Wait(audio().LoadAssetBundleSounds(broken)), IsEmpty());
    EXPECT_THAT(Wait(audio().LoadAssetBundleSounds(nullptr)), IsEmpty());
    // Both loads begin before either is awaited. The key goes to the first, and the second must
    // report the duplicate instead of adding it again.
    auto first = audio().LoadAssetBundleSounds(bundle), second = audio().LoadAssetBundleSounds(bundle);
    EXPECT_THAT(Wait(first), ElementsAre("guest"));
    EXPECT_THAT(Wait(second), IsEmpty());
    EXPECT_THAT(complaints.back(), HasSubstr("Duplicated keys: 'guest'"));
    audio().Play("guest");
    EXPECT_THAT(Heard(), ElementsAre("assets/Voices/Guest.wav 1"));
    audio().UnloadAssetBundleSounds({"guest"});
    // A sound that is playing keeps its clip although its key has been unloaded.
    EXPECT_THAT(Heard(), ElementsAre("assets/Voices/Guest.wav 1"));
}

TEST_F(SoundsTest, MayBeginAndEndOthersWhenTheyEnd)
{
    auto tune = audio().Play("tune");
    SoundOptions options;
    // The callback stops one sound, starts another and then throws, all while the service is
    // dealing with sounds that end. The second kick ends in the same frame and must still be
    // handled.
    options.onEnded = [&] {
        tune->Stop();
        audio().Play("hum");
        throw std::runtime_error("a listener's mistake");
    };
    audio().Play("kick", options);
    audio().Play("kick", Telling("kick"));
    Step(8);
    EXPECT_THAT(Heard(), ElementsAre("Sounds/Crowd 1"));
    EXPECT_THAT(ended, ElementsAre("kick"));
}

TEST_F(SoundsTest, MayBeginAgainWhenTheyEnd)
{
    // Gives the source without starting it, so the handler is in place before the first sound.
    auto kick = audio().GetAudioSource("kick");
    kick->SoundPlaybackStopped.Subscribe([&] { kick->Play(); });
    kick->Play();
    Step(8);
    // After 0.8 seconds the first kick is long over, so this is the second one, begun from within
    // the stop event.
    EXPECT_THAT(Heard(), ElementsAre("Sounds/Kick 0.5"));
    audio().VolumeOfAll().SetLevel(0.5f);
    Step(1);
    EXPECT_THAT(Heard(), ElementsAre("Sounds/Kick 0.25")) << "it still follows the volumes";
    // Replaces the configured 0.5 of this source, not the overall level: 1 times 0.5 is heard.
    kick->SetVolume(1);
    Step(1);
    EXPECT_THAT(Heard(), ElementsAre("Sounds/Kick 0.5"));
}

TEST_F(SoundsTest, EndWithTheService)
{
    auto tune = audio().Play("tune");
    auto steps = audio().GetAudioSource("steps", {});
    audio().Play("hum");
    Wait(Core::Deinitialize());
    EXPECT_THAT(Heard(), IsEmpty());
    // The sources outlive the service in the caller's hands. Fading one or playing another must
    // then have no effect.
    tune->FadeOut(1);
    steps->Play();
    EXPECT_FALSE(steps->IsPlaying());
}

}  // namespace
