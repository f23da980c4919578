#include "engine/audio/synthesis/mix.h"

#include <numeric>

namespace Engine::Synthesis {

namespace {
// An echo that comes back weaker and duller each time.
class Echo {
public:
    Echo(int length, float feedback) : line_(static_cast<std::size_t>(length)), feedback_(feedback) {}
    float Next(float value)
    {
        float back = line_[place_];
        dull_ = back * 0.7f + dull_ * 0.3f;
        line_[place_] = value + dull_ * feedback_;
        place_ = (place_ + 1) % line_.size();
        return back;
    }

private:
    Samples line_;
    float feedback_;
    float dull_ = 0;
    std::size_t place_ = 0;
};

// Smears echoes without colouring them.
class Smear {
public:
    explicit Smear(int length) : line_(static_cast<std::size_t>(length)) {}
    float Next(float value)
    {
        float back = line_[place_];
        line_[place_] = value + back * 0.5f;
        place_ = (place_ + 1) % line_.size();
        return back - value * 0.5f;
    }

private:
    Samples line_;
    std::size_t place_ = 0;
};

// What has sounded in the seconds before still rings at the beginning.
void AddEchoes(const Samples& room, Samples& side, int spread, float size, float secondsBefore)
{
    std::vector<Echo> echoes;
    for (int length : {1557, 1617, 1491, 1422, 1277, 1356}) echoes.emplace_back(length + spread, size);
    Smear smears[] = {Smear(225 + spread), Smear(556 + spread), Smear(341 + spread)};
    auto ring = [&](float value) {
        float sum = 0;
        for (auto& echo : echoes) sum += echo.Next(value);
        for (auto& smear : smears) sum = smear.Next(sum);
        return sum;
    };
    for (auto i = room.size() - std::min(Count(secondsBefore), room.size()); i < room.size(); ++i) ring(room[i]);
    for (std::size_t i = 0; i < room.size(); ++i) side[i] += ring(room[i]) * 0.25f;
}
}  // namespace

Mix::Mix(float seconds, bool loops) : left_(Count(seconds)), right_(left_), room_(left_), loops_(loops) {}

void Mix::Add(const Samples& sound, float atSeconds, Place place)
{
    auto at = Count(atSeconds);
    float angle = (place.pan + 1) * turn / 8;
    float left = std::cos(angle) * place.volume, right = std::sin(angle) * place.volume;
    for (std::size_t done = 0; done < sound.size();) {
        if (at >= left_.size() && !loops_) return;
        at %= left_.size();
        auto count = std::min(sound.size() - done, left_.size() - at);
        for (std::size_t i = 0; i < count; ++i) {
            float value = sound[done + i];
            left_[at + i] += value * left;
            right_[at + i] += value * right;
            room_[at + i] += value * place.volume * place.echo;
        }
        done += count;
        at += count;
    }
}

// As broadcasters measure it: treble counts more, deep bass hardly. All of a loop, but the loudest 0.4 seconds of anything else.
float Mix::Loudness() const
{
    constexpr std::size_t tenth = sampleRate / 10;
    std::vector<float> tenths(left_.size() / tenth + 1);
    for (auto* side : {&left_, &right_}) {
        Crossover ear, floor;
        ear.Tune(1890, 0.7f);
        floor.Tune(38, 0.5f);
        for (std::size_t i = 0; i < side->size(); ++i) {
            ear.Next((*side)[i]);
            floor.Next(ear.low + ear.middle * 1.26f + ear.high * 1.585f);
            tenths[i / tenth] += floor.high * floor.high;
        }
    }
    float power = 0;
    std::size_t window = loops_ ? tenths.size() : 4;
    for (std::size_t i = 0; i < tenths.size(); ++i) {
        auto from = tenths.begin() + static_cast<std::ptrdiff_t>(i),
             to = tenths.begin() + static_cast<std::ptrdiff_t>(std::min(i + window, tenths.size()));
        power = std::max(power, std::accumulate(from, to, 0.0f) / static_cast<float>(window * tenth));
    }
    return 10 * std::log10(std::max(power, 1e-9f)) - 0.69f;
}

std::vector<std::int16_t> Mix::Finish(float loudness, float roomSize)
{
    Filter(room_, Keep::High, 200);  // deep tones would only boom
    for (auto [side, spread] : {std::pair{&left_, 0}, {&right_, 23}}) {
        AddEchoes(room_, *side, spread, roomSize, loops_ ? 3 : 0);
        Filter(*side, Keep::High, 28);
        if (!loops_) Fade(*side, 0, 0.06f);  // what still rings must not end with a click
    }

    float gain = std::pow(10.0f, (loudness - Loudness()) / 20);
    std::vector<std::int16_t> samples;
    samples.reserve(left_.size() * 2);
    for (std::size_t i = 0; i < left_.size(); ++i)
        for (float value : {left_[i] * gain, right_[i] * gain}) {
            constexpr float straight = 0.4f, highest = 0.6f;  // peaks are bent, not cut; above there is room for other sounds
            float above = std::abs(value) - straight;
            if (above > 0) value = std::copysign(straight + (highest - straight) * std::tanh(above / (highest - straight)), value);
            samples.push_back(static_cast<std::int16_t>(value * 32767));
        }
    return samples;
}

}  // namespace Engine::Synthesis
