/*
 * Holds a container's entries in memory and remembers which keys the store must still drop. The
 * methods here keep a key from being both cached and in KeysToRemove, or a save would write an
 * entry and then delete it. A container kept as one text is cut into numbered chunks that pass
 * through the same cache.
 */
#include "data/stores/formatters.h"

#include <fmt/format.h>

namespace Halvene::Data {

void DictionaryProviderFormatter::SetAllData(Entries data)
{
    // Queues all old keys, then takes back those that return: replacing A and B with B and C
    // leaves only A to remove.
    for (auto& [key, value] : cache_) KeysToRemove.insert(key);
    cache_ = std::move(data);
    for (auto& [key, value] : cache_) KeysToRemove.erase(key);
}

void DictionaryProviderFormatter::SetData(const std::string& key, std::string value)
{
    KeysToRemove.erase(key);
    cache_.insert_or_assign(key, std::move(value));
}

void DictionaryProviderFormatter::DeleteKey(const std::string& key)
{
    if (cache_.erase(key)) KeysToRemove.insert(key);
}

void DictionaryProviderFormatter::ForgetKey(const std::string& key)
{
    cache_.erase(key);
    KeysToRemove.erase(key);
}

const std::string* DictionaryProviderFormatter::GetData(const std::string& key) const
{
    auto found = cache_.find(key);
    return found == cache_.end() ? nullptr : &found->second;
}

namespace {
std::string ChunkKey(const std::string& dataIdentifier, std::size_t index) { return fmt::format("chunk_{}_{}", dataIdentifier, index); }

std::size_t LengthOf(std::string_view text, std::size_t units)  // in bytes
{
    // For "aé😀" and 2 units the result is 3 bytes: the first two characters use up both units, and
    // the last would need two more.
    if (text.size() <= units) return text.size();  // no character has more units than bytes
    std::size_t length = 0;
    while (length < text.size()) {
        auto first = static_cast<unsigned char>(text[length]);
        std::size_t bytes = first < 0xC0 ? 1 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
        std::size_t own = bytes == 4 ? 2 : 1;
        if (own > units) break;
        units -= own;
        length += bytes;
    }
    // A text that breaks off inside its last character would otherwise give a length beyond its
    // end.
    return std::min(length, text.size());
}
}  // namespace

// The parts are views into `text`, which must outlive them. `units` must be at least 2, the size
// of a four-byte character, or the loop would make no progress.
std::vector<std::string_view> ChunksUpto(std::string_view text, std::size_t units)
{
    std::vector<std::string_view> chunks;
    while (!text.empty()) {
        chunks.push_back(text.substr(0, LengthOf(text, units)));
        text.remove_prefix(chunks.back().size());
    }
    return chunks;
}

void StringContainerToDictionaryProviderFormatter::PushData(std::string_view data, const std::string& dataIdentifier)
{
    Entries chunks;
    for (auto chunk : ChunksUpto(data, MaxStringLength)) chunks.emplace(ChunkKey(dataIdentifier, chunks.size()), chunk);
    // If the text shrinks from three chunks to two, this queues the third for removal. Left in the
    // store, it would be appended again by PullData, which reads on until an index is missing.
    SetAllData(std::move(chunks));
}

std::string StringContainerToDictionaryProviderFormatter::PullData(const std::string& dataIdentifier) const
{
    std::string data;
    for (std::size_t index = 0; auto* chunk = GetData(ChunkKey(dataIdentifier, index)); ++index) data += *chunk;
    return data;
}

}  // namespace Halvene::Data
