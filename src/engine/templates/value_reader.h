// Reads YAML into anything that is described at run time (see description/type.h):
//     numbers, booleans, texts        as they are; null clears an optional value, a list, a map or a handle
//     enumerators                     by name or number
//     lists and maps                  [a, b] and { key: value }; they replace what was there, or add to it if their field is written +name
//     records                         { field: value }, where fields that are not named keep their value, or all values in order: [1, 2, 3]
//     records held by shared pointer  the same, but always new; or the path of a data file, which is then shared
//     records of an abstract class    { Class: { field: value } }, a class that is registered with that role (see description/classes.h)
//     handles                         the path of an object (see object_reader.h), or { template: path }
#pragma once
#include "engine/description/type.h"
#include "engine/files/yaml.h"

namespace Engine {

class Object;

class ValueReader {
public:
    explicit ValueReader(std::string file) : file_(std::move(file)) {}
    ValueReader(const ValueReader&) = delete;
    ValueReader& operator=(const ValueReader&) = delete;
    virtual ~ValueReader() = default;

    void Read(const Type& type, void* value, const YamlNode& node);
    template <class T> T Read(const YamlNode& node)
    {
        T value{};
        Read(TypeOf<T>(), &value, node);
        return value;
    }
    // Throws a ContentError that names the file, the line, the object and the field.
    [[noreturn]] void Fail(const YamlNode& node, std::string_view problem) const;

protected:
    virtual std::string Subject() const { return {}; }  // names the object that is being read, for errors
    virtual Object& FindObject(const YamlNode& path);
    Object& FindTemplate(const YamlNode& path);
    void ReadField(const Type& record, void* object, const YamlNode& entry);

private:
    void ReadNumber(const Type& type, void* value, const YamlNode& node);
    void ReadEnumerator(const Type& type, void* value, const YamlNode& node);
    void AddItems(const Type& list, void* value, const YamlNode& node);
    void AddEntries(const Type& map, void* value, const YamlNode& node);
    void ReadRecord(const Type& type, void* value, const YamlNode& node);
    void ReadShared(const Type& type, void* value, const YamlNode& node);
    void ReadDerived(const Type& type, void* value, const YamlNode& node);
    void ReadReference(const Type& type, void* value, const YamlNode& node);
    void Expect(bool met, const YamlNode& node, std::string_view wanted) const;

    std::string file_;
    std::vector<std::string_view> fields_;  // the path to the value that is being read
};

}  // namespace Engine
