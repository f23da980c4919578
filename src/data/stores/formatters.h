// The layer between a container and its provider: the store's entries in memory, by plain keys.
#pragma once
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace Halvene::Data {

using Entries = std::map<std::string, std::string>;

class DictionaryProviderFormatter {
public:
    virtual ~DictionaryProviderFormatter() = default;

    void SetAllData(Entries data);
    void SetData(const std::string& key, std::string value);
    void DeleteKey(const std::string& key);
    void ForgetKey(const std::string& key);  // it stays in the store
    const Entries& GetAllData() const { return cache_; }
    const std::string* GetData(const std::string& key) const;  // null if there is no such entry

    std::set<std::string> KeysToRemove;  // no longer among the entries, but still in the store

private:
    Entries cache_;
};

// For containers that keep each property as an entry.
struct IDictionaryContainerFormatter {
    virtual ~IDictionaryContainerFormatter() = default;
};
class DictionaryContainerFormatter final : public DictionaryProviderFormatter, public IDictionaryContainerFormatter {};

// For containers that keep all their properties as one text.
struct IStringContainerFormatter {
    virtual ~IStringContainerFormatter() = default;
    virtual void PushData(std::string_view data, const std::string& dataIdentifier) = 0;
    virtual std::string PullData(const std::string& dataIdentifier) const = 0;  // empty if there is nothing
};

// Splits the text into entries "chunk_IDENTIFIER_0", "chunk_IDENTIFIER_1"…
class StringContainerToDictionaryProviderFormatter final : public DictionaryProviderFormatter, public IStringContainerFormatter {
public:
    static constexpr std::size_t MaxStringLength = 262139;  // in UTF-16 units
    void PushData(std::string_view data, const std::string& dataIdentifier) override;
    std::string PullData(const std::string& dataIdentifier) const override;
};

// Splits the text between characters into parts of at most `units` UTF-16 units, which is how other programs count.
std::vector<std::string_view> ChunksUpto(std::string_view text, std::size_t units);

}  // namespace Halvene::Data
