#include "engine/window/links.h"

#include "engine/log/console.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <array>
#include <string_view>

namespace Engine {

namespace {
bool MayOpen(std::string_view address)
{
    constexpr std::array<std::string_view, 3> schemes{"https://", "http://", "market://"};
    auto isPlain = [](char letter) { return letter > ' ' && letter < 127; };
    return std::ranges::all_of(address, isPlain) && std::ranges::any_of(schemes, [=](auto scheme) { return address.starts_with(scheme); });
}

bool HasVisibleWindow()
{
    auto* driver = SDL_GetCurrentVideoDriver();
    return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}
}  // namespace

void OpenLink(const std::string& address)
{
    if (!MayOpen(address)) return Console::Warning("This address is not opened: " + address);
    if (HasVisibleWindow() && SDL_OpenURL(address.c_str()) != 0) Console::Warning("No program opens " + address + ": " + SDL_GetError());
}

}  // namespace Engine
