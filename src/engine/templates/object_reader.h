// Reads objects from YAML. A template file holds one object, a scene file a list of them:
//
//     object: ConfirmWindow              # its name
//     layer: 5                           # default: its parent's
//     position: [0, 1, 0]                # relative to the parent, like rotation (degrees) and scale
//     ConfirmWindow: { key: confirm, _view: Panel }    # a component by the name of its class, with its fields
//     children:
//       - object: Panel
//         active: false
//         template: Widgets/Popup        # a copy of that file's object; everything else here changes or adds to it
//         inside:                        # the same for objects within the copy, by path
//           Title/Label: { Label: { text: Sure? } }
//         ConfirmWindowView: { _title: Title/Label }
//
// Several components of one class are written as a list. `enabled: false` among the fields switches a component off.
// A field that refers to an object or to one of its components contains the path to that object, starting at the field's own object:
// "Title/Label", "../Panel", "." for the object itself, "/ConfirmWindow/Panel" from the top of the file. See value_reader.h for all other
// values.
#pragma once
#include "engine/objects/scene.h"
#include "engine/templates/value_reader.h"

namespace Engine {

class ObjectReader : public ValueReader {
public:
    ObjectReader(std::string file, Scene& scene)  // the scene must not be open yet
        : ValueReader(std::move(file)),
          scene_(scene)
    {
    }

    // AddObject adds objects and components, ReadFields then reads the fields, which may refer to any of them. Keep the nodes until then.
    Object& AddObject(const YamlNode& node) { return AddObject(node, nullptr); }
    void ReadFields();

private:
    struct Fields {
        Component& component;
        const YamlNode& node;
    };
    Object& AddObject(const YamlNode& node, Object* parent);
    Object& AddCopy(const YamlNode& path, Object* parent);
    void Describe(Object& object, const YamlNode& node);
    void ReadWord(Object& object, const YamlNode& entry);
    void ReadInside(Object& object, const YamlNode& entry);
    void AddComponents(Object& object, const YamlNode& entry);
    void AddComponent(Object& object, const ComponentClass& description, int ordinal, const YamlNode& node);

    std::string Subject() const override;
    Object& FindObject(const YamlNode& path) override;
    Object* FindBelow(const Object* parent, std::string_view name) const;

    Scene& scene_;
    std::vector<Fields> pending_;
    Object* current_ = nullptr;
    std::string_view component_;
};

}  // namespace Engine
