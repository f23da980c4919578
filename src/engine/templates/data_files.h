// Settings records in YAML files below assets/. A file is read on first use, and its record is shared for as long as it is in use.
#pragma once
#include "engine/description/type.h"

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace Engine {

class DataFiles {
public:
    static DataFiles& Current();

    // By path without extension ("Settings/Goalkeeper"). Throws a ContentError if there is no such file or it has an error.
    template <class Record> std::shared_ptr<Record> Load(std::string_view path)
    {
        return std::static_pointer_cast<Record>(Load(TypeOf<Record>(), path));
    }
    std::shared_ptr<void> Load(const Type& type, std::string_view path);

    // Reads changed files again, into the records that are in use. After an error, which is logged, a record stays as it is.
    void ReadChanged();

private:
    static std::shared_ptr<void> Read(const Type& type, const std::string& path);

    struct Entry {
        std::weak_ptr<void> record;
        std::filesystem::file_time_type written;
        bool isBeingRead = false;
    };
    std::map<std::pair<const Type*, std::string>, Entry> files_;
};

}  // namespace Engine
