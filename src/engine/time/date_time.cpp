#include "engine/time/date_time.h"

#include <charconv>
#include <ctime>
#include <string>

namespace Engine {

namespace {
bool TakeNumber(std::string_view& text, std::size_t digits, int& number)
{
    if (text.size() < digits || std::from_chars(text.data(), text.data() + digits, number).ptr != text.data() + digits) return false;
    text.remove_prefix(digits);
    return true;
}

Ticks TakeFraction(std::string_view& text)
{
    if (!text.starts_with('.')) return 0;
    text.remove_prefix(1);
    Ticks fraction = 0;
    for (auto unit = ticksPerSecond / 10; !text.empty() && text[0] >= '0' && text[0] <= '9'; unit /= 10) {
        fraction += (text[0] - '0') * unit;
        text.remove_prefix(1);
    }
    return fraction;
}

// How far the zone is ahead of UTC; empty if the text is not a zone.
std::optional<Ticks> ReadZone(std::string_view text)
{
    if (text.empty() || text == "Z" || text == " GMT") return 0;
    if (text[0] != '+' && text[0] != '-') return std::nullopt;
    bool isAhead = text[0] == '+';
    text.remove_prefix(1);
    int hours = 0, minutes = 0;
    if (!TakeNumber(text, 2, hours)) return std::nullopt;
    if (text.starts_with(':')) text.remove_prefix(1);
    if (!TakeNumber(text, 2, minutes) || !text.empty()) return std::nullopt;
    return (isAhead ? 1 : -1) * (hours * 60 + minutes) * 60 * ticksPerSecond;
}
}  // namespace

std::optional<Ticks> ParseDateTime(std::string_view given)
{
    auto begin = given.find_first_not_of(" \t\r\n"), end = given.find_last_not_of(" \t\r\n");
    if (begin == std::string_view::npos) return std::nullopt;
    const std::string text(given.substr(begin, end - begin + 1));
    for (auto* format : {"%Y-%m-%dT%H:%M:%S", "%Y-%m-%d %H:%M:%S", "%m/%d/%Y %H:%M:%S", "%a, %d %b %Y %H:%M:%S", "%Y-%m-%dT%H:%M",
                         "%Y-%m-%d %H:%M", "%m/%d/%Y %H:%M", "%Y-%m-%d", "%m/%d/%Y"}) {
        std::tm parts{};
        auto* after = ::strptime(text.c_str(), format, &parts);
        if (!after) continue;
        std::string_view rest = after;
        auto fraction = TakeFraction(rest);
        auto zone = ReadZone(rest);
        auto day = parts.tm_mday;
        auto seconds = ::timegm(&parts);
        if (!zone || parts.tm_mday != day) continue;  // there is no such day in that month
        return year1970 + seconds * ticksPerSecond + fraction - *zone;
    }
    return std::nullopt;
}

}  // namespace Engine
