/*
 * Rebuilds values from tagged bytes, led by the type descriptions. ReadWhole checks the signature,
 * reads one value and insists that nothing follows it; Read looks at the tag and hands over to the
 * method for that kind, which calls Read again for what is inside. All bytes pass through Take,
 * which shortens rest_, so the position is shared by all methods, and going back means restoring
 * rest_. Damaged data throws, while an unknown field or a field of another kind is passed over
 * with Skip.
 */
#include "engine/description/classes.h"
#include "framework/binary/binary_format.h"
#include "framework/binary/binary_serializer.h"
#include "framework/log/log.h"

#include <cstring>

namespace Halvene::Serialization {

namespace {
using Engine::Kind;
using Engine::Type;

class Reader {
public:
    // The allowance grows with the input: 1000 bytes give 65536 + 64000 = 129536 bytes of memory,
    // enough for 647 list elements of 200 bytes each. The bytes are only viewed and must outlive
    // the Reader.
    explicit Reader(std::string_view bytes) : rest_(bytes), room_(65536 + 64 * bytes.size()) {}
    std::shared_ptr<void> ReadWhole(const Type& type);

private:
    void Read(const Type& type, void* value);
    bool ReadScalar(const Type& type, void* value, Tag tag);  // false if the value is of another kind, which is skipped
    void ReadList(const Type& type, void* list);
    void ReadMap(const Type& type, void* map);
    void ReadShared(const Type& type, void* pointer);
    std::shared_ptr<void> ReadObject(const Type& declared);  // after its tag; as the declared class
    void ReadFields(const Type& type, void* record);
    void Skip();

    std::string_view Take(std::uint64_t length);
    Tag TakeTag() { return static_cast<Tag>(Take(1).front()); }
    std::uint64_t TakeNumber();
    std::uint64_t TakeCount();  // of values, each of which has at least one byte
    void MakeRoom(const Type& type);
    std::string_view TakeText() { return Take(TakeNumber()); }
    std::int64_t TakeInteger();
    double TakeReal();

