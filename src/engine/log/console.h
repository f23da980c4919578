// The engine's console log. Any thread may write to it, one line at a time.
#pragma once
#include <exception>
#include <functional>
#include <string>
#include <string_view>

namespace Engine {

enum class ConsoleLevel { Info, Warning, Error };

class Console {
public:
    using Listener = std::function<void(ConsoleLevel, std::string_view text)>;

    static void Info(std::string_view text) { Write(ConsoleLevel::Info, text); }
    static void Warning(std::string_view text) { Write(ConsoleLevel::Warning, text); }
    static void Error(std::string_view text) { Write(ConsoleLevel::Error, text); }
    static void Write(ConsoleLevel level, std::string_view text);

    static int ErrorCount();  // since the program started
    // Sends every line to the listener instead of the terminal; an empty one restores the terminal. Returns the previous listener.
    // Listeners are called under the log's lock.
    static Listener Listen(Listener listener);
};

std::string DescribeError(const std::exception_ptr& error);

}  // namespace Engine
