#include "engine/files/preferences.h"

#include "engine/files/files.h"
#include "engine/log/console.h"

#include <fmt/format.h>

#include <charconv>

namespace Engine {

// The file lists, for each entry, the lengths of key and value in bytes, then both: "3 5\nkeyvalue\n".
namespace {
std::size_t TakeLength(std::string_view& text, char end)
{
    std::size_t length = 0;
    auto [rest, error] = std::from_chars(text.data(), text.data() + text.size(), length);
    auto digits = static_cast<std::size_t>(rest - text.data());
    if (error != std::errc() || digits >= text.size() || *rest != end) throw FileError("a length is unreadable");
    text.remove_prefix(digits + 1);
    return length;
}
std::string_view TakeText(std::string_view& text, std::size_t length)
{
    if (length > text.size()) throw FileError("an entry is cut off");
    auto taken = text.substr(0, length);
    text.remove_prefix(length);
    return taken;
}
}  // namespace

Preferences::Preferences(std::filesystem::path file) : file_(std::move(file))
{
    try {
        Load();
    } catch (const FileError& error) {
        auto aside = file_;
        aside += ".unreadable";
        std::error_code ignored;
        std::filesystem::rename(file_, aside, ignored);
        values_.clear();
        Console::Error(fmt::format("The preferences start empty: {}. The old file is kept as {}", error.what(), aside.string()));
    }
}

void Preferences::Load()
{
    const std::string bytes = ReadFile(file_).value_or("");
    std::string_view text = bytes;
    while (!text.empty()) {
        auto keyLength = TakeLength(text, ' ');
        auto valueLength = TakeLength(text, '\n');
        auto key = TakeText(text, keyLength);
        values_.emplace(key, TakeText(text, valueLength));
        if (TakeText(text, 1) != "\n") throw FileError("an entry has no end");
    }
}

std::optional<std::string> Preferences::Get(std::string_view key) const
{
    auto found = values_.find(key);
    return found == values_.end() ? std::nullopt : std::optional(found->second);
}

void Preferences::Set(std::string_view key, std::string value)
{
    values_.insert_or_assign(std::string(key), std::move(value));
    changed_ = true;
}

void Preferences::Remove(std::string_view key)
{
    if (auto found = values_.find(key); found != values_.end()) {
        values_.erase(found);
        changed_ = true;
    }
}

void Preferences::Clear()
{
    changed_ = changed_ || !values_.empty();
    values_.clear();
}

void Preferences::Flush()
{
    if (!changed_) return;
    std::string text;
    for (auto& [key, value] : values_) fmt::format_to(std::back_inserter(text), "{} {}\n{}{}\n", key.size(), value.size(), key, value);
    WriteFile(file_, text);
    changed_ = false;
}

}  // namespace Engine
