// The templates: objects read from YAML files below assets/, from which copies are made. object_reader.h tells how they are written.
#pragma once
#include "engine/objects/scene.h"

#include <map>
#include <string_view>

namespace Engine {

class Templates {
public:
    static Templates& Current();

    // By path without extension ("Widgets/Popup"); read when first asked for, and kept. Nothing ever runs on it: use Instantiate.
    // None when there is no such file; a ContentError when it is wrong.
    Object* Find(std::string_view path);
    Object& Get(std::string_view path);  // a ContentError when there is none

    bool IsBeingRead(std::string_view path) const;  // then it can be referred to, but not be copied yet

private:
    struct Template {
        explicit Template(std::string path) : scene(std::move(path), Opening::Later) {}
        Scene scene;  // of its own, which never opens
        bool isWhole = false;
    };
    std::map<std::string, Template, std::less<>> templates_;
};

}  // namespace Engine
