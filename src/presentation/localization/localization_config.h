// The node "localization" of the configuration: the languages that the game speaks. Their texts stand below it, in the tree
// "languageTranslationsCollection", for each language one with its name in small letters.
#pragma once
#include "framework/configuration/config_node.h"

namespace Halvene::Localization {

struct Language {
    std::string name;             // in English: "German"
    std::string translatedName;   // in itself: "Deutsch"
    std::string cultureInfoName;  // "de-DE", which letter case goes by; for most languages it is known
    bool rightToLeft = false;
    bool isSupported = true;  // else it waits for its texts, and is never offered
    FIELDS(Language, name, translatedName, cultureInfoName, rightToLeft, isSupported)

    std::string CultureInfoName() const;
};

std::string DeviceLanguage();  // the name of the language that the device is set to; empty when it is none of those that we know

struct LocalizationConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "localization";
    std::string_view Key() const override { return ConfigKey; }
    bool WantsExternalUpdates() const override { return false; }

    std::string defaultLanguage = "English";         // in which the game's texts are written
    bool forceDefaultLanguage = false;               // whatever the device speaks
    bool returnDebugInfoInLocalizedStrings = false;  // shows what is wrong with a text in its place
    std::vector<Language> languages = {{"English", "English", "en-US"}};
    FIELDS(LocalizationConfigNode, defaultLanguage, forceDefaultLanguage, returnDebugInfoInLocalizedStrings, languages)
};

}  // namespace Halvene::Localization
