/*
 * Packs a byte string into gzip form and unpacks it again, entirely in memory, with zlib. Both
 * directions point a z_stream at the caller's bytes and at an output buffer through the same two
 * helpers, and each ends the stream it has initialized before it returns.
 */
#include "framework/utilities/gzip.h"

#include <stdexcept>
#include <zlib.h>

namespace Halvene::Utility {

namespace {
// zlib takes the window size as a power of two, here 32 KB; adding 16 selects the gzip header and
// trailer.
constexpr int gzipFormat = 15 + 16;

void SetInput(z_stream& stream, std::string_view bytes)
{
    // The cast is needed because next_in may be declared without const; zlib only reads from it.
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(bytes.data()));
    stream.avail_in = static_cast<uInt>(bytes.size());
}
void SetOutput(z_stream& stream, char* place, std::size_t size)
{
    stream.next_out = reinterpret_cast<Bytef*>(place);
    stream.avail_out = static_cast<uInt>(size);
}
}  // namespace

std::string CompressGZip(std::string_view bytes)
{
    z_stream stream{};
    if (deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, gzipFormat, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        throw std::runtime_error("the data cannot be compressed");
    // deflateBound is an upper bound for the result, so a single call with Z_FINISH has room for
    // everything, and the resize then cuts off the unused rest.
    std::string compressed(deflateBound(&stream, bytes.size()), '\0');
    SetInput(stream, bytes);
    SetOutput(stream, compressed.data(), compressed.size());
    deflate(&stream, Z_FINISH);
    compressed.resize(stream.total_out);
    deflateEnd(&stream);
    return compressed;
}

std::optional<std::string> DecompressGZip(std::string_view bytes, std::size_t limit)
{
    z_stream stream{};
    if (inflateInit2(&stream, gzipFormat) != Z_OK) return std::nullopt;
    SetInput(stream, bytes);
    std::string expanded;
    char block[16384];
    int state = Z_OK;
    // The size is tested after each block, so the text outgrows the limit by at most one block,
    // however much the data would expand to.
    while (state == Z_OK && expanded.size() <= limit) {
        SetOutput(stream, block, sizeof block);
        state = inflate(&stream, Z_NO_FLUSH);
        expanded.append(block, sizeof block - stream.avail_out);
    }
    inflateEnd(&stream);
    // Data that breaks off early stops the loop with an error from inflate instead of
    // Z_STREAM_END, and what was expanded so far is dropped.
    if (state != Z_STREAM_END || expanded.size() > limit) return std::nullopt;
    return expanded;
}

}  // namespace Halvene::Utility
