/*
 * Finds sprites by name among the drawn ones set by SetNamedSprites, and otherwise makes one from
 * an icon or emoji on demand.
 */
#include "engine/look/sprite.h"

#include "engine/log/console.h"
#include "engine/text/fonts.h"
#include "engine/text/markup.h"
#include "engine/text/utf8.h"

#include <fmt/format.h>

namespace Engine {

namespace {
std::map<std::string, std::shared_ptr<const SpriteData>, std::less<>> known;

// The emoji that this name stands for, or "" if there is none.
std::string EmojiNamed(std::string_view name)
{
    if (auto icon = NamedIcons().find(name); icon != NamedIcons().end()) return icon->second;
    auto characters = DecodeUtf8(name);
    // ASCII is left out because emoji fonts can also have digits. Only the first character is
    // checked, so sequences of several pass.
    bool isEmoji = !characters.empty() && characters[0] > 0x7f && Fonts::Installed().Emoji().Has(characters[0]);
    return isEmoji ? std::string(name) : "";
}
}  // namespace

std::optional<Sprite> Sprite::TryFind(std::string_view name)
{
    auto found = known.find(name);
    if (found == known.end()) {
        auto emoji = EmojiNamed(name);
        if (emoji.empty()) return std::nullopt;
        // Kept, so that later look-ups share this data: sprites compare equal by its address.
        found = known.emplace(name, std::make_shared<SpriteData>(SpriteData{{}, emoji})).first;
    }
    Sprite sprite;
    sprite.name_ = name;
    sprite.data_ = found->second;
    return sprite;
}

Sprite Sprite::Find(std::string_view name)
{
    auto found = TryFind(name);
    if (!found) Console::Error(fmt::format("there is no sprite {}", name));
    return found.value_or(Sprite());
}

void SetNamedSprites(std::map<std::string, SpriteData, std::less<>> sprites)
{
    // This also drops the emoji kept by TryFind; sprites already handed out hold on to their old
    // data.
    known.clear();
    for (auto& [name, data] : sprites) known.emplace(name, std::make_shared<SpriteData>(std::move(data)));
}

}  // namespace Engine
