/*
 * Keeps one measurement per key in a map that lasts as long as the program. StartExecution creates
 * or restarts an entry, EndExecution stamps its end and logs the duration, and ExecutionSeconds
 * can be asked before or after that.
 */
#include "framework/primitives/performance.h"

#include "framework/log/log.h"

#include <chrono>
#include <map>

namespace Halvene {

using std::chrono::steady_clock;

namespace {
struct Measurement {
    steady_clock::time_point start = steady_clock::now();
    std::optional<steady_clock::time_point> end;
};
std::map<std::string, Measurement>& Measurements()
{
    static std::map<std::string, Measurement> measurements;
    return measurements;
}
}  // namespace

// The fresh Measurement takes the current time as its start and drops an earlier result of the
// key.
void Performance::StartExecution(const std::string& key) { Measurements()[key] = {}; }

void Performance::EndExecution(const std::string& key)
{
    auto measurement = Measurements().find(key);
    if (measurement == Measurements().end() || measurement->second.end)
        return Log::InfoFormat("Performance: The key \"{0}\" not being currently measured. ignoring", key);
    // Set before ExecutionSeconds is called, so the logged duration is the one that later queries
    // return.
    measurement->second.end = steady_clock::now();
    Log::InfoFormat("Performance: Execution of \"{0}\" took {1:.2f} ms", key, *ExecutionSeconds(key) * 1000);
}

std::optional<double> Performance::ExecutionSeconds(const std::string& key)
{
    auto measurement = Measurements().find(key);
    if (measurement == Measurements().end()) return std::nullopt;
    auto& [start, end] = measurement->second;
    return std::chrono::duration<double>(end.value_or(steady_clock::now()) - start).count();
}

}  // namespace Halvene
