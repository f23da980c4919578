/*
 * Computes mono sounds from sines, sawtooths and noise. The instruments that play notes turn the
 * note into hertz, shape a waveform with envelopes and filters, fade both ends against clicks and
 * finish with Level, so that they match in power. Many of them last longer than the seconds asked
 * for, so that a note rings on past its end. Drums skip Level, so the factors in their code set
 * their loudness directly. Crowds take their variety from the caller's Random and send sawtooth
 * throats through Speak, which Choir uses, too.
 */
#include "engine/audio/synthesis/voices.h"

namespace Engine::Synthesis {

namespace {
// Makes all instruments equally loud at the same volume, however they ring.
Samples Level(Samples note)
{
    // Only the first 0.4 seconds count, so a long fading tail doesn't make a note louder. The
    // lower limits below keep an empty or silent note from dividing by zero; the gain can't exceed
    // 350.
    auto first = std::min(note.size(), Count(0.4f));
    float power = 0;
    for (std::size_t i = 0; i < first; ++i) power += note[i] * note[i];
    float gain = 0.35f / std::max(std::sqrt(power / static_cast<float>(std::max<std::size_t>(first, 1))), 0.001f);
    for (float& sample : note) sample *= gain;
    return note;
}

// Sends a sound through a mouth that is shaped between "ooh" and "aah".
Samples Speak(const Samples& throat, const OverTime& vowel)
{
    // The filters are tuned only once per stretch, as the vowel changes slowly. Their state
    // carries over from one stretch to the next, so no seam is heard.
    constexpr std::size_t stretch = 64;
    struct Formant {
        float ooh, aah, volume;
        Crossover filter;
    };
    Formant formants[] = {{340, 740, 1, {}}, {780, 1180, 0.6f, {}}, {2200, 2500, 0.13f, {}}};
    Samples sum(throat.size());
    for (std::size_t from = 0; from < throat.size(); from += stretch) {
        float open = vowel(static_cast<float>(from) / sampleRate);
        for (auto& formant : formants) formant.filter.Tune(std::lerp(formant.ooh, formant.aah, open), 3);
        for (auto i = from; i < std::min(from + stretch, throat.size()); ++i)
            for (auto& formant : formants) {  // all in one pass, which takes a third of the time
                formant.filter.Next(throat[i]);
                sum[i] += formant.filter.middle * formant.volume;
            }
    }
    return sum;
}

// A factor for the pitch, around 1. The depth grows over the first half second, so short notes
// stay almost straight.
float Vibrato(float t, float depth) { return 1 + depth * std::min(t / 0.5f, 1.0f) * std::sin(turn * 5.2f * t); }
}  // namespace

// Twelve notes double the frequency: 69 gives 440 Hz, 81 gives 880 Hz.
float Frequency(int note) { return 440 * std::exp2(static_cast<float>(note - 69) / 12); }

Samples ElectricPiano(int note, float seconds)
{
    float hertz = Frequency(note);
    // The inner sines shift the phase of the outer ones, which adds overtones. As they die away
    // sooner than the note, it starts bright and ends mellow. The slightly detuned factors make it
    // beat slowly.
    auto samples = Make(seconds + 0.3f, [hertz](float t) {
        float tine = std::sin(turn * hertz * 14 * t) * 0.12f * Half(t, 0.03f);
        float body = std::sin(turn * hertz * 1.002f * t) * 0.8f * Half(t, 0.3f);
        return (std::sin(turn * hertz * t + body + tine) * 0.7f + std::sin(turn * hertz * 0.997f * t + body * 0.5f) * 0.3f) * Half(t, 0.8f);
    });
    Fade(samples, 0.003f, 0.3f);
    return Level(std::move(samples));
}

Samples Pluck(int note, float seconds)
{
    // Seeded by the note, so the same note starts from the same noise each time.
    Random random(static_cast<std::uint64_t>(note));
    float length = sampleRate / Frequency(note) - 0.5f;  // the averaging below adds half a sample
    auto whole = static_cast<std::size_t>(length);
    // Two values more than the whole period, since reading takes two neighbours to reach a length
    // between samples. With a length of 100.3 there are 102 values: second was written 100 steps
    // ago and next 101, so 0.7 and 0.3 of them give a delay of 100.3.
    Samples string(whole + 2);
    for (float& value : string) value = random.Between(-1.0f, 1.0f);
    Filter(string, Keep::Low, 3600);
    float mean = 0;  // it would never fade from the string
    for (float value : string) mean += value / static_cast<float>(string.size());
    for (float& value : string) value -= mean;
    std::size_t place = 0;
    float last = 0;
    float share = length - static_cast<float>(whole);
    auto samples = Make(seconds + 0.15f, [&](float) {
        auto next = place + 1 == string.size() ? 0 : place + 1, second = next + 1 == string.size() ? 0 : next + 1;
        float value = string[second] * (1 - share) + string[next] * share;
        // Averaging neighbours weakens high tones more than low ones in each round, as on a real
        // string. The factor just below a half lets the low ones fade as well.
        string[place] = (value + last) * 0.4985f;
        last = value;
        place = next;
        return value;
    });
    Fade(samples, 0.004f, 0.15f);
    return Level(std::move(samples));
}

Samples Marimba(int note, float seconds)
{
    float hertz = Frequency(note);
    // However long the note, the bar is silent after 1.2 seconds. The overtones aren't whole
    // multiples and vanish first, which leaves the knock at the start and a nearly pure tone after
    // it.
    auto samples = Make(std::min(seconds + 0.4f, 1.2f), [hertz](float t) {
        return std::sin(turn * hertz * t) * Half(t, 0.14f) * 0.8f + std::sin(turn * hertz * 3.93f * t) * Half(t, 0.03f) * 0.22f +
               std::sin(turn * hertz * 9.2f * t) * Half(t, 0.006f) * 0.06f;
    });
    Fade(samples, 0.002f, 0.1f);
    return Level(std::move(samples));
}

Samples Bell(int note, float seconds)
{
    float hertz = Frequency(note);
    // Doesn't ring on past the requested seconds: the last 30 percent of them are the fade.
    auto samples = Make(seconds, [hertz](float t) {
        float shimmer = std::sin(turn * hertz * 3.5f * t) * 0.8f * Half(t, 0.12f);
        return (std::sin(turn * hertz * t + shimmer) * 0.7f + std::sin(turn * hertz * 2.003f * t) * 0.2f) * Half(t, 0.3f);
    });
    Fade(samples, 0.001f, seconds * 0.3f);
    return Level(std::move(samples));
}

Samples Bass(int note, float seconds)
{
    float hertz = Frequency(note);
    // The pitch starts slightly sharp and the filter closes toward 320 Hz, which together give the
    // note its attack. The sine keeps the fundamental strong.
    auto samples = Saws(seconds, 0.001f, [=](float t) { return hertz * (1 + 0.02f * Half(t, 0.012f)); });
    Filter(samples, Keep::Low, [](float t) { return 320 + 700 * Half(t, 0.05f); }, 0.9f);
    for (std::size_t i = 0; i < samples.size(); ++i) {
        float t = static_cast<float>(i) / sampleRate;
        samples[i] = (samples[i] * 0.9f + std::sin(turn * hertz * t) * 0.5f) * Half(t, 0.55f);
    }
    // Limited for short notes: one of 0.09 seconds fades over 0.03, not over more than half its
    // length.
    Fade(samples, 0.004f, std::min(0.05f, seconds / 3));
    return Level(std::move(samples));
}

Samples Brass(int note, float seconds)
{
    float hertz = Frequency(note);
    auto samples = Saws(seconds + 0.1f, 0.0035f, [=](float t) { return hertz * (1 - 0.03f * Half(t, 0.018f)) * Vibrato(t, 0.004f); });
    // The filter opens within 0.05 seconds and then sinks back partway. At 440 Hz it starts at
    // 1028 Hz and settles near 2108 Hz. Applying it twice makes the slope steeper.
    auto open = [=](float t) {
        return hertz * 1.2f + 500 + (1500 + hertz * 1.5f) * std::min(t / 0.05f, 1.0f) * (0.5f + 0.5f * Half(t, 0.25f));
    };
    Filter(samples, Keep::Low, open, 0.8f);
    Filter(samples, Keep::Low, open);
    Fade(samples, 0.018f, 0.1f);
    return Level(std::move(samples));
}

Samples Mute(int note, float seconds)
{
    float hertz = Frequency(note);
    auto samples = Saws(seconds + 0.08f, 0.001f, [=](float t) { return hertz * (1 - 0.04f * Half(t, 0.03f)) * Vibrato(t, 0.008f); });
    // Half a sine wave over the note: from 550 Hz up to 1450 Hz in the middle and back, which
    // makes the "wah". Notes below 0.2 seconds end before the hat has closed again.
    auto hat = [=](float t) { return 550 + 900 * std::sin(turn / 2 * std::min(t / std::max(seconds, 0.2f), 1.0f)); };
    // Copied before the low pass below, which would remove most of what the hat lets through.
    auto nose = samples;
    Filter(nose, Keep::Middle, hat, 3.5f);
    Filter(samples, Keep::Low, 700);
    Add(samples, nose, 1.3f);
    Filter(samples, Keep::Low, 2600);
    Fade(samples, 0.03f, 0.08f);
    return Level(std::move(samples));
}

Samples Lips(int note, float seconds)
{
    Random random(static_cast<std::uint64_t>(note));
    float hertz = Frequency(note);
    float phase = 0;
    auto air = Noise(seconds + 0.07f, random);
    Filter(air, Keep::Middle, hertz, 6);
    auto samples = Make(seconds + 0.07f, [&](float t) {
        // The phase is summed up in turns because the pitch varies; multiplying a changing pitch
        // by the time would bend it more and more as the note goes on.
        phase += hertz * (1 - 0.05f * Half(t, 0.018f)) * Vibrato(t, 0.007f) / sampleRate;
        return std::sin(turn * phase) + std::sin(2 * turn * phase) * 0.07f;
    });
    Add(samples, air, 0.35f);
    Fade(samples, 0.035f, 0.07f);
    return Level(std::move(samples));
}

Samples Choir(int note, float seconds)
{
    float hertz = Frequency(note);
    auto throats = Saws(seconds + 0.4f, 0.006f, [=](float t) { return hertz * Vibrato(t, 0.006f); });
    // The mouth opens from 0.3 to 0.9 within 0.3 seconds.
    auto samples = Speak(throats, [=](float t) { return 0.3f + 0.6f * std::min(t / 0.3f, 1.0f); });
    Fade(samples, std::min(0.12f, seconds / 2), 0.4f);
    return Level(std::move(samples));
}

Samples Pad(int note, float seconds)
{
    float hertz = Frequency(note);
    auto samples = Saws(seconds + 0.5f, 0.005f, [=](float) { return hertz; });
    Filter(samples, Keep::Low, 900);
    Filter(samples, Keep::Low, 1300);
    // A short note swells for at most half its requested time: 0.2 seconds for one of 0.4.
    Fade(samples, std::min(0.35f, seconds / 2), 0.5f);
    return Level(std::move(samples));
}

Samples BassDrum()
{
    auto samples = Skin(52, 0.08f, 2.4f);
    Add(samples, Skin(170, 0.012f, 1), 0.3f);  // small loudspeakers can't play deeper tones
    return samples;
}

Samples Snare()
{
    // A fixed seed makes every hit the same. Clap instead takes the caller's generator, so that
    // its claps differ.
    Random random(11);
    auto samples = Noise(0.2f, random);
    Filter(samples, Keep::Middle, 1700, 0.5f);
    Filter(samples, Keep::Low, 6000);
    Decay(samples, 0.03f);
    Add(samples, Skin(190, 0.03f), 0.6f);
    return samples;
}

Samples Shaker(float seconds)
{
    Random random(7);
    auto samples = Noise(seconds, random);
    Filter(samples, Keep::High, 6000);
    Filter(samples, Keep::Low, 9500);
    // Swells for 30 percent and fades for 65, which leaves only a moment at full volume.
    Fade(samples, seconds * 0.3f, seconds * 0.65f);
    return samples;
}

Samples Woodblock(int note)
{
    float hertz = Frequency(note);
    return Make(0.12f, [hertz](float t) {
        return (std::sin(turn * hertz * t) + std::sin(turn * hertz * 1.47f * t) * 0.4f) * 0.7f * Half(t, 0.012f);
    });
}

Samples Surdo(int note) { return Skin(Frequency(note), 0.12f); }

Samples Tamborim()
{
    Random random(13);
    auto samples = Noise(0.05f, random);
    Filter(samples, Keep::Middle, 1500, 1.2f);
    Decay(samples, 0.006f);
    Add(samples, Skin(620, 0.016f, 0.3f), 0.6f);
    return samples;
}

Samples Agogo(int note)
{
    float hertz = Frequency(note);
    auto samples = Make(0.35f, [hertz](float t) {
        return (std::sin(turn * hertz * t) * 0.7f + std::sin(turn * hertz * 2.41f * t) * 0.16f * Half(t, 0.03f)) * Half(t, 0.05f);
    });
    Fade(samples, 0.001f, 0.1f);
    return samples;
}

Samples Clap(Random& random)
{
    auto samples = Noise(0.05f, random);
    Filter(samples, Keep::Middle, random.Between(800.0f, 1700.0f), 1.3f);
    Decay(samples, 0.007f);
    return samples;
}

Samples Cymbal(float seconds, float swell)
{
    Random random(17);
    auto samples = Noise(seconds, random);
    Filter(samples, Keep::High, 5200);
    Filter(samples, Keep::Low, 9000);
    for (std::size_t i = 0; i < samples.size(); ++i) {
        float t = static_cast<float>(i) / sampleRate;
        // Rises with the square of the time, so halfway it is at a quarter. A swell of 0 never
        // takes the first branch, so nothing is divided by zero.
        samples[i] *= t < swell ? t / swell * t / swell : Half(t - swell, 0.22f);
    }
    Fade(samples, 0.001f, seconds * 0.3f);
    return samples;
}

Samples Voices(const Crowd& crowd, Random& random)
{
    constexpr std::size_t stretch = 64;
    Samples throats(Count(crowd.seconds));
    for (int i = 0; i < crowd.people; ++i) {
        // Every third person has a high voice, from 172 to about 280 Hz; the others lie between
        // 104 and 169 Hz.
        float hertz = (i % 3 == 0 ? 215.0f : 130.0f) * random.Between(0.8f, 1.3f);
        float wobble = random.Between(2.0f, 5.5f), swell = random.Between(0.2f, 0.7f), phase = random.Value();
        float strain = 0;
        for (std::size_t from = 0; from < throats.size(); from += stretch) {
            float t = static_cast<float>(from) / sampleRate;
            // A random drift that is pulled back to zero. Steps of at most 0.006 and a factor of
            // 0.97 keep it within 0.2.
            strain = strain * 0.97f + random.Between(-0.006f, 0.006f);
            float pitch = std::lerp(crowd.fromPitch, crowd.toPitch, t / crowd.seconds) * (1 + 0.02f * std::sin(turn * wobble * t) + strain);
            // The offset of 0.37 turns per person keeps them from swelling together.
            float loudness = (0.55f + 0.45f * std::sin(turn * (swell * t + static_cast<float>(i) * 0.37f))) *
                             (0.7f + 0.3f * std::sin(turn * wobble * 1.3f * t));
            for (auto s = from; s < std::min(from + stretch, throats.size()); ++s)
                throats[s] += NextOfSaw(phase, hertz * pitch / sampleRate) * loudness;
        }
    }
    // Independent voices add up in power, not in amplitude: 20 people are about 4.5 times as loud
    // as one, not 20 times. Dividing by the root keeps the level steady for any size of crowd.
    float share = (1 - crowd.breath) / std::sqrt(static_cast<float>(crowd.people));
    auto breath = Noise(crowd.seconds, random);
    for (std::size_t s = 0; s < throats.size(); ++s) throats[s] = throats[s] * share + breath[s] * crowd.breath;
    return Speak(throats, [&](float t) { return std::lerp(crowd.fromVowel, crowd.toVowel, t / crowd.seconds); });
}

// The syllables make it sound like people and not like wind: each has a vowel and a pitch of its own.
Samples Talk(float seconds, Random& random)
{
    float hertz = (random.Value() < 0.4f ? 210.0f : 125.0f) * random.Between(0.85f, 1.25f);
    float syllablesEachSecond = random.Between(3.5f, 5.5f), phase = 0;
    // One vowel per started syllable and one to blend into at the end. Two seconds at 4.5
    // syllables make 11 values; even at the very end, the indices are 9 and 10.
    Samples vowels(static_cast<std::size_t>(seconds * syllablesEachSecond) + 2);
    for (float& vowel : vowels) vowel = random.Value();
    auto vowel = [&](float t) {
        float place = t * syllablesEachSecond;
        auto now = static_cast<std::size_t>(place);
        return std::lerp(vowels[now], vowels[now + 1], place - static_cast<float>(now));
    };
    auto throat = Make(seconds, [&](float t) {
        float place = t * syllablesEachSecond, part = place - std::floor(place);
        // The voice sinks from 1.15 to 0.9 over the sentence, and open vowels lift it by up to
        // 0.3.
        float pitch = 1.15f - 0.25f * t / seconds + 0.3f * vowel(t);
        // A parabola for each syllable: 0 at its borders, 0.75 after a quarter and 1 in the
        // middle. It starts from silence, so the fade below is needed only at the end.
        return NextOfSaw(phase, hertz * pitch / sampleRate) * part * (1 - part) * 4;
    });
    Fade(throat, 0, 0.08f);
    return Speak(throat, vowel);
}

}  // namespace Engine::Synthesis
