/*
 * WebAddress decides which links are accepted and in what form, and OpenLink hands the result to
 * SDL. Refusals and failures are logged, but a link that SDL fails to open still counts as
 * accepted.
 */
#include "engine/window/links.h"

#include "engine/log/console.h"

#include <SDL2/SDL.h>

#include <algorithm>

namespace Engine {

namespace {
bool HasVisibleWindow()
{
    // This is null until SDL's video subsystem is initialized, which counts as having no window.
    auto* driver = SDL_GetCurrentVideoDriver();
    return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}
}  // namespace

std::string WebAddress(std::string_view link)
{
    auto isPlain = [](char letter) { return letter > ' ' && letter < 127; };
    // An empty link passes this test, but matches no prefix below and so is refused as well.
    if (!std::ranges::all_of(link, isPlain)) return {};
    if (link.starts_with("https://") || link.starts_with("http://")) return std::string(link);
    constexpr std::string_view store = "market://";
    // Only the prefix is exchanged: what follows it, such as "details?id=1", is kept.
    return link.starts_with(store) ? "https://play.google.com/store/apps/" + std::string(link.substr(store.size())) : "";
}

bool OpenLink(const std::string& link)
{
    auto address = WebAddress(link);
    auto shown = link.substr(0, link.find('?'));  // the rest may identify the player
    if (address.empty()) Console::Warning("This address is not opened: " + shown);
    else if (HasVisibleWindow() && SDL_OpenURL(address.c_str()) != 0) Console::Warning("Cannot open " + shown + ": " + SDL_GetError());
    return !address.empty();
}

}  // namespace Engine
