/*
 * Draws made-up players and numbered nicks at random. Any() rolls the traits, and CreateMock()
 * turns such traits into a profile.
 */
#include "meta/player/profile/player_mock.h"

#include "engine/values/random.h"
#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::Player {

using Engine::Random;

PlayerMockProperties PlayerMockProperties::Any(IntRange levels)
{
    bool hasNoFace = Random::Current().Value() <= GeneralConstants::ChanceToFillWithGenericIcon;
    bool hasNumber = Random::Current().Value() <= 0.5f;
    return {hasNoFace, hasNumber ? std::to_string(Random::Current().Below(10, 100)) : "", levels};
}

PlayerData PlayerMockSettings::CreateMock(const PlayerMockProperties& properties, int facesCount) const
{
    auto draw = [](int count) { return Random::Current().Below(0, count); };
    int face = properties.UseGenericIcon ? 0 : draw(facesCount);
    // The country is drawn first, so each is equally likely however many names it has. The map and
    // the chosen list must both have entries.
    auto& [country, names] = *std::next(Names.begin(), draw(static_cast<int>(Names.size())));
    auto& name = names[static_cast<std::size_t>(draw(static_cast<int>(names.size())))];
    return {name + properties.Suffix, properties.LevelsRange.GetRandom(), country, face};
}

std::string GenerateNick(std::string_view mainPart, std::set<int>* usedNumbers)
{
    constexpr int least = 10'000, end = 100'000;
    // Once all 90,000 numbers are taken, the loop below could not end, so the set starts afresh.
    if (usedNumbers && usedNumbers->size() >= end - least) usedNumbers->clear();
    int number = 0;
    // insert refuses a number that is already in the set, which leads to another draw.
    do number = Random::Current().Below(least, end);
    while (usedNumbers && !usedNumbers->insert(number).second);
    return fmt::format("{}_{}", mainPart, number);
}

}  // namespace Tarnwick::Pellaro::Player
