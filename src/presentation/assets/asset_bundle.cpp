/*
 * Indexes a tar archive once and then serves files from memory. The constructor walks the headers
 * and records only where each file's bytes lie, while the archive itself stays in one string. Read
 * copies a slice out of it, using the same Key as the index.
 */
#include "presentation/assets/asset_bundle.h"

#include "engine/flows/completion.h"
#include "framework/utilities/text_utility.h"

#include <fmt/format.h>

#include <charconv>

namespace Halvene::Assets {

namespace {
constexpr std::size_t block = 512;  // bytes; for each file, an archive has a header and then the contents, padded to whole blocks

// A field that fills its whole width has no terminating zero; find then returns npos and the full
// width is taken.
std::string_view TextAt(std::string_view header, std::size_t begin, std::size_t size)
{
    auto text = header.substr(begin, size);
    return text.substr(0, text.find('\0'));
}

// Sizes are octal text: "00000001750" gives 1000.
std::size_t SizeOf(std::string_view header)
{
    auto text = TextAt(header, 124, 12);
    std::size_t size = 0;
    if (std::from_chars(text.data(), text.data() + text.size(), size, 8).ec != std::errc())
        throw std::runtime_error("a file without a size");
    return size;
}

std::string Key(std::string_view path) { return Utility::TextUtility::ToCase(path, Utility::TextCaseFormat::LowerCase); }
}  // namespace

AssetBundle::AssetBundle(std::string archive) : archive_(std::move(archive))
{
    std::string_view all = archive_;
    for (std::size_t at = 0; at + block <= all.size() && all[at] != '\0';) {
        auto header = all.substr(at, block);
        if (TextAt(header, 257, 5) != "ustar") throw std::runtime_error("not an archive of files");
        auto folder = TextAt(header, 345, 155), name = TextAt(header, 0, 100);
        std::size_t begin = at + block, size = SizeOf(header);
        // begin is at most all.size() here, so the subtraction cannot wrap, whereas begin + size
        // could.
        if (size > all.size() - begin) throw std::runtime_error("the archive ends within a file");
        // Other entries, such as folders, are not indexed, but their contents are still stepped
        // over.
        bool isFile = header[156] == '0' || header[156] == '\0';
        if (isFile) files_[Key(folder.empty() ? std::string(name) : fmt::format("{}/{}", folder, name))] = {begin, size};
        // Rounds up to whole blocks: 513 bytes advance by 1024, and an empty file by 0.
        at = begin + (size + block - 1) / block * block;
    }
    if (files_.empty()) throw std::runtime_error("an archive without files");
}

std::vector<std::string> AssetBundle::AssetNames() const
{
    std::vector<std::string> names;
    for (auto& [name, place] : files_) names.push_back(name);
    return names;
}

Engine::Task<std::optional<std::string>> AssetBundle::Read(std::string path)
{
    std::optional<std::string> bytes;
    if (auto found = files_.find(Key(path)); found != files_.end()) bytes = archive_.substr(found->second.begin, found->second.size);
    return Engine::CompletedTask(std::move(bytes));
}

}  // namespace Halvene::Assets
