// The game's look: the names that scenes, templates and texts use for its colors, fonts, icons and drawn sprites.
#pragma once
#include "engine/look/sprite.h"
#include "engine/text/markup.h"

namespace Engine {

struct Look {
    Palette colors;
    std::map<std::string, std::string, std::less<>> fonts;  // each with the installed font that it stands for
    IconNames icons;                                        // each with its emoji
    std::map<std::string, SpriteData, std::less<>> sprites;
    FIELDS(Look, colors, fonts, icons, sprites)
};

// Reads the files below assets/Look and makes their names available everywhere. Call it once, before any template is read.
void ReadLook();

}  // namespace Engine
