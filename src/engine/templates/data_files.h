// Settings records in YAML files below assets/. A file is read when it is first asked for and shared as long as somebody holds it.
#pragma once
#include "engine/description/type.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace Engine {

class DataFiles {
public:
    static DataFiles& Current();

    // By path without extension ("Settings/Goalkeeper"). Raises a ContentError when there is no such file or it is wrong.
    template <class Record> std::shared_ptr<Record> Load(std::string_view path)
    {
        return std::static_pointer_cast<Record>(Load(TypeOf<Record>(), path));
    }
    std::shared_ptr<void> Load(const Type& type, std::string_view path);

private:
    struct Entry {
        std::weak_ptr<void> record;
        bool isBeingRead = false;
    };
    std::map<std::pair<const Type*, std::string>, Entry> files_;
};

}  // namespace Engine
