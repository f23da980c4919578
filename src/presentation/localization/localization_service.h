// The game's texts in the player's language. A text's key is the text itself, in English. Where one word needs two translations, or English
// should show something else, the key is only a name, and English has an entry for it, too.
//
// Labels update automatically (label.h). Code that composes texts asks for them, and again when the language has changed:
//
//     auto* languages = Core::GetService<LocalizationService>();
//     languages->GetStringFormat("{0} player", {rarity});
//     languages->LanguageChanged.Subscribe({this, &RewardCard::Show});
//
// Next to a number, words take a form that depends on it (plural.h). Besides its texts, a language has a tree for each of its forms, such
// as "one" or "few", with other texts for the same keys. If a text is missing there, the usual one is used.
#pragma once
#include "data/service/i_data_service.h"
#include "framework/neighbours/localization.h"
#include "presentation/localization/localization_config.h"

#include <optional>
#include <set>

namespace Engine {
class Font;
}
namespace Halvene {
struct ILoggerConfiguratorService;
}

namespace Halvene::Localization {

class LocalizationService final : public CoreService, public ILocalizationService {
public:
    using RequiredServices = ServiceTypes<>;
    using InitializeAfterServices = ServiceTypes<ILoggerConfiguratorService, Data::IDataService>;

    const Language* ActiveLanguage() const { return active_; }  // null if there are no languages
    std::vector<const Language*> GetAllLanguages() const;       // those that can be chosen
    const Language* GetLanguage(std::string_view name) const;   // null if it cannot be chosen

    // In the active language. A missing text is replaced by its key; each problem is logged only once.
    std::string GetString(const std::string& key) override;
    std::string GetStringFormat(const std::string& key, const std::vector<std::string>& values);  // {0} determines the plural form

    // In any language, active or not; empty if it lacks the text.
    std::optional<std::string> TryGetString(const std::string& key, const Language& language) const;
    std::vector<std::string> GetAllStrings(const Language& language) const;
    bool FontSupportsLanguage(const Engine::Font& font, const Language& language) const;  // it has all letters that the texts need

    void SetActiveLanguage(const std::string& name) override;  // stored on the device
    Event<> LanguageChanged;

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    const Language* Choose(const std::string& wanted) const;
    void FollowChoice(const std::string& wanted);
    std::shared_ptr<const PropertyTree> TextsOf(const Language& language) const;  // null if it has none
    std::optional<std::string> FormBeside(const std::string& number, const std::string& key) const;
    void TellOnce(std::string complaint);

    std::shared_ptr<const LocalizationConfigNode> node_ = std::make_shared<LocalizationConfigNode>();  // the defaults until it has started
    std::shared_ptr<const PropertyTree> translations_;
    std::shared_ptr<SmartProperty<std::string>> chosen_;
    const Language* active_ = nullptr;
    std::set<std::string> told_;
};

}  // namespace Halvene::Localization
