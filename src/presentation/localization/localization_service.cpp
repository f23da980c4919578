/*
 * Decides which language is active and looks up texts in it. The choice lives in the property
 * chosen_: SetActiveLanguage only writes to it, and FollowChoice, subscribed to its changes,
 * switches active_, renews the labels and raises LanguageChanged. GetStringFormat first tries the
 * plural form that suits the first value, then GetString, which ends with the key itself if there
 * is no translation. OnInitialize must have run before a language is set, because it creates
 * chosen_.
 */
#include "presentation/localization/localization_service.h"

#include "engine/scenes/scenes.h"
#include "engine/text/font.h"
#include "engine/text/utf8.h"
#include "framework/core/core.h"
#include "framework/localization/text_format.h"
#include "framework/log/log.h"
#include "framework/primitives/exceptions.h"
#include "framework/utilities/text_utility.h"
#include "presentation/localization/label.h"
#include "presentation/localization/plural.h"

#include <algorithm>

namespace Halvene::Localization {

namespace {
std::string InSmallLetters(std::string_view name) { return Utility::TextUtility::ToCase(name, Utility::TextCaseFormat::LowerCase); }

// Treats a missing tree, a missing entry and a null entry alike, so callers need only one
// fallback.
std::optional<std::string> TextIn(const std::shared_ptr<const PropertyTree>& texts, const std::string& key)
{
    auto* text = texts ? texts->Properties().Find(key) : nullptr;
    return text && !text->IsNull() ? std::optional(text->Value()) : std::nullopt;
}

// Includes hidden ones, which are not updated when they are shown again.
void RenewLabels()
{
    auto& scenes = Engine::Scenes::Current();
    auto all = scenes.Loaded();
    all.push_back(&scenes.Lasting());
    for (auto* scene : all)
        for (auto& root : scene->Roots())
            for (auto* label : root->FindAllBelow<UI::Label>(Engine::Inactive::Include)) label->Renew();
}
}  // namespace

void LocalizationService::OnInitialize()
{
    node_ = Core::Config().GetDeserializedPropertyTree<LocalizationConfigNode>(LocalizationConfigNode::ConfigKey);
    translations_ = Core::Config().GetPropertyTree("localization/languageTranslationsCollection");

    auto first = node_->forceDefaultLanguage ? node_->defaultLanguage : DeviceLanguage();
    if (auto* data = Core::Data()) chosen_ = data->GetProperty<std::string>("localeLang", first, data->DefaultLocalContainerKey());
    // Without a data service the choice is kept in memory only, but the code below can rely on
    // chosen_ being set.
    if (!chosen_) chosen_ = std::make_shared<SmartProperty<std::string>>(first);
    chosen_->ValueChanged().Subscribe({this, &LocalizationService::FollowChoice});
    // Applies the starting value at once instead of waiting for the first change.
    FollowChoice(chosen_->Value());
    if (active_) Log::InfoFormat("The game speaks {0}.", active_->name);
}

void LocalizationService::OnDeinitialize()
{
    chosen_->ValueChanged().Unsubscribe({this, &LocalizationService::FollowChoice});
    // From now on GetString no longer looks anything up and answers with the key.
    active_ = nullptr;
}

std::vector<const Language*> LocalizationService::GetAllLanguages() const
{
    // The pointers lead into the list of node_, as does active_, so they are valid only as long as
    // that list is.
    std::vector<const Language*> supported;
    for (auto& language : node_->languages)
        if (language.isSupported) supported.push_back(&language);
    return supported;
}

const Language* LocalizationService::GetLanguage(std::string_view name) const
{
    // Letter case does not matter: "german" finds "German". An unsupported language is not found,
    // even under its exact name.
    for (auto* language : GetAllLanguages())
        if (InSmallLetters(language->name) == InSmallLetters(name)) return language;
    return nullptr;
}

// The wanted language, or else the default one, or English, or the first.
const Language* LocalizationService::Choose(const std::string& wanted) const
{
    for (auto* name : {&wanted, &node_->defaultLanguage})
        if (auto* language = GetLanguage(*name)) return language;
    auto languages = GetAllLanguages();
    // Looks for a part of the name, so "British English" would do as well.
    auto english =
        std::ranges::find_if(languages, [](auto* language) { return InSmallLetters(language->name).find("english") != std::string::npos; });
    if (english != languages.end()) return *english;
    return languages.empty() ? nullptr : languages.front();
}

void LocalizationService::FollowChoice(const std::string& wanted)
{
    auto* language = Choose(wanted);
    // Writing the name back below may call this method again through ValueChanged. As active_ is
    // already set by then, the second call ends here. With "german", for example, German becomes
    // active, "German" is written back, and that leads to the same language.
    if (language == active_) return;
    active_ = language;
    if (language) chosen_->SetValue(language->name);
    // Comes after the change of active_, so that labels fetch their texts in the new language, and
    // before the event, so that its listeners find the labels already renewed.
    RenewLabels();
    LanguageChanged.Raise();
}

void LocalizationService::SetActiveLanguage(const std::string& name)
{
    // Stores the name as the configuration spells it, not as the caller did. The switch itself
    // happens in FollowChoice.
    if (auto* language = GetLanguage(name)) return chosen_->SetValue(language->name);
    Exceptions::Throw(std::invalid_argument(
        "Language to set is null, or the used language identifier is incorrect and the language is not defined in Config"));
}

std::shared_ptr<const PropertyTree> LocalizationService::TextsOf(const Language& language) const
{
    return translations_ ? translations_->GetPropertyTree(InSmallLetters(language.name)) : nullptr;
}

std::optional<std::string> LocalizationService::TryGetString(const std::string& key, const Language& language) const
{
    // An entry goes before the key even in the default language, so that a key that is only a name
    // can have a proper text there.
    if (auto text = TextIn(TextsOf(language), key)) return text;
    if (language.name == node_->defaultLanguage) return key;  // the language of the key itself
    return std::nullopt;
}

std::optional<std::string> LocalizationService::FormBeside(const std::string& number, const std::string& key) const
{
    auto texts = active_ ? TextsOf(*active_) : nullptr;
    // For "3" in Russian, this looks for the key in the tree "few" below the language's own tree.
    return texts ? TextIn(texts->GetPropertyTree(PluralForm(number, active_->CultureInfoName())), key) : std::nullopt;
}

std::vector<std::string> LocalizationService::GetAllStrings(const Language& language) const
{
    // Collects the keys of all languages, not just this one's, because the default language may
    // have no entry for a key and then uses the key as its text. The set drops the duplicates.
    std::set<std::string> keys;
    if (translations_)
        for (auto& [name, texts] : translations_->PropertyTrees())
            for (auto& [key, text] : texts->Properties()) keys.insert(key);
    std::vector<std::string> strings;
    for (auto& key : keys)
        if (auto text = TryGetString(key, language)) strings.push_back(std::move(*text));
    return strings;
}

bool LocalizationService::FontSupportsLanguage(const Engine::Font& font, const Language& language) const
{
    // Line breaks and other control characters need no picture in the font.
    auto hasLetter = [&](char32_t letter) { return letter < U' ' || font.Has(letter); };
    return std::ranges::all_of(GetAllStrings(language),
                               [&](auto& text) { return std::ranges::all_of(Engine::DecodeUtf8(text), hasLetter); });
}

std::string LocalizationService::GetString(const std::string& key)
{
    bool isExplained = node_->returnDebugInfoInLocalizedStrings;
    // An empty key is answered before the lookup, so it is not logged as missing.
    if (key.empty()) return isExplained ? "key is empty" : "";
    if (!active_) return isExplained ? "language is null / " + key : key;
    if (auto text = TryGetString(key, *active_)) return *text;
    TellOnce(fmt::format("Key '{0}' not found in localization data for '{1}'", key, active_->name));
    return isExplained ? fmt::format("key not found in lang {} / {}", active_->name, key) : key;
}

std::string LocalizationService::GetStringFormat(const std::string& key, const std::vector<std::string>& values)
{
    // Without values nothing is formatted, so braces in the text stay as they are.
    if (values.empty()) return GetString(key);
    auto form = FormBeside(values.front(), key);
    auto text = form ? *form : GetString(key);
    // If the values do not fit, the text is returned with its placeholders rather than not at all.
    if (auto formatted = FormatText(text, values)) return *formatted;
    TellOnce(fmt::format("Incorrect parameters count ({0}) for the text \"{1}\", whose key is \"{2}\".", values.size(), text, key));
    return text;
}

void LocalizationService::TellOnce(std::string complaint)
{
    // The complaint has been moved into the set, so the log must read it from there. A known one
    // is not inserted again and stays silent.
    if (auto [told, isNew] = told_.insert(std::move(complaint)); isNew) Log::Warning(*told);
}

}  // namespace Halvene::Localization
