#include "engine/look/look.h"

#include "engine/templates/data_files.h"
#include "engine/text/fonts.h"

namespace Engine {

void ReadLook()
{
    SetNamedColors(DataFiles::Current().Load<Look>("Look/Colors")->colors);  // first: the sprites use them
    auto look = DataFiles::Current().Load<Look>("Look/Look");
    Fonts::Installed().SetNames(look->fonts);
    SetNamedIcons(look->icons);
    SetNamedSprites(look->sprites);
}

}  // namespace Engine
