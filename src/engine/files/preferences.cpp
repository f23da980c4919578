/*
 * Keeps the values in memory and stores them as one text in a SafeFile. Changes touch only the map
 * and raise state_; a flush hands both to Disk, which skips a state that isn't newer than the last
 * one written. Parse runs inside SafeFile's read, so an exception from it marks the file as
 * damaged and brings up the previous version. Only Disk has a lock, so the Preferences object
 * itself must not be changed while another thread uses it.
 */
#include "engine/files/preferences.h"

#include "engine/files/files.h"
#include "engine/files/safe_file.h"
#include "engine/threads/workers.h"

#include <fmt/format.h>

#include <charconv>
#include <mutex>

namespace Engine {

// The file lists, for each entry, the lengths of key and value in bytes, then both: "3 5\nkeyvalue\n".
namespace {
// Takes a number and the end character from the front of the text: "3 5\n" with a space as the end
// gives 3 and leaves "5\n". A missing, overflowing or wrongly ended number throws.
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

// The file. Threads write it one at a time, and an older state never replaces a newer one.
class Preferences::Disk {
public:
    explicit Disk(std::filesystem::path file) : file_(std::move(file)) {}

    Values Read() const
    {
        Values values;
        // Assigned only once Parse has succeeded, so the values stay empty if there is no usable
        // file.
        file_.Read([&](std::string_view text) { values = Parse(text); });
        return values;
    }
    void Write(const Values& values, std::uint64_t state)
    {
        std::lock_guard lock(mutex_);
        // A worker may come late: if it brings state 5 after state 6 was written, it does nothing.
        // A flush without changes ends here too.
        if (state <= written_) return;
        std::string text;
        for (auto& [key, value] : values) {
            fmt::format_to(std::back_inserter(text), "{} {}\n", key.size(), value->size());
            ((text += key) += *value) += '\n';
        }
        file_.Write(text);
        // Set only after the write has succeeded, so a failed flush can be repeated with the same
        // state.
        written_ = state;
    }

private:
    static Values Parse(std::string_view text)
    {
        Values values;
        while (!text.empty()) {
            auto keyLength = TakeLength(text, ' ');
            auto valueLength = TakeLength(text, '\n');
            auto key = TakeText(text, keyLength);
            values.emplace(key, std::make_shared<std::string>(TakeText(text, valueLength)));
            if (TakeText(text, 1) != "\n") throw FileError("an entry has no end");
        }
        return values;
    }

    SafeFile file_;
    std::mutex mutex_;
    std::uint64_t written_ = 0;
};

Preferences::Preferences(std::filesystem::path file) : disk_(std::make_shared<Disk>(std::move(file))) { values_ = disk_->Read(); }

std::optional<std::string> Preferences::Get(std::string_view key) const
{
    auto found = values_.find(key);
    return found == values_.end() ? std::nullopt : std::optional(*found->second);
}

void Preferences::Set(std::string_view key, std::string value)
{
    auto found = values_.find(key);
    if (found != values_.end() && *found->second == value) return;
    // Puts in a new string instead of changing the old one, which a flush on a worker may still be
    // reading.
    values_.insert_or_assign(std::string(key), std::make_shared<std::string>(std::move(value)));
    ++state_;
}

std::optional<double> Preferences::GetNumber(std::string_view key) const
{
    auto text = Get(key);
    double number = 0;
    if (!text) return std::nullopt;
    auto* end = text->data() + text->size();
    auto [rest, error] = std::from_chars(text->data(), end, number);
    // The whole text must be a number: "12px" stops at the p and gives an empty result.
    return error == std::errc() && rest == end ? std::optional(number) : std::nullopt;
}

void Preferences::SetNumber(std::string_view key, double number) { Set(key, fmt::format("{}", number)); }

void Preferences::Remove(std::string_view key)
{
    if (auto found = values_.find(key); found != values_.end()) {
        values_.erase(found);
        ++state_;
    }
}

void Preferences::Clear()
{
    if (!values_.empty()) ++state_;
    values_.clear();
}

void Preferences::Flush() { disk_->Write(values_, state_); }

Task<> Preferences::FlushOnWorker()
{
    // The copied map shares its value strings with this one, and holding the disk lets the write
    // finish even if this object is gone.
    return Workers::Current().Run([disk = disk_, values = values_, state = state_] { disk->Write(values, state); });
}

}  // namespace Engine
