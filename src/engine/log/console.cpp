/*
 * Sends each line either to the one installed listener or to the terminal, under a lock that keeps
 * lines from different threads apart, and counts errors in an atomic outside that lock.
 */
#include "engine/log/console.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <utility>

namespace Engine {

namespace {
std::atomic<int> errorCount = 0;

struct Output {
    std::mutex mutex;
    Console::Listener listener;
};
Output& TheOutput()
{
    static Output output;
    return output;
}
}  // namespace

void Console::Write(ConsoleLevel level, std::string_view text)
{
    if (level == ConsoleLevel::Error) ++errorCount;
    auto& output = TheOutput();
    std::lock_guard lock(output.mutex);
    // The mutex is not recursive, so a listener must not call Write or Listen itself.
    if (output.listener) return output.listener(level, text);
    constexpr const char* prefixes[] = {"", "warning: ", "error: "};
    std::fprintf(level == ConsoleLevel::Info ? stdout : stderr, "%s%.*s\n", prefixes[static_cast<int>(level)],
                 static_cast<int>(text.size()), text.data());
}

int Console::ErrorCount() { return errorCount; }

Console::Listener Console::Listen(Listener listener)
{
    auto& output = TheOutput();
    std::lock_guard lock(output.mutex);
    return std::exchange(output.listener, std::move(listener));
}

std::string DescribeError(const std::exception_ptr& error)
{
    // Throwing it again is how its type is found out; `error` must not be null.
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        return known.what();
    } catch (...) {
        return "unknown error";
    }
}

}  // namespace Engine
