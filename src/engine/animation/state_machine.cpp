/*
 * Converts conditions from and to text, tests them against values, weighs mixed clips and checks a
 * machine for names that lead nowhere. Values are tested as floats, with zero for off. Parse
 * accepts a parameter without knowing whether it exists; that is settled by Check. HasTrigger and
 * ShareOf rely on what Check demands: known parameter names for the first, strictly rising numbers
 * for the second.
 */
#include "engine/animation/state_machine.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <functional>
#include <stdexcept>

namespace Engine {

namespace {
std::string_view Trim(std::string_view text)
{
    auto begin = text.find_first_not_of(' ');
    return begin == text.npos ? std::string_view() : text.substr(begin, text.find_last_not_of(' ') - begin + 1);
}

// Expects trimmed text, so a comparison without a number ends in a mark and is refused. "Velocity
// > 20" splits into Velocity, > and 20.
std::optional<Conditions::Condition> ParseOne(std::string_view text)
{
    constexpr std::string_view marks = "<>=!";
    if (text.starts_with('!'))
        return text.size() > 1 ? std::optional(Conditions::Condition{std::string(Trim(text.substr(1))), "!"}) : std::nullopt;
    auto mark = text.find_first_of(marks);
    Conditions::Condition condition{std::string(Trim(text.substr(0, mark))), "", 0};
    if (condition.parameter.empty()) return std::nullopt;
    if (mark == text.npos) return condition;
    auto end = text.find_first_not_of(marks, mark);
    if (end == text.npos) return std::nullopt;
    condition.comparison = text.substr(mark, end - mark);
    auto number = Trim(text.substr(end));
    auto* last = number.data() + number.size();
    // The number must reach to the end of the text, so "20x" is refused.
    if (std::from_chars(number.data(), last, condition.number).ptr != last) return std::nullopt;
    for (auto known : {"<", "<=", ">", ">=", "==", "!="})
        if (condition.comparison == known) return condition;
    return std::nullopt;
}
}  // namespace

bool Conditions::Condition::Holds(float value) const
{
    if (comparison.empty()) return value != 0;
    if (comparison == "!") return value == 0;
    if (comparison == "<") return value < number;
    if (comparison == "<=") return value <= number;
    if (comparison == ">") return value > number;
    if (comparison == ">=") return value >= number;
    // Of the comparisons that Parse lets through, only == and != get here. For != with 3 against 5
    // both sides are false, which makes the result true.
    return (comparison == "==") == (value == number);
}

std::optional<Conditions> Conditions::Parse(std::string_view text)
{
    Conditions conditions;
    // An empty text gives no conditions, while an empty piece before a comma, as in "Idle, ,
    // Fall", fails the whole text.
    while (!text.empty()) {
        auto comma = text.find(',');
        auto condition = ParseOne(Trim(text.substr(0, comma)));
        if (!condition) return std::nullopt;
        conditions.all.push_back(std::move(*condition));
        text = comma == text.npos ? std::string_view() : text.substr(comma + 1);
    }
    return conditions;
}

std::string Conditions::ToString() const
{
    std::string text;
    for (auto& one : all) {
        if (!text.empty()) text += ", ";
        if (one.comparison == "!") text += '!';
        text += one.parameter;
        // The empty comparison and "!" have no number to write.
        if (one.comparison.size() > 1 || one.comparison == "<" || one.comparison == ">")
            text += fmt::format(" {} {}", one.comparison, one.number);
    }
    return text;
}

// The shares of neighbouring clips add up to 1. With clips at 50 and 100, the number 60 gives the
// second 10 / 50 = 0.2 and the first 1 - 0.2 = 0.8. Below 50 the first plays alone and above 100
// the second, because wayTo is clamped.
float AnimatorState::ShareOf(std::size_t mixed, float number) const
{
    auto wayTo = [&](std::size_t next) { return std::clamp((number - mix[next - 1].at) / (mix[next].at - mix[next - 1].at), 0.0f, 1.0f); };
    if (mixed > 0 && number < mix[mixed].at) return wayTo(mixed);
    return mixed + 1 < mix.size() ? 1 - wayTo(mixed + 1) : 1;
}

void StateMachine::Check() const
{
    auto demandState = [&](const std::string& name) {
        if (!states.contains(name)) throw std::runtime_error(fmt::format("the state machine has no state \"{}\"", name));
    };
    auto demandParameter = [&](const std::string& name) {
        if (!parameters.contains(name)) throw std::runtime_error(fmt::format("the state machine has no parameter \"{}\"", name));
    };
    auto demandParameters = [&](const Conditions& conditions) {
        for (auto& condition : conditions.all) demandParameter(condition.parameter);
    };
    auto check = [&](const std::vector<StateTransition>& transitions) {
        for (auto& transition : transitions) {
            demandState(transition.to);
            demandParameters(transition.when);
        }
    };
    demandState(start);
    check(fromAnywhere);
    for (auto& [name, state] : states) {
        check(state.transitions);
        if (!state.speedParameter.empty()) demandParameter(state.speedParameter);
        if (!state.mix.empty()) demandParameter(state.mixedBy);
        // With less_equal, equal neighbours count as unsorted too: 50, 50 is refused, since
        // ShareOf would divide by their difference of 0.
        if (!std::ranges::is_sorted(state.mix, std::less_equal(), &MixedClip::at))
            throw std::runtime_error(fmt::format("the clips mixed in \"{}\" are not in ascending order", name));
        for (auto& gesture : state.gestures) {
            // Must come before HasTrigger, whose lookup with at would throw a less helpful error
            // for an unknown parameter.
            demandParameters(gesture.when);
            if (!HasTrigger(gesture.when)) throw std::runtime_error(fmt::format("a gesture of \"{}\" needs a trigger", name));
        }
    }
}

bool StateMachine::HasTrigger(const Conditions& conditions) const
{
    // Without conditions this is false, so Check refuses a gesture that has none.
    return std::ranges::any_of(conditions.all,
                               [&](auto& condition) { return parameters.at(condition.parameter) == ParameterKind::Trigger; });
}

}  // namespace Engine
