/*
 * Reads settings records from YAML and shares each one while somebody holds it. Load keeps only a
 * weak pointer per type and path, so a record nobody uses any more is read again on the next
 * request. ReadChanged compares write times and assigns new contents to the existing records, so
 * holders see them without loading again.
 */
#include "engine/templates/data_files.h"

#include "engine/actions/at_end.h"
#include "engine/files/files.h"
#include "engine/log/guard.h"
#include "engine/templates/value_reader.h"

#include <fmt/format.h>

namespace Engine {

namespace {
std::filesystem::path FileOf(const std::string& path) { return Directories::Current().assets / (path + ".yaml"); }

std::filesystem::file_time_type WrittenAt(const std::string& path)
{
    std::error_code error;
    // With an error code, a missing file yields the smallest time instead of an exception.
    return last_write_time(FileOf(path), error);
}
}  // namespace

std::shared_ptr<void> DataFiles::Load(const Type& type, std::string_view path)
{
    auto key = std::pair(&type, std::string(path));
    auto& entry = files_[key];
    if (auto known = entry.record.lock()) return known;
    // Reading a record may load others and come back to this one. This throws before `read`
    // exists, so the flag stays set for the outer call, which clears it.
    if (std::exchange(entry.isBeingRead, true)) throw ContentError(fmt::format("{}.yaml: refers to itself", path));
    AtEnd read([&] { entry.isBeingRead = false; });

    // Noted before reading, so a change made during the read still counts as new in ReadChanged.
    entry.written = WrittenAt(key.second);
    auto record = Read(type, key.second);
    entry.record = record;
    return record;
}

std::shared_ptr<void> DataFiles::Read(const Type& type, const std::string& path)
{
    auto text = ReadFile(FileOf(path));
    if (!text) throw ContentError(fmt::format("there is no file {}.yaml", path));
    auto record = type.make();
    ValueReader(path + ".yaml").Read(type, record.get(), ParseYaml(*text, path + ".yaml"));
    return record;
}

void DataFiles::ReadChanged()
{
    for (auto& [key, entry] : files_) {
        auto& [type, path] = key;
        auto record = entry.record.lock();
        auto written = WrittenAt(path);
        if (!record || !type->assign || written == entry.written) continue;
        // Set before reading, so a faulty file is reported once and not tried again until it
        // changes. The assignment happens only after a complete read.
        entry.written = written;
        Guarded([&] { type->assign(record.get(), Read(*type, path).get()); });
    }
}

}  // namespace Engine
