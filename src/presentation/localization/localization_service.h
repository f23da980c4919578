// The game's texts in the player's language. A text's key is the text itself, in English; where one word needs two translations, or English
// is not what should be shown, it is a name that English has an entry for, too.
//
// Labels follow by themselves (label.h). Whoever puts texts together asks for them, and again when the language has changed:
//
//     auto* languages = Core::GetService<LocalizationService>();
//     languages->GetStringFormat("{0} player", {rarity});
//     languages->LanguageChanged.Subscribe({this, &RewardCard::Show});
//
// Beside a number, words take a form that depends on it (plural.h). Next to its texts, a language has a tree for each of its forms, such as
// "one" or "few", in which the same keys have other texts. What is missing there is said as always.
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

    const Language* ActiveLanguage() const { return active_; }  // none when there are no languages
    std::vector<const Language*> GetAllLanguages() const;       // that can be chosen
    const Language* GetLanguage(std::string_view name) const;   // none when it cannot be chosen

    // In the active language. Where that lacks a text, it is its key; what is wrong with a text is told once.
    std::string GetString(const std::string& key) override;
    std::string GetStringFormat(const std::string& key, const std::vector<std::string>& values);  // forms go by {0}

    // In any language, whatever the game speaks; none when it lacks the text.
    std::optional<std::string> TryGetString(const std::string& key, const Language& language) const;
    std::vector<std::string> GetAllStrings(const Language& language) const;
    bool FontSupportsLanguage(const Engine::Font& font, const Language& language) const;  // no other one has to help out with letters

    void SetActiveLanguage(const std::string& name) override;  // the device remembers it
    Event<> LanguageChanged;

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    const Language* Choose(const std::string& wanted) const;
    void FollowChoice(const std::string& wanted);
    std::shared_ptr<const PropertyTree> TextsOf(const Language& language) const;  // none when it has none
    std::optional<std::string> FormBeside(const std::string& number, const std::string& key) const;
    void TellOnce(std::string complaint);

    std::shared_ptr<const LocalizationConfigNode> node_ = std::make_shared<LocalizationConfigNode>();  // until it has started, the defaults
    std::shared_ptr<const PropertyTree> translations_;
    std::shared_ptr<SmartProperty<std::string>> chosen_;
    const Language* active_ = nullptr;
    std::set<std::string> told_;
};

}  // namespace Halvene::Localization
