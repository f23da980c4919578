/*
 * Makes identifiers from 62 letters, either at random or by counting. Counting treats a text as a
 * number whose digits are these letters, so their order in the constant decides which identifier
 * follows which.
 */
#include "framework/utilities/simple_guid.h"

#include <algorithm>
#include <random>
#include <stdexcept>

namespace Halvene::Utility::SimpleGuid {

namespace {
constexpr std::string_view letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
}

std::string NewGuid(std::size_t length)
{
    static std::random_device random;
    // Both bounds are inclusive, hence the - 1.
    std::uniform_int_distribution<std::size_t> places(0, letters.size() - 1);
    std::string guid(length, ' ');
    std::ranges::generate(guid, [&] { return letters[places(random)]; });
    return guid;
}

std::string FirstGuid(std::size_t length) { return std::string(length, letters.front()); }

std::string NextGuid(std::string_view previous, std::size_t maxLength)
{
    // Trailing 'z' letters wrap to '0' and the letter before them advances: "A9z" gives last = 1,
    // keeps "A", turns '9' into 'A' and is filled up to "AA0".
    auto last = previous.find_last_not_of(letters.back());
    // Only 'z' letters, or none at all: "zz" is followed by "000", and an empty text by "0".
    if (last == previous.npos) {
        if (maxLength && previous.size() >= maxLength) throw std::length_error("Unable to create next guid within provided length.");
        return FirstGuid(previous.size() + 1);
    }
    std::string next(previous.substr(0, last));
    next += letters[letters.find(previous[last]) + 1];  // after an invalid letter: the first one
    return next + FirstGuid(previous.size() - next.size());
}

std::string NextGuidOfLength(std::string_view previous, std::size_t length)
{
    return previous.size() < length ? FirstGuid(length) : NextGuid(previous, length);
}

}  // namespace Halvene::Utility::SimpleGuid
