/*
 * Translates between the names of languages and culture codes with one table. A language without a
 * configured code looks up its name there, and the device's locale is looked up the other way
 * round. Both take the first match, so the order of the entries matters.
 */
#include "presentation/localization/localization_config.h"

#include "framework/metadata/system_locale.h"

#include <algorithm>
#include <array>

namespace Halvene::Localization {

namespace {
struct Culture {
    std::string_view language, name;
};
// Where a language has several entries, the first is its default: "ChineseTraditional" gives
// "zh-HK", while "zh" with an unlisted region gives "ChineseSimplified".
constexpr auto cultures = std::to_array<Culture>({
    {"English", "en-US"},
    {"Arabic", "ar-SA"},
    {"ChineseSimplified", "zh-CN"},
    {"ChineseTraditional", "zh-HK"},
    {"ChineseTraditional", "zh-TW"},
    {"Danish", "da-DK"},
    {"Dutch", "nl-NL"},
    {"Finnish", "fi-FI"},
    {"French", "fr-FR"},
    {"German", "de-DE"},
    {"Hindi", "hi-IN"},
    {"Indonesian", "id-ID"},
    {"Italian", "it-IT"},
    {"Japanese", "ja-JP"},
    {"Korean", "ko-KR"},
    {"Malay", "ms-MY"},
    {"Norwegian", "nb-NO"},
    {"Polish", "pl-PL"},
    {"Portuguese", "pt-PT"},
    {"Russian", "ru-RU"},
    {"Spanish", "es-ES"},
    {"Swedish", "sv-SE"},
    {"Thai", "th-TH"},
    {"Turkish", "tr-TR"},
    {"Vietnamese", "vi-VN"},
});
}  // namespace

std::string Language::CultureInfoName() const
{
    if (!cultureInfoName.empty()) return cultureInfoName;
    auto known = std::ranges::find(cultures, name, &Culture::language);
    return known == cultures.end() ? std::string() : std::string(known->name);
}

std::string DeviceLanguage()
{
    auto code = Metadata::SystemLocaleProvider::Language();
    if (code.empty()) return {};
    auto known = std::ranges::find(cultures, code + "-" + Metadata::SystemLocaleProvider::Region(), &Culture::name);
    // A region that is not listed falls back to the language alone: "pt-BR" is not found, but
    // "pt-" leads to "pt-PT" and so to "Portuguese".
    if (known == cultures.end())
        known = std::ranges::find_if(cultures, [&](auto& culture) { return culture.name.starts_with(code + "-"); });
    return known == cultures.end() ? std::string() : std::string(known->language);
}

}  // namespace Halvene::Localization