    std::string_view rest_;
    std::size_t room_;  // bytes of memory that the values may still take
    int depth_ = 0;
};

std::string_view Reader::Take(std::uint64_t length)
{
    // The length is compared as 64 bits before it is used, so a huge one from the data fails here.
    if (length > rest_.size()) throw BinaryFormatError("the data is cut off");
    auto taken = rest_.substr(0, length);
    rest_.remove_prefix(length);
    return taken;
}

// The bytes AC 02 give 44 from the first, whose high bit says that more follows, and 2 << 7 = 256
// from the second: 300. Ten bytes are the most that are read; if the tenth still asks for more,
// this throws.
std::uint64_t Reader::TakeNumber()
{
    std::uint64_t number = 0;
    for (int shift = 0; shift < 64; shift += 7) {
        auto byte = static_cast<unsigned char>(Take(1).front());
        number |= std::uint64_t{byte & 127u} << shift;
        if (byte < 128) return number;
    }
    throw BinaryFormatError("a number has no end");
}

std::uint64_t Reader::TakeCount()
{
    auto count = TakeNumber();
    if (count > rest_.size()) throw BinaryFormatError("a count is larger than the data");
    return count;
}

// Otherwise a list with one byte per record could demand any amount of memory.
void Reader::MakeRoom(const Type& type)
{
    if (type.size > room_) throw BinaryFormatError("the data asks for far more memory than it takes itself");
    room_ -= type.size;
}

std::int64_t Reader::TakeInteger()
{
    auto folded = TakeNumber();
    // The lowest bit holds the sign: 5 becomes 2 with all bits inverted, which is -3, and 4
    // becomes 2.
    return static_cast<std::int64_t>(folded >> 1 ^ (~(folded & 1) + 1));
}

double Reader::TakeReal()
{
    double number;
    // Copied because the bytes may lie at an unaligned address. A real takes eight bytes in the
    // machine's own byte order, also for a float.
    std::memcpy(&number, Take(sizeof number).data(), sizeof number);
    return number;
}

void Reader::Skip()
{
    // Counts each value on the way down, lists and scalars too, whereas ReadFields counts records
    // only; hence the higher limit. Without one, nested lists of two bytes per level could exhaust
    // the stack.
    if (++depth_ > deepestRecord * 2) throw BinaryFormatError("the data is nested too deeply");
    auto tag = TakeTag();
    auto skipValues = [this](std::uint64_t count) {
        while (count-- > 0) Skip();
    };
    switch (tag) {
    case Tag::None:
    case Tag::False:
    case Tag::True:
        break;
    case Tag::Integer:
        TakeNumber();
        break;
    case Tag::Real:
        TakeReal();
        break;
    case Tag::Text:
        TakeText();
        break;
    case Tag::List:
        skipValues(TakeCount());
        break;
    case Tag::Map:
        // Doubling can't overflow, as TakeCount allows no more than the remaining bytes.
        skipValues(TakeCount() * 2);
        break;
    case Tag::Record:
        TakeText();
        for (auto count = TakeCount(); count > 0; --count) TakeText(), Skip();
        break;
    default:
        throw BinaryFormatError("the data holds an unknown kind of value");
    }
    --depth_;
}

// On false some bytes may be consumed or none, depending on whether the tag or the value itself
// was refused. Read therefore goes back to the tag before it skips.
bool Reader::ReadScalar(const Type& type, void* value, Tag tag)
{
    bool isWhole = type.kind == Kind::Integer || type.kind == Kind::Enumeration;
    if (type.kind == Kind::Boolean && (tag == Tag::True || tag == Tag::False)) *static_cast<bool*>(value) = tag == Tag::True;
    else if (isWhole && tag == Tag::Integer) return Engine::WriteInteger(type, value, TakeInteger());
    else if (type.kind == Kind::Real && (tag == Tag::Real || tag == Tag::Integer)) {
        // A whole number is accepted for a real, so a field may change from integer to real and
        // keep its stored value.
        double number = tag == Tag::Real ? TakeReal() : static_cast<double>(TakeInteger());
        if (type.size == sizeof(float)) *static_cast<float*>(value) = static_cast<float>(number);
        else *static_cast<double*>(value) = number;
    } else if (type.kind == Kind::Text && tag == Tag::Text) *static_cast<std::string*>(value) = TakeText();
    else if (type.kind == Kind::Written && tag == Tag::Text) return type.read(value, TakeText());
    else return false;
    return true;
}

void Reader::Read(const Type& type, void* value)
{
    auto here = rest_;
    auto tag = TakeTag();
    if (tag == Tag::None) {
        // A type without clear keeps the value it had.
        if (type.clear) type.clear(value);
    } else if (type.kind == Kind::List && tag == Tag::List) ReadList(type, value);
    else if (type.kind == Kind::Map && tag == Tag::Map) ReadMap(type, value);
    else if (type.kind == Kind::Record && tag == Tag::Record) TakeText(), ReadFields(type, value);
    else if (type.kind == Kind::Shared && tag == Tag::Record) ReadShared(type, value);
    else if (type.kind == Kind::Optional || (type.kind == Kind::Shared && type.add)) {
        // An optional has no tag of its own, so the tag just taken belongs to its content and must
        // be read again there.
        rest_ = here;
        Read(*type.element, type.add(value));
    } else if (!ReadScalar(type, value, tag)) {
        // Outside any record there is no field to leave out, so the whole read fails. Inside one,
        // the value stays as it was and reading goes on behind it.
        if (depth_ == 0) throw BinaryFormatError("the data holds another kind of value");
        Log::WarningFormat("A stored value is of another kind than {0} and is left out", type.name);
        rest_ = here;
        Skip();
    }
}

void Reader::ReadList(const Type& type, void* list)
{
    // A newly made record may have filled the list with defaults, which must not mix with the
    // stored elements.
    type.clear(list);
    for (auto count = TakeCount(); count > 0; --count) {
        MakeRoom(*type.element);
        Read(*type.element, type.add(list));
    }
}

void Reader::ReadMap(const Type& type, void* map)
{
    type.clear(map);
    for (auto count = TakeCount(); count > 0; --count) {
        MakeRoom(*type.element);
        // The key is completed first, because addEntry needs it to provide the place into which
        // the value is read.
        auto key = type.key->make();
        Read(*type.key, key.get());
        Read(*type.element, type.addEntry(map, key.get()));
    }
}

std::shared_ptr<void> Reader::ReadObject(const Type& declared)
{
    auto name = TakeText();
    if ((name.empty() || name == declared.name) && declared.make) {
        auto object = declared.make();
        ReadFields(declared, object.get());
        return object;
    }
    // Another class is accepted only if it is registered, can be made and has the declared role;
    // the name in the data alone is not enough.
    auto* named = Engine::Classes::Known().Find(name);
    auto* role = named && named->make && named->type ? named->FindRole(*declared.info) : nullptr;
    if (!role) throw BinaryFormatError(fmt::format("'{}' is no class that can be read as {}", name, declared.name));
    auto object = named->make();
    ReadFields(*named->type, object.get());
    auto* asDeclared = role->cast(object.get());
    // The pointer shares ownership of the whole object but points to its declared part, which may
    // lie at another address within it.
    return {std::move(object), asDeclared};
}

void Reader::ReadShared(const Type& type, void* pointer) { type.share(pointer, ReadObject(*type.element)); }

void Reader::ReadFields(const Type& type, void* record)
{
    if (++depth_ > deepestRecord) throw BinaryFormatError("the data is nested too deeply");
    for (auto count = TakeCount(); count > 0; --count) {
        // Fields may come in any order, and those absent from the data keep what the object was
        // made with.
        auto* field = type.FindField(TakeText());
        if (field) Read(*field->type, field->in(record));
        else Skip();
    }
    --depth_;
}

std::shared_ptr<void> Reader::ReadWhole(const Type& type)
{
    if (!rest_.starts_with(signature)) throw BinaryFormatError("the data is in another format");
    Take(signature.size());
    std::shared_ptr<void> value;
    if (type.kind == Kind::Record) {
        if (TakeTag() != Tag::Record) throw BinaryFormatError(fmt::format("the data holds no {}", type.name));
        // Read would drop the class name and fill the declared type; ReadObject heeds it, so a
        // derived object comes back as its own class.
        value = ReadObject(type);
    } else {
        value = type.make();
        Read(type, value.get());
    }
    if (!rest_.empty()) throw BinaryFormatError("the data goes on after its end");
    return value;
}
}  // namespace

std::shared_ptr<void> BinarySerializer::Deserialize(const Type& type, std::string_view bytes) { return Reader(bytes).ReadWhole(type); }

}  // namespace Halvene::Serialization
