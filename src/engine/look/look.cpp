/*
 * Loads the named colors first, then merges the fonts, icons and sprites of each file in
 * assets/Look and installs the merged names after the last file.
 */
#include "engine/look/look.h"

#include "engine/files/files.h"
#include "engine/log/console.h"
#include "engine/templates/data_files.h"
#include "engine/text/fonts.h"

#include <fmt/format.h>

namespace Engine {

namespace {
template <class Names> void Add(Names& all, Names& part)
{
    // merge leaves behind the names that `all` already has, so the first one read stays and the
    // others are reported.
    all.merge(part);
    for (auto& [name, meaning] : part) Console::Error(fmt::format("{} is defined twice in assets/Look", name));
}
}  // namespace

void ReadLook()
{
    SetNamedColors(DataFiles::Current().Load<Look>("Look/Colors")->colors);  // first: the sprites use them
    Look look;
    for (auto& file : std::filesystem::directory_iterator(Directories::Current().assets / "Look")) {
        // A copy, because Add takes entries out of it.
        auto part = *DataFiles::Current().Load<Look>("Look/" + file.path().stem().string());
        Add(look.fonts, part.fonts);
        Add(look.icons, part.icons);
        Add(look.sprites, part.sprites);
    }
    Fonts::Installed().SetNames(look.fonts);
    SetNamedIcons(look.icons);
    SetNamedSprites(look.sprites);
}

}  // namespace Engine
