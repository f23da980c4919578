/*
 * Checks sound from two sides: how an AudioSource keeps its time, direction and loudness, and
 * whether clips that are computed or read from a file contain proper samples. The sources are
 * driven by frames of an eighth of a second, so playback can be followed without hearing it. The
 * remaining tests need no world: they make samples and measure lengths, peaks and differences.
 * Samples are stereo, left and right in turn at 44100 pairs a second, hence the factors of 2 in
 * the index arithmetic.
 */
#include "engine/audio/audio_source.h"
#include "engine/audio/spectrum.h"
#include "engine/audio/synthesis/performance.h"
#include "engine/objects/scene.h"
#include "engine/scenes/scenes.h"
#include "engine/threads/workers.h"
#include "engine/window/application.h"
#include "tests/support/world.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using namespace Engine;

namespace {

struct AudioTest : WorldTest {
    Scene scene{"Test"};
    AudioSource& source = scene.Add("source").Add<AudioSource>();
    void Step(int frames) { WorldTest::Step(frames, 0.125); }
};

TEST_F(AudioTest, RunsInTheGamesTimeWithoutADevice)
{
    // Stops the scaled time of the game, so the progress measured below must come from the frames'
    // unscaled time.
    world.clock.SetScale(0);
    source.SetClip(AudioClip::Find("Sounds/Kick"));  // half a second
    source.Play();
    // The first frame after Play counts no time, so three frames make 0.25 seconds. TimeSamples
    // counts pairs of samples: 0.25 * 44100 = 11025.
    Step(3);
    EXPECT_FLOAT_EQ(source.Time(), 0.25f);
    EXPECT_EQ(source.TimeSamples(), 11025);
    source.Pause();
    Step(9);
    // A paused source no longer counts as playing, whereas a pause of the whole audio leaves it
    // playing though its time stands still.
    EXPECT_FALSE(source.IsPlaying());
    source.Resume();
    world.audio.SetPaused(true);
    Step(9);
    EXPECT_TRUE(source.IsPlaying());
    world.audio.SetPaused(false);
    Step(1);
    EXPECT_TRUE(source.IsPlaying());
    Step(1);
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_EQ(source.Time(), 0);

    source.SetTime(0.25f);
    source.loop = true;
    source.Play();
    // Three counted frames lead from 0.25 to 0.625, which wraps at the clip's 0.5 seconds to
    // 0.125.
    Step(4);
    EXPECT_FLOAT_EQ(source.Time(), 0.125f);
    source.GetObject().SetActive(false);
    EXPECT_FALSE(source.IsPlaying());
    // Play on an inactive object is refused with a complaint.
    source.Play();
    EXPECT_EQ(complaints.size(), 1u);
}

TEST_F(AudioTest, PlaysBackwardsFromTheEnd)
{
    // Set before the clip, because the sign of the pitch decides at which end a new clip starts.
    // At -2 a frame goes back by 0.25 seconds.
    source.pitch = -2;
    source.SetClip(AudioClip::Find("Sounds/Kick"));
    EXPECT_FLOAT_EQ(source.Time(), 0.5f);
    source.Play();
    Step(2);
    EXPECT_FLOAT_EQ(source.Time(), 0.25f);
    Step(1);
    EXPECT_FALSE(source.IsPlaying());
}

TEST_F(AudioTest, GrowsQuieterWithTheDistance)
{
    source.minDistance = 2;
    source.maxDistance = 10;
    // Logarithmic is minDistance / distance, 2 / 4 = 0.5, and stops falling at maxDistance, 2 / 10
    // = 0.2. Linear falls from 1 to 0 between the two distances, (10 - 6) / (10 - 2) = 0.5. Nearer
    // than minDistance both stay at 1.
    for (auto [rollOff, distance, loudness] : {std::tuple{RollOff::Logarithmic, 1.f, 1.f},
                                               {RollOff::Logarithmic, 4.f, 0.5f},
                                               {RollOff::Logarithmic, 99.f, 0.2f},
                                               {RollOff::Linear, 1.f, 1.f},
                                               {RollOff::Linear, 6.f, 0.5f},
                                               {RollOff::Linear, 99.f, 0.f}}) {
        source.rollOff = rollOff;
        EXPECT_FLOAT_EQ(source.LoudnessAt(distance), loudness) << NameOf(rollOff) << distance;
    }
    // A plain quotient would make the source silent at any distance, so the minimum must not be
    // taken as 0.
    source.minDistance = 0;
    source.rollOff = RollOff::Logarithmic;
    EXPECT_GT(source.LoudnessAt(3), 0.3f);

    auto& listener = scene.Add("listener");
    listener.GetTransform().SetPosition({0, 0, 5});
    listener.GetTransform().SetRotation(FromEuler({0, 90, 0}));
    listener.Add<AudioListener>();
    // The listener looks along x after its turn. A sound 3 units away on that axis therefore lies
    // at z = 3 as the listener sees it.
    EXPECT_LT(glm::length(world.audio.FromListener({3, 0, 5}) - Vector3(0, 0, 3)), 1e-5f) << "straight ahead";
}

TEST_F(AudioTest, MakesNoMoreSoundsOnceTheProgramQuits)
{
    // Must be set before the output is opened, which then works without a sound device.
    setenv("ALSOFT_DRIVERS", "null", 1);
    world.audio.OpenOutput();
    world.application.Quit();
    auto save = world.workers.Run([] {});  // queued behind all sounds
    while (!save.IsCompleted()) Step(1);
    // By now the workers have gone through the queue, so a missing sound was left out and is not
    // merely late.
    EXPECT_EQ(world.audio.Output()->Samples(*AudioClip::Find("Sounds/Kick")), nullptr);
}

// Every sound exists, has the length that it claims, is neither silent nor so loud that it leaves no room for others, and doesn't click.
TEST(AudioClips, HaveTheRightLengthAndVolume)
{
    EXPECT_EQ(AudioClip::Find("Sounds/Silence"), nullptr);
    for (auto& path : AudioClip::Paths()) {
        auto clip = AudioClip::Find(path);
        if (clip->Length() > 1) continue;  // long ones take too long here
        auto samples = clip->Make();
        // The length is in pairs of samples; the 2 stands for the two channels.
        EXPECT_EQ(samples.size(), static_cast<std::size_t>(clip->Length() * AudioClip::samplesEachSecond) * 2) << path;
        double sum = 0;
        int peak = 0;
        for (int sample : samples) sum += sample, peak = std::max(peak, std::abs(sample));
        // The mean must lie near 0, or the sound would carry a constant offset.
        EXPECT_LT(std::abs(sum / static_cast<double>(samples.size())), 100) << path;
        EXPECT_GT(peak, 1500) << path;
        EXPECT_LT(peak, 20000) << path;
        // Compares the last sample of the right channel with the first of the same channel, the
        // jump that is heard when the clip repeats.
        EXPECT_LT(std::abs(samples.back() - samples[1]), 1500) << path << " ends with a click";
    }
}

// A second of a tone in a mono WAV file with another sample rate.
TEST(AudioClips, AreReadFromFiles)
{
    constexpr int rate = 22050;
    // The length is passed along because the header contains zero bytes, at which the text would
    // otherwise end.
    std::string file("RIFF\0\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x22\x56\0\0\x44\xAC\0\0\2\0\x10\0data\x44\xAC\0\0", 44);
    for (int i = 0; i < rate; ++i) {
        auto sample = static_cast<std::int16_t>(10000 * std::sin(2 * std::numbers::pi * 440 * i / rate));
        file.append(reinterpret_cast<const char*>(&sample), 2);
    }
    auto clip = AudioClip::Read("tone", file);
    ASSERT_TRUE(clip);
    EXPECT_FLOAT_EQ(clip->Length(), 1);
    auto& samples = *clip->OwnSamples();
    EXPECT_EQ(samples[1000], samples[1001]) << "both channels have the same samples";
    EXPECT_NEAR(*std::ranges::max_element(samples), 10000, 10);

    // A header without a single sample is refused as well.
    for (auto broken : {std::string(), std::string("RIFF"), file.substr(0, 44), "x" + file})
        EXPECT_FALSE(AudioClip::Read("broken", broken));
    // The length follows the data that is there, not what the header claims: 1956 bytes are 978
    // samples, about 0.044 seconds.
    EXPECT_LT(AudioClip::Read("torn", file.substr(0, 2000))->Length(), 0.1f);
    auto shortest = file.substr(0, 46);
    shortest.replace(24, 4, "\0\xEE\2\0", 4);  // 192000 frames a second
    // One frame at this rate is less than a quarter of a frame at 44100, so rounding down would
    // leave nothing.
    EXPECT_GT(AudioClip::Read("shortest", shortest)->Length(), 0) << "a clip without a length could not be looped";
}

Synthesis::Samples Tone(float seconds)
{
    return Synthesis::Make(seconds, [](float t) { return std::sin(Synthesis::turn * 1000 * t); });
}

// The highest sample of both channels between two times in seconds. Each time is cut to a whole
// pair before it is doubled, so the range starts on a left sample: 0.5 becomes 44100. The range
// must lie within the samples.
int Peak(const AudioClip::Samples& samples, float from, float to)
{
    return *std::max_element(samples.begin() + static_cast<int>(from * 44100) * 2, samples.begin() + static_cast<int>(to * 44100) * 2);
}

TEST(Synthesis, IsAsLoudAsItIsAskedToBe)
{
    Synthesis::Mix mix(2, true);
    // Without an echo nothing but the tone counts. Its peak should be 32767 * 10^(-23 / 20), about
    // 2320.
    mix.Add(Tone(2), 0, {.echo = 0});
    auto samples = mix.Finish(-23, 0);
    EXPECT_NEAR(*std::ranges::max_element(samples), 32767 * std::pow(10, -23 / 20.0), 150) << "what a meter for broadcasts shows";
}

TEST(Synthesis, TheEndOfALoopEchoesAtItsBeginning)
{
    Synthesis::Mix mix(1, true);
    // The tone runs from 0.95 to 1.05 seconds in a loop of 1, so its last 0.05 seconds land at the
    // beginning. What sounds after 0.06 can be nothing but echo.
    mix.Add(Tone(0.1f), 0.95f);
    auto samples = mix.Finish(-20, 0.5f);
    EXPECT_GT(Peak(samples, 0, 0.04f), 5000);
    EXPECT_GT(Peak(samples, 0.06f, 0.1f), 200) << "an echo";
}

// A bar of two seconds with a note on each half.
TEST(Synthesis, MusicLoopsAndIsTheSameFromAnyStart)
{
    constexpr Synthesis::Piece piece{"Music/Test",
                                     1,
                                     120,
                                     0,
                                     0.5f,
                                     0.5f,
                                     [](Synthesis::Band& band) {
                                         band.PlayMelody("a5 - - . a4 - - .", 0, &Synthesis::Marimba, {}); }};
    // The second performance starts in the middle of the third second, within a note.
    Synthesis::Performance whole(piece), later(piece, 2.5f);
    std::vector<AudioClip::Samples> seconds;
    for (int i = 0; i < 4; ++i) seconds.push_back(whole.Next(1));
    // Allows small differences, since both passes need not agree to the last digit.
    auto isLike = [](const AudioClip::Samples& one, const AudioClip::Samples& other) {
        return std::ranges::equal(one, other, [](int a, int b) { return std::abs(a - b) < 30; });
    };
    EXPECT_GT(Peak(seconds[0], 0, 0.5f), 3000);
    // Seconds 1 and 3 are the same half of the bar in two rounds, seconds 2 and 3 are different
    // notes.
    EXPECT_TRUE(isLike(seconds[3], seconds[1]));
    EXPECT_FALSE(isLike(seconds[3], seconds[2]));
    // Starting inside a note, the performance must rise from 0. This half second leads to the
    // third full second, so the next one can be compared with seconds[3].
    EXPECT_EQ(later.Next(0.5f)[0], 0) << "without a click in the middle of a note";
    EXPECT_TRUE(isLike(seconds[3], later.Next(1)));
}

TEST(Spectrum, ShowsATone)
{
    std::vector<float> samples(128), bands(64);
    // Exactly 10 waves fit into the 128 samples, so the tone belongs in band 10 with its full
    // height of 1.
    for (std::size_t i = 0; i < samples.size(); ++i)
        samples[i] = std::sin(2 * std::numbers::pi_v<float> * 10 * static_cast<float>(i) / 128);
    MeasureSpectrum(samples, bands);
    EXPECT_NEAR(bands[10], 1, 0.01);
    EXPECT_LT(bands[20], 0.01f);
}

}  // namespace
