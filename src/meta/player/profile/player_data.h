// What others see of a player, whether real or made up.
#pragma once
#include "data/records/player/player_user_data.h"
#include "toolkit/observable/observable_event.h"

namespace Tarnwick::Pellaro::Player {

class PlayerData {
public:
    PlayerData() = default;
    PlayerData(std::string nick, int level, std::string countryKey, int iconIndex)
        : _nick(std::move(nick)),
          _level(level),
          _countryKey(std::move(countryKey)),
          _iconIndex(iconIndex)
    {
    }
    explicit PlayerData(const BackendModel::Player::PlayerUserData& data) : _nick(data.Nick), _level(data.Level), _iconIndex(data.IconIndex)
    {
    }
    // Listeners are not copied. Assigning to an object keeps and notifies its listeners.
    PlayerData(const PlayerData& other) : PlayerData(other._nick, other._level, other._countryKey, other._iconIndex) {}
    PlayerData& operator=(const PlayerData& other)
    {
        _nick = other._nick;
        _level = other._level;
        _countryKey = other._countryKey;
        _iconIndex = other._iconIndex;
        onDataChange_.Fire();
        return *this;
    }

    const std::string& Nick() const { return _nick; }
    int Level() const { return _level; }
    const std::string& CountryKey() const { return _countryKey; }
    int IconIndex() const { return _iconIndex; }
    IReadOnlyObservableEvent<>& OnDataChange() const { return onDataChange_; }

    void SetNick(std::string nick)
    {
        _nick = std::move(nick);
        onDataChange_.Fire();
    }
    void SetIconIndex(int index)
    {
        _iconIndex = index;
        onDataChange_.Fire();
    }
    void SetLevel(int level) { _level = level; }  // no event: PlayerFacade::Level has its own

private:
    std::string _nick = "Guest";
    int _level = 0;
    std::string _countryKey = "us";
    int _iconIndex = 0;  // among the faces to choose from
    ObservableEvent<> onDataChange_;

public:
    FIELDS(PlayerData, _nick, _level, _countryKey, _iconIndex)
};

}  // namespace Tarnwick::Pellaro::Player
