/*
 * Declares the level-up window, whose life follows its show events: OnWillShow sets the texts,
 * OnShown starts Present, and OnHidden ends it. Present waits for the rewards in the shared
 * provider, so whoever makes the claim has to fill the same object that the parameters point to.
 */
#pragma once
#include "meta/player/profile/player_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/windows.h"
#include "screens/rewards/reward_tokens_controller.h"
#include "toolkit/audio/audio_facade.h"

namespace Tarnwick::Pellaro::UI {

struct LevelUpWindowParameters {
    int Level = 0;  // counts from 0
    // Not null by default, because Present and WaitForRewards dereference it without a check.
    std::shared_ptr<Player::RewardsProvider> RewardsProvider = std::make_shared<Player::RewardsProvider>();
};

// The player has reached a new level. The window stays until they have their rewards.
class LevelUpWindow final : public ModalWindow, public IBackRequestHandler, public IWindowWithParameters<LevelUpWindowParameters> {
public:
    void Inject(UiFacade& ui, AudioFacade& audio, Player::PlayerFacade& player)
    {
        ui_ = &ui;
        audio_ = &audio;
        player_ = &player;
    }
    void SetParameters(const LevelUpWindowParameters& parameters) override { parameters_ = parameters; }
    // Does nothing, so Back does not close the window before Present hides it.
    void ProcessBackRequest() override {}

private:
    void OnWillShow() override;
    // Waits for OnShown, so the rewards do not start to appear while the window is still opening.
    void OnShown() override { presenting_.Start(this, &LevelUpWindow::Present); }
    void OnHidden() override { presenting_.End(); }
    Engine::Task<> Present();
    Engine::Task<> WaitForRewards();

    UiFacade* ui_ = nullptr;
    AudioFacade* audio_ = nullptr;
    Player::PlayerFacade* player_ = nullptr;
    LevelUpWindowParameters parameters_;
    Engine::LatestFlow presenting_;

    Engine::Handle<Label> _mainText;
    Engine::Handle<Label> _prevLevelText, _nextLevelText;
    Engine::Handle<RewardTokensController> _tokensController;
    std::string _audioKey;

public:
    FIELDS_OF(ModalWindow, LevelUpWindow, _mainText, _prevLevelText, _nextLevelText, _tokensController, _audioKey)
};

}  // namespace Tarnwick::Pellaro::UI
