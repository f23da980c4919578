// Converts values to compact bytes and back, for stored data. Fields are matched by name, so records may gain and lose fields. A record
// held by shared pointer is written with its class; only classes registered for the declared role are read, also by their former names.
#pragma once
#include "engine/description/type.h"
#include "engine/threads/workers.h"
#include "framework/utilities/base64.h"

namespace Halvene::Serialization {

class BinaryFormatError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

class BinarySerializer {
public:
    template <class T> static std::string Serialize(const T& input) { return Serialize(Engine::TypeOf<T>(), &input); }
    template <class T> static std::string SerializeToString(const T& input) { return Utility::EncodeBase64(Serialize(input)); }
    // The input is read before this returns; the rest runs on a worker.
    template <class T> static Engine::Task<std::string> SerializeToStringAsync(const T& input)
    {
        return Engine::Workers::Current().Run([bytes = Serialize(input)] { return Utility::EncodeBase64(bytes); });
    }

    // Throw BinaryFormatError if the bytes are damaged or of another class.
    template <class T> static std::shared_ptr<T> Deserialize(std::string_view bytes)
    {
        return std::static_pointer_cast<T>(Deserialize(Engine::TypeOf<T>(), bytes));
    }
    template <class T> static std::shared_ptr<T> DeserializeFromString(std::string_view text)
    {
        auto bytes = Utility::DecodeBase64(text);
        if (!bytes) throw BinaryFormatError("the text is no Base64");
        return Deserialize<T>(*bytes);
    }

private:
    static std::string Serialize(const Engine::Type& type, const void* input);
    static std::shared_ptr<void> Deserialize(const Engine::Type& type, std::string_view bytes);
};

}  // namespace Halvene::Serialization
