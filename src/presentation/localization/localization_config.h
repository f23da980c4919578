// The configuration node "localization": the languages of the game. Their texts are below it, in the tree "languageTranslationsCollection",
// which has a tree for each language, named after it in lower case.
#pragma once
#include "framework/configuration/config_node.h"

namespace Halvene::Localization {

struct Language {
    std::string name;             // in English: "German"
    std::string translatedName;   // in the language itself: "Deutsch"
    std::string cultureInfoName;  // "de-DE", for letter case and plurals; can be left out for most languages
    bool rightToLeft = false;
    bool isSupported = true;  // otherwise it still lacks texts and is never offered
    FIELDS(Language, name, translatedName, cultureInfoName, rightToLeft, isSupported)

    std::string CultureInfoName() const;
};

std::string DeviceLanguage();  // the name of the device's language; empty if it is unknown

struct LocalizationConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "localization";
    std::string_view Key() const override { return ConfigKey; }
    bool WantsExternalUpdates() const override { return false; }

    std::string defaultLanguage = "English";         // the one that the game's texts are written in
    bool forceDefaultLanguage = false;               // whatever the device's language is
    bool returnDebugInfoInLocalizedStrings = false;  // instead of a faulty text, shows what is wrong with it
    std::vector<Language> languages = {{"English", "English", "en-US"}};
    FIELDS(LocalizationConfigNode, defaultLanguage, forceDefaultLanguage, returnDebugInfoInLocalizedStrings, languages)
};

}  // namespace Halvene::Localization
