// Tables as text, with tabs between the values.
#pragma once
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace Tarnwick::inline Utilities {

// One row, built from left to right. Values are appended unescaped, so they must not contain tabs
// or line breaks.
class TsvLine {
public:
    void AddValueToLine(std::string_view value)
    {
        // A flag, and not a test for an empty line: after an empty first value the second still
        // needs its tab, or the columns would shift.
        if (hasValues_) line_ += '\t';
        hasValues_ = true;
        line_ += value;
    }
    const std::string& Line() const { return line_; }

private:
    std::string line_;
    bool hasValues_ = false;
};

class TsvFile {
public:
    void AddLine(TsvLine line) { lines_.push_back(std::move(line)); }
    void AddLines(const std::vector<TsvLine>& lines) { lines_.insert(lines_.end(), lines.begin(), lines.end()); }
    void Save(const std::filesystem::path& path) const;  // replaces the file

private:
    std::vector<TsvLine> lines_;
};

}  // namespace Tarnwick::inline Utilities
