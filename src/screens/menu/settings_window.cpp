/*
 * Ties each control of the settings to the service behind it. Initialize joins the clicks once,
 * and each opening reads the current values afresh. The quality is followed through a
 * subscription, but the language is only read, so its text has to be refreshed after a change.
 */
#include "screens/menu/settings_window.h"

#include "data/service/i_data_service.h"
#include "engine/window/clipboard.h"
#include "engine/window/links.h"
#include "framework/core/core.h"
#include "framework/metadata/application_metadata_service.h"
#include "presentation/localization/localization_service.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

using Game::GameFacade;
using Halvene::Core;
using Halvene::Localization::LocalizationService;
using Halvene::Metadata::IApplicationMetadataService;

void SettingsWindow::Initialize()
{
    _closeButton->OnClicked().Join({this, &SettingsWindow::Hide});
    _bgButton->clicked.Join({this, &SettingsWindow::Hide});
    _music->OnClicked().Join({game_, &GameFacade::ToggleMusic});
    _sfx->OnClicked().Join({game_, &GameFacade::ToggleSfx});
    // The option is captured by value, because the loop variable is gone by the time of the click.
    for (auto* option : Options()) option->OnClicked().Join({clicks_, [this, option] { game_->SetResolutionQuality(option->Quality()); }});
    _languageButton->OnClicked().Join({this, &SettingsWindow::TakeNextLanguage});
    _copyButton->OnClicked().Join({this, &SettingsWindow::CopyPlayerId});
    _termsOfUseButton->OnClicked().Join({this, &SettingsWindow::OpenTermsOfUse});
    _privacyPolicyButton->OnClicked().Join({this, &SettingsWindow::OpenPrivacyPolicy});
}

void SettingsWindow::OnWillShow()
{
    _music->SetupObservable(game_->IsMusicOn());
    _sfx->SetupObservable(game_->IsSfxOn());
    // withCall marks the current option at once, not only after the next change.
    game_->ResolutionQuality().Subscribe({shown_, this, &SettingsWindow::ShowQuality}, withCall);
    ShowLanguage();
    _playerId->SetTextDirectly("ID: " + player_->PlayerId());
}

void SettingsWindow::OnWillHide()
{
    shown_.End();
    // Nothing waits for the save, so hiding is not held up.
    if (auto* data = Core::Data()) data->Save(data->DefaultLocalContainerKey(), false).Forget();  // in case the game is killed
}

void SettingsWindow::ShowQuality(Game::GameResolutionQuality quality)
{
    for (auto* option : Options()) option->SetSelected(option->Quality() == quality);
}

void SettingsWindow::ShowLanguage()
{
    auto* language = Core::GetService<LocalizationService>()->ActiveLanguage();
    if (language) _languageText->SetTextDirectly(language->translatedName);
}

void SettingsWindow::TakeNextLanguage()
{
    auto& languages = *Core::GetService<LocalizationService>();
    auto all = languages.GetAllLanguages();
    auto active = std::ranges::find(all, languages.ActiveLanguage());
    // Ends here if the active language is not in the list, which also covers an empty list, so
    // front() below has an element.
    if (active == all.end()) return;
    // The last one wraps round to the first: with three languages, the taps go 1, 2, 3, 1.
    auto* next = std::next(active) == all.end() ? all.front() : *std::next(active);
    languages.SetActiveLanguage(next->name);
    ShowLanguage();
}

void SettingsWindow::CopyPlayerId()
{
    // Copies the bare ID, without the prefix that the label puts in front.
    Engine::CopyToClipboard(player_->PlayerId());
    ui_->ShowTooltipText("id copied to clipboard");
}

void SettingsWindow::OpenTermsOfUse() { Engine::OpenLink(Core::GetService<IApplicationMetadataService>()->GetTermsOfServiceUrl()); }

void SettingsWindow::OpenPrivacyPolicy() { Engine::OpenLink(Core::GetService<IApplicationMetadataService>()->GetPrivacyPolicyUrl()); }

}  // namespace Tarnwick::Pellaro::UI
