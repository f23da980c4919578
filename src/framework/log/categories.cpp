#include "framework/log/categories.h"

namespace Halvene::FilteredLogger {

namespace {
// The position after the bracket that closes the one at `from`.
std::size_t SkipBrackets(std::string_view text, std::size_t from, char open, char close)
{
    int depth = 0;
    for (; from < text.size(); ++from) {
        if (text[from] == open) ++depth;
        else if (text[from] == close && --depth == 0) return from + 1;
    }
    return from;
}
}  // namespace

std::string CallerName(std::string_view function)
{
    constexpr std::string_view unnamed = "(anonymous namespace)::", callOperator = "operator";
    std::string name;
    for (std::size_t i = 0; i < function.size();) {
        auto rest = function.substr(i);
        if (rest.starts_with(unnamed)) i += unnamed.size();
        else if (rest.starts_with(callOperator)) return name + std::string(callOperator);
        else if (rest.starts_with("::")) name += '.', i += 2;
        else if (rest[0] == '<') i = SkipBrackets(function, i, '<', '>');
        else if (rest[0] == '(') break;
        else if (rest[0] == ' ' || rest[0] == '*' || rest[0] == '&') name.clear(), ++i;  // that was the return type
        else name += rest[0], ++i;
    }
    return name;
}

bool IsIn(std::string_view category, std::string_view callerName)
{
    return callerName.starts_with(category) && (callerName.size() == category.size() || callerName[category.size()] == '.');
}

}  // namespace Halvene::FilteredLogger
