/*
 * Adds reverberation to both channels with ring buffers that keep their contents between calls, so
 * stretches must come in order. Each side feeds the filtered room signal to six echoes in
 * parallel, and their sum passes three smears in a row.
 */
#include "engine/audio/synthesis/room.h"

namespace Engine::Synthesis {

float Room::Echo::Next(float value, float feedback)
{
    float back = line[place];
    dull = back * 0.7f + dull * 0.3f;
    line[place] = value + dull * feedback;
    place = (place + 1) % line.size();
    return back;
}

float Room::Smear::Next(float value)
{
    float back = line[place];
    float sum = value + back * 0.5f;
    line[place] = sum;
    place = (place + 1) % line.size();
    return back - sum * 0.5f;
}

Room::Wall::Wall(int spread)
{
    // Unequal lengths keep the echoes from coinciding. The spread makes the sides differ: 1557
    // samples in one wall are 1580 in the other.
    for (int length : {1557, 1617, 1491, 1422, 1277, 1356}) echoes.push_back({Samples(static_cast<std::size_t>(length + spread))});
    for (int length : {225, 556, 341}) smears.push_back({Samples(static_cast<std::size_t>(length + spread))});
}

float Room::Wall::Next(float value, float size)
{
    float sum = 0;
    for (auto& echo : echoes) sum += echo.Next(value, size);
    for (auto& smear : smears) sum = smear.Next(sum);
    return sum;
}

Room::Room(float size) : size_(size) {}

void Room::Ring(Sides& sides)
{
    boom_.Pass(sides.room);
    for (auto [wall, side] : {std::pair{&walls_[0], &sides.left}, {&walls_[1], &sides.right}}) {
        for (std::size_t i = 0; i < side->size(); ++i) (*side)[i] += wall->Next(sides.room[i], size_) * 0.5f;
        wall->rumble.Pass(*side);
    }
}

}  // namespace Engine::Synthesis
