/*
 * Turns the command line into Options, or into nothing as soon as a word is not understood.
 * ReadOptions handles the plain flags itself and hands other words, together with the word that
 * follows as their value, to ReadOption, which picks a reader by name.
 */
#include "app/options.h"

#include <charconv>

namespace App {

namespace {
// Takes a number from the front of the text.
template <class Number> bool Take(std::string_view& text, Number& number)
{
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // Parsing stops at the first character that does not belong to the number, so of "621x1242"
    // the rest "x1242" stays for the caller.
    text.remove_prefix(static_cast<std::size_t>(end - text.data()));
    return error == std::errc() && number >= 0;
}

// Nothing may follow the number: "10s" is refused because "s" is left over.
template <class Number> bool ReadNumber(std::string_view text, Number& number) { return Take(text, number) && text.empty(); }

bool ReadSize(std::string_view text, Engine::Vector2& size)
{
    int width = 0, height = 0;
    if (!Take(text, width) || !text.starts_with('x')) return false;
    text.remove_prefix(1);
    if (!Take(text, height) || !text.empty()) return false;
    // Written before the range is checked; after a refusal ReadOptions drops all the options
    // anyway.
    size = {width, height};
    return width > 0 && height > 0 && width <= 8192 && height <= 8192;
}

bool ReadTeams(std::string_view text, std::array<std::string, 2>& difficulties)
{
    auto comma = text.find(',');
    if (comma == text.npos) return false;
    // The first comma splits, so a further one would belong to the second name. Whether the names
    // exist is found out in PlayMatches.
    difficulties = {std::string(text.substr(0, comma)), std::string(text.substr(comma + 1))};
    return true;
}

bool ReadOption(Options& options, std::string_view name, std::string_view value)
{
    if (name == "--seconds") return ReadNumber(value, options.seconds);
    if (name == "--after") return ReadNumber(value, options.after);
    if (name == "--matches") return ReadNumber(value, options.matches);
    if (name == "--seed") return ReadNumber(value, options.seed);
    if (name == "--teams") return ReadTeams(value, options.difficulties);
    if (name == "--cups") return ReadNumber(value, options.cups);
    if (name == "--career") return ReadNumber(value, options.careerDays);
    if (name == "--player") {
        options.player = value == "steady" ? Tarnwick::Pellaro::steady : Tarnwick::Pellaro::beginner;
        return value == "steady" || value == "beginner";
    }
    if (name == "--size") return ReadSize(value, options.size);
    if (name == "--show") {
        options.show = value;
        options.isViewer = true;
    } else if (name == "--screenshot") options.screenshot = value;
    else if (name == "--flow") options.flow = value;
    else return false;
    return !value.empty();
}
}  // namespace

std::optional<Options> ReadOptions(std::span<char* const> words)
{
    Options options;
    // The first word is the program's name. An option with a value moves `i` on once more, and is
    // refused if it is the last word.
    for (std::size_t i = 1; i < words.size(); ++i) {
        std::string_view word = words[i];
        if (word == "--headless") options.headless = true;
        else if (word == "--match") options.match = true;
        else if (i + 1 == words.size() || !ReadOption(options, word, words[++i])) return std::nullopt;
    }
    return options;
}

}  // namespace App
