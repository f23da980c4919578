/*
 * Declares the settings window and the quality options that it finds below itself. The facades
 * reach it through Inject and are only borrowed. A tap changes the setting in the game facade, and
 * the marker follows from there through ShowQuality, so an option never marks itself.
 */
#pragma once
#include "meta/game/game_facade.h"
#include "meta/player/profile/player_facade.h"
#include "screens/common/buttons/observable_toggle_button.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// One of the options for the sharpness of scenes.
class ResolutionOption final : public Engine::Component {
public:
    Game::GameResolutionQuality Quality() const { return _quality; }
    Engine::Signal<>& OnClicked() { return GetObject().Get<Engine::Button>().clicked; }
    void SetSelected(bool isSelected) { _selectedObject->SetActive(isSelected); }

private:
    // Tells the options apart; two options with the same value would be marked together.
    Game::GameResolutionQuality _quality = Game::GameResolutionQuality::None;
    Engine::Handle<Engine::Object> _selectedObject;

public:
    FIELDS(ResolutionOption, _quality, _selectedObject)
};

// Sounds, language and sharpness, the player's ID, and links to the terms of use and the privacy policy.
class SettingsWindow final : public ModalWindow {
public:
    // Initialize binds handlers to the game facade itself, so this has to come before it.
    void Inject(UiFacade& ui, Game::GameFacade& game, const Player::PlayerFacade& player)
    {
        ui_ = &ui;
        game_ = &game;
        player_ = &player;
    }

private:
    void Initialize() override;
    void OnWillShow() override;
    void OnWillHide() override;

    void ShowQuality(Game::GameResolutionQuality quality);
    void ShowLanguage();
    void TakeNextLanguage();
    void CopyPlayerId();
    void OpenTermsOfUse();
    void OpenPrivacyPolicy();
    // Searched anew on each call, in inactive objects too, so an option that is hidden still gets
    // its handler and marker.
    std::vector<ResolutionOption*> Options() const { return GetObject().FindAllBelow<ResolutionOption>(Engine::Inactive::Include); }

    UiFacade* ui_ = nullptr;
    Game::GameFacade* game_ = nullptr;
    const Player::PlayerFacade* player_ = nullptr;
    // clicks_ is filled once in Initialize and kept; shown_ is filled on each opening and ended on
    // hiding, so a reopened window does not hear a change twice.
    Engine::Subscriptions clicks_, shown_;

    Engine::Handle<ButtonController> _closeButton;
    Engine::Handle<Engine::Button> _bgButton;
    Engine::Handle<ObservableToggleButtonController> _music;
    Engine::Handle<ObservableToggleButtonController> _sfx;
    Engine::Handle<ButtonController> _languageButton;
    Engine::Handle<Label> _languageText;
    Engine::Handle<Label> _playerId;
    Engine::Handle<ButtonController> _copyButton;
    Engine::Handle<ButtonController> _termsOfUseButton;
    Engine::Handle<ButtonController> _privacyPolicyButton;

public:
    FIELDS_OF(ModalWindow, SettingsWindow, _closeButton, _bgButton, _music, _sfx, _languageButton, _languageText, _playerId, _copyButton,
              _termsOfUseButton, _privacyPolicyButton)
};

}  // namespace Tarnwick::Pellaro::UI
