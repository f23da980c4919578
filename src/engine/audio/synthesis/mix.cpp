#include "engine/audio/synthesis/mix.h"

#include <algorithm>
#include <cmath>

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

void AddEchoes(const Samples& room, Samples& side, int spread, float size, int rounds)
{
    std::vector<Echo> echoes;
    for (int length : {1557, 1617, 1491, 1422, 1277, 1356}) echoes.emplace_back(length + spread, size);
    Smear smears[] = {Smear(225 + spread), Smear(556 + spread), Smear(341 + spread)};
    for (int round = 1; round <= rounds; ++round)
        for (std::size_t i = 0; i < room.size(); ++i) {
            float sum = 0;
            for (auto& echo : echoes) sum += echo.Next(room[i]);
            for (auto& smear : smears) sum = smear.Next(sum);
            if (round == rounds) side[i] += sum * 0.25f;
        }
}
}  // namespace

Mix::Mix(float seconds, bool loops) : left_(static_cast<std::size_t>(seconds * sampleRate)), right_(left_), room_(left_), loops_(loops) {}

void Mix::Add(const Samples& sound, float atSeconds, Place place)
{
    auto at = static_cast<std::size_t>(std::max(atSeconds, 0.0f) * sampleRate);
    float angle = (place.pan + 1) * 0.785398f;
    float left = std::cos(angle) * place.volume, right = std::sin(angle) * place.volume;
    for (std::size_t i = 0; i < sound.size(); ++i) {
        auto to = at + i;
        if (to >= left_.size()) {
            if (!loops_) break;
            to %= left_.size();
        }
        left_[to] += sound[i] * left;
        right_[to] += sound[i] * right;
        room_[to] += sound[i] * place.volume * place.echo;
    }
}

std::vector<std::int16_t> Mix::Finish(float loudness, float roomSize)
{
    int rounds = loops_ ? 2 : 1;  // the first only fills the room
    AddEchoes(room_, left_, 0, roomSize, rounds);
    AddEchoes(room_, right_, 23, roomSize, rounds);

    for (auto* side : {&left_, &right_}) {
        Filter(*side, Keep::High, 28);
        if (!loops_) Fade(*side, 0, 0.06f);  // what still rings must not end with a click
    }

    double power = 0;
    for (std::size_t i = 0; i < left_.size(); ++i) power += left_[i] * left_[i] + right_[i] * right_[i];
    auto gain = loudness / std::max(1e-6f, static_cast<float>(std::sqrt(power / (2.0 * static_cast<double>(left_.size())))));
    std::vector<std::int16_t> samples;
    samples.reserve(left_.size() * 2);
    for (std::size_t i = 0; i < left_.size(); ++i)
        for (float value : {left_[i], right_[i]})  // peaks are bent, not cut
            samples.push_back(static_cast<std::int16_t>(std::tanh(value * gain) * 31000));
    return samples;
}

}  // namespace Engine::Synthesis
