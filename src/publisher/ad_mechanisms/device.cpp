/*
 * Works out a two-letter country code, whether one of a few apps is installed, and whether the
 * display is large enough for a tablet. Nothing is remembered between calls. Where the device
 * gives no usable answer there is a fixed one: "US" for the country and false for the other two.
 */
#include "publisher/ad_mechanisms/device.h"

#include "framework/core/core.h"
#include "framework/metadata/system_locale.h"
#include "publisher/cross_promotion/ad_device.h"

#include <algorithm>
#include <cmath>

namespace Dravendt::Vantaplay {

namespace {
// The views point to string literals, so they stay valid for the whole run.
struct Country {
    std::string_view threeLetters, twoLetters;
};
// "TAJ" and "SCG" come from older devices.
constexpr Country countries[] = {
    {"AFG", "AF"}, {"ALB", "AL"}, {"ARE", "AE"}, {"ARG", "AR"}, {"ARM", "AM"}, {"AUS", "AU"}, {"AUT", "AT"}, {"AZE", "AZ"}, {"BEL", "BE"},
    {"BGD", "BD"}, {"BGR", "BG"}, {"BHR", "BH"}, {"BIH", "BA"}, {"BLR", "BY"}, {"BLZ", "BZ"}, {"BOL", "BO"}, {"BRA", "BR"}, {"BRN", "BN"},
    {"CAN", "CA"}, {"CHE", "CH"}, {"CHL", "CL"}, {"CHN", "CN"}, {"COL", "CO"}, {"CRI", "CR"}, {"CZE", "CZ"}, {"DEU", "DE"}, {"DNK", "DK"},
    {"DOM", "DO"}, {"DZA", "DZ"}, {"ECU", "EC"}, {"EGY", "EG"}, {"ESP", "ES"}, {"EST", "EE"}, {"ETH", "ET"}, {"FIN", "FI"}, {"FRA", "FR"},
    {"FRO", "FO"}, {"GBR", "GB"}, {"GEO", "GE"}, {"GRC", "GR"}, {"GRL", "GL"}, {"GTM", "GT"}, {"HKG", "HK"}, {"HND", "HN"}, {"HRV", "HR"},
    {"HUN", "HU"}, {"IDN", "ID"}, {"IND", "IN"}, {"IRL", "IE"}, {"IRN", "IR"}, {"IRQ", "IQ"}, {"ISL", "IS"}, {"ISR", "IL"}, {"ITA", "IT"},
    {"JAM", "JM"}, {"JOR", "JO"}, {"JPN", "JP"}, {"KAZ", "KZ"}, {"KEN", "KE"}, {"KGZ", "KG"}, {"KHM", "KH"}, {"KOR", "KR"}, {"KWT", "KW"},
    {"LAO", "LA"}, {"LBN", "LB"}, {"LBY", "LY"}, {"LIE", "LI"}, {"LKA", "LK"}, {"LTU", "LT"}, {"LUX", "LU"}, {"LVA", "LV"}, {"MAC", "MO"},
    {"MAR", "MA"}, {"MCO", "MC"}, {"MDV", "MV"}, {"MEX", "MX"}, {"MKD", "MK"}, {"MLT", "MT"}, {"MNE", "ME"}, {"MNG", "MN"}, {"MYS", "MY"},
    {"NGA", "NG"}, {"NIC", "NI"}, {"NLD", "NL"}, {"NOR", "NO"}, {"NPL", "NP"}, {"NZL", "NZ"}, {"OMN", "OM"}, {"PAK", "PK"}, {"PAN", "PA"},
    {"PER", "PE"}, {"PHL", "PH"}, {"POL", "PL"}, {"PRI", "PR"}, {"PRT", "PT"}, {"PRY", "PY"}, {"QAT", "QA"}, {"ROU", "RO"}, {"RUS", "RU"},
    {"RWA", "RW"}, {"SAU", "SA"}, {"SCG", "CS"}, {"SEN", "SN"}, {"SGP", "SG"}, {"SLV", "SV"}, {"SRB", "RS"}, {"SVK", "SK"}, {"SVN", "SI"},
    {"SWE", "SE"}, {"SYR", "SY"}, {"TAJ", "TJ"}, {"THA", "TH"}, {"TJK", "TJ"}, {"TKM", "TM"}, {"TTO", "TT"}, {"TUN", "TN"}, {"TUR", "TR"},
    {"TWN", "TW"}, {"UKR", "UA"}, {"URY", "UY"}, {"USA", "US"}, {"UZB", "UZ"}, {"VEN", "VE"}, {"VNM", "VN"}, {"YEM", "YE"}, {"ZAF", "ZA"},
    {"ZWE", "ZW"}};

// Android package names, and one of them being installed is enough.
constexpr auto socialApps = {"com.facebook.orca", "com.facebook.mlite", "com.facebook.lite", "com.facebook.katana"};
}  // namespace

std::string GetDeviceLocalization()
{
    auto region = Halvene::Metadata::SystemLocaleProvider::Region();
    // A region of two characters is returned as it is, without a look at the table. Anything else,
    // even an empty one, goes through the conversion, so "AUT" becomes "AT" and an empty region
    // "US".
    return region.size() == 2 ? region : ConvertISO3ToISO2(region);
}

std::string ConvertISO3ToISO2(std::string_view country)
{
    // A copy is needed because the characters behind a view cannot be changed. Only the letters a
    // to z are raised, whatever the locale, since the table has capitals only: "deu" becomes "DEU"
    // and gives "DE".
    std::string code(country);
    for (auto& letter : code)
        if (letter >= 'a' && letter <= 'z') letter -= 'a' - 'A';
    // Compares the three-letter column from the start, so the order of the rows does not matter as
    // long as no three-letter code appears twice. Two rows may share a result, as "TAJ" and "TJK"
    // do with "TJ".
    auto* found = std::ranges::find(countries, code, &Country::threeLetters);
    return std::string(found == std::end(countries) ? "US" : found->twoLetters);
}

bool IsFbInstalled()
{
    auto* device = Halvene::Core::GetService<Halvene::CrossPromo::IAdDevice>();
    // Without the service the answer is false. Otherwise the search stops at the first app found.
    return device && std::ranges::any_of(socialApps, [&](auto* app) { return device->HasApp(app); });
}

// Uses the diagonal, with 7 inches included: 6 by 4 gives about 7.2 and is a tablet, 5.5 by 3
// gives about 6.3 and is not.
bool IsTablet(std::optional<Engine::Vector2> display) { return display && std::hypot(display->x, display->y) >= 7; }

}  // namespace Dravendt::Vantaplay
