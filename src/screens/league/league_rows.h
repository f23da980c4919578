// The rows of a league's table.
#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/game/data/data_facade.h"
#include "meta/outfits/photo.h"
#include "presentation/localization/label.h"
#include "screens/rewards/reward_view.h"

namespace Tarnwick::Pellaro::UI {

// What a row shows, already decided by the caller: LeagueWindow merges the league entry with the
// player's own profile, so the row looks nothing up.
struct LeaguePlayerData {
    PlayerIcon Avatar;
    std::string Nick;
    int Score = 0, Level = 0;  // the level from 0
    int Placement = 0;         // from 1
    bool IsLocalPlayer = false, IsPromoted = false;
};

// One player's row. It keeps no player data of its own; a new Setup call replaces what is shown.
class LeaguePlayerListElementView final : public Engine::Component {
public:
    void Setup(const LeaguePlayerData& player);

private:
    // The look of a row, apart from its size, which Setup chooses separately.
    struct Style {
        Engine::Sprite Bg, PointsBg;
        Engine::Color Score;
        FIELDS(Style, Bg, PointsBg, Score)
    };
    const Style& GetStyleToUse(bool isLocalPlayer, bool isPromoted) const;
    void SetPlace(int place);

    // Exactly one of the icon and the text below is active after SetPlace.
    Engine::Handle<Engine::Image> _placementIcon;
    Engine::Handle<Halvene::UI::Label> _placementText;
    Engine::Handle<Outfits::Photo> _playerIcon;
    Engine::Handle<Halvene::UI::Label> _playerLevelText, _nick, _score;
    Engine::Handle<Engine::Image> _bgImage, _pointsBgImage;
    // Its length decides how many places get a medal instead of a number; when empty, every place
    // gets a number.
    std::vector<Engine::Sprite> _medals;  // of the first places
    Style _localPlayerStyle, _promotedPlayerStyle, _notPromotedPlayerStyle;

public:
    FIELDS(LeaguePlayerListElementView, _placementIcon, _placementText, _playerIcon, _playerLevelText, _nick, _score, _bgImage,
           _pointsBgImage, _medals, _localPlayerStyle, _promotedPlayerStyle, _notPromotedPlayerStyle)
};

// The rewards for the places below it.
class LeagueRewardsListElementView final : public Engine::Component {
public:
    // Only moves the view under this row and tints its amount. The row keeps no reference to it:
    // LeagueWindow remembers the view and releases it to the pools.
    void Add(RewardView& reward)
    {
        reward.SetParent(*_parent);
        reward.SetAmountColor(_amountColor);
    }

private:
    Engine::Handle<Engine::Object> _parent;
    // Applied here because the same kind of reward view also appears in the window's condition
    // boxes, where no color is set.
    Engine::Color _amountColor;

public:
    FIELDS(LeagueRewardsListElementView, _parent, _amountColor)
};

}  // namespace Tarnwick::Pellaro::UI
