/*
 * Checks how the publisher's code names the device's country and tells a tablet from a phone.
 * Codes and locales that name no known country fall back to "US".
 */
#include "publisher/ad_mechanisms/device.h"

#include <gmock/gmock.h>

#include <cstdlib>

using namespace Dravendt::Vantaplay;

namespace {

TEST(Device, NamesItsCountry)
{
    struct Case {
        // SRB shows that the code is looked up and not just cut to two letters.
        const char *code, *country;
    } cases[] = {{"deu", "DE"}, {"AFG", "AF"}, {"ZWE", "ZW"}, {"SRB", "RS"}, {"SCG", "CS"}, {"MAC", "MO"},
                 {"TAJ", "TJ"}, {"TJK", "TJ"}, {"XYZ", "US"}, {"", "US"},    {"DE", "US"}};
    for (auto& row : cases) EXPECT_EQ(ConvertISO3ToISO2(row.code), row.country) << row.code;

    auto* former = std::getenv("LC_ALL");
    // Copied, since setenv may invalidate the pointer from getenv.
    std::string before = former ? former : "";
    for (auto& row : {Case{"de_AT.UTF-8", "AT"}, Case{"es_419", "US"}, Case{"C", "US"}, Case{"de_AUT", "AT"}}) {
        setenv("LC_ALL", row.code, true);
        EXPECT_EQ(GetDeviceLocalization(), row.country) << row.code;
    }
    former ? setenv("LC_ALL", before.c_str(), true) : unsetenv("LC_ALL");
}

TEST(Device, IsATabletFromSevenInchesOn)
{
    // 5.6 by 4.2 inches give a diagonal of exactly 7, the next pair about 6.99.
    EXPECT_TRUE(IsTablet(Engine::Vector2(5.6f, 4.2f)));
    EXPECT_FALSE(IsTablet(Engine::Vector2(5.59f, 4.19f)));
    EXPECT_FALSE(IsTablet(std::nullopt));
}

}  // namespace
