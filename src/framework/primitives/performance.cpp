#include "framework/primitives/performance.h"

#include "framework/log/log.h"

#include <chrono>
#include <map>

namespace Halvene {

using Clock = std::chrono::steady_clock;

namespace {
std::map<std::string, Clock::time_point>& Starts()
{
    static std::map<std::string, Clock::time_point> starts;
    return starts;
}
}  // namespace

void Performance::StartExecution(const std::string& key) { Starts()[key] = Clock::now(); }

void Performance::EndExecution(const std::string& key)
{
    auto start = Starts().find(key);
    if (start == Starts().end()) return Log::InfoFormat("Performance: The key \"{0}\" not being currently measured. ignoring", key);
    std::chrono::duration<double, std::milli> time = Clock::now() - start->second;
    Starts().erase(start);
    Log::InfoFormat("Performance: Execution of \"{0}\" took {1:.2f} ms", key, time.count());
}

}  // namespace Halvene
