#include "engine/templates/data_files.h"

#include "engine/files/files.h"
#include "engine/templates/value_reader.h"

#include <fmt/format.h>

namespace Engine {

std::shared_ptr<void> DataFiles::Load(const Type& type, std::string_view path)
{
    auto& entry = files_[{&type, std::string(path)}];
    if (auto known = entry.record.lock()) return known;
    auto file = fmt::format("{}.yaml", path);
    if (std::exchange(entry.isBeingRead, true)) throw ContentError(fmt::format("{}: refers to itself", file));
    struct End {
        bool& isBeingRead;
        ~End() { isBeingRead = false; }
    } end{entry.isBeingRead};

    auto text = ReadFile(Directories::Current().assets / file);
    if (!text) throw ContentError(fmt::format("there is no file {}", file));
    auto record = type.make();
    ValueReader(file).Read(type, record.get(), ParseYaml(*text, file));
    entry.record = record;
    return record;
}

}  // namespace Engine
