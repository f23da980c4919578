// The templates: objects read from YAML files below assets/, from which copies are made. object_reader.h describes the format.
#pragma once
#include "engine/objects/scene.h"

#include <map>
#include <string_view>

namespace Engine {

class Templates {
public:
    static Templates& Current();

    // By path without extension ("Widgets/Popup"); read on first use, then cached. Nothing ever runs on a template: use Instantiate.
    // Null if there is no such file; throws a ContentError if it has an error.
    Object* Find(std::string_view path);
    Object& Get(std::string_view path);  // throws a ContentError if there is none

    bool IsBeingRead(std::string_view path) const;  // then it can be referred to, but not copied yet

private:
    struct Template {
        explicit Template(std::string path) : scene(std::move(path), Opening::Later) {}
        Scene scene;  // holds only this template and never opens
        bool isWhole = false;
    };
    std::map<std::string, Template, std::less<>> templates_;
};

}  // namespace Engine
