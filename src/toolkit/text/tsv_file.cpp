/*
 * Joins the lines into one text before writing; each line, also the last, ends with a line break.
 */
#include "toolkit/text/tsv_file.h"

#include "engine/files/files.h"

namespace Tarnwick::inline Utilities {

void TsvFile::Save(const std::filesystem::path& path) const
{
    std::string text;
    for (auto& line : lines_) text += line.Line() + '\n';
    Engine::WriteFile(path, text);
}

}  // namespace Tarnwick::inline Utilities
