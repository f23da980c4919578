#pragma once
#include "meta/game/data/data_facade.h"
#include "meta/player/profile/player_level_up_reward_service.h"
#include "meta/player/profile/player_mock.h"

namespace Tarnwick::Pellaro::Player {

// The player's name, face and level. Also makes up opponents.
class PlayerFacade : public Engine::Kernel {
public:
    PlayerFacade(Engine::Container& module, PlayerModel& model, PlayerLevelUpRewardService& levelUps, const PlayerMockSettings& mocks,
                 const DataFacade& data, Backend::BackendFacade& backend)
        : Kernel(module),
          model_(model),
          levelUps_(levelUps),
          mocks_(mocks),
          data_(data),
          backend_(backend)
    {
    }
    ~PlayerFacade() override { EndTasks(); }

    const Player::PlayerData& PlayerData() const { return model_.PlayerData; }  // always the same object, which notifies of changes
    const std::string& PlayerId() const { return backend_.PlayerId(); }
    Engine::Task<> SetNickAsync(std::string theName);
    Engine::Task<bool> SetAvatarIndexAsync(int iconIndex);
    IReadOnlyObservableEvent<>& OnHudAvatarClicked() const { return model_.OnHudAvatarClicked; }
    void FireHudAvatarClicked() { model_.OnHudAvatarClicked.Fire(); }

    // A new level counts at once, but is displayed only when the player has seen the level-up.
    const IQuantity& Level() const { return model_.Level; }
    IReadOnlyObservableProperty<PlayerExperience>& DisplayExp() const { return model_.DisplayExperience; }
    int PendingLevelUps() const { return model_.PendingLevelUps.Count(); }  // not shown yet
    Engine::Task<> ShowLevelUp() { return levelUps_.ShowLevelUp(); }        // the oldest one
    Engine::Task<> ClaimRewardsForLevel(int level, std::shared_ptr<RewardsProvider> rewards, Backend::BackendCallLockUiType lockUiType)
    {
        return levelUps_.ClaimRewardsForLevel(level, std::move(rewards), lockUiType);
    }

    Player::PlayerData CreateMock(const PlayerMockProperties& properties) const;  // a made-up opponent

private:
    Engine::Task<bool> TrySet(std::string nick, int iconIndex);

    PlayerModel& model_;
    PlayerLevelUpRewardService& levelUps_;
    const PlayerMockSettings& mocks_;
    const DataFacade& data_;
    Backend::BackendFacade& backend_;
};

}  // namespace Tarnwick::Pellaro::Player
