// One of the two teams of a match.
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/character/create_data.h"
#include "toolkit/observable/observable_property.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameTeamFacade final : public IDamageProvider {
public:
    IngameTeamFacade(const MatchTeam& team, const IngameBoostsFacade& boosts) : team_(team), boosts_(boosts) {}

    Pellaro::TeamId TeamId() const { return team_.data.ID; }
    bool IsPlayerTeam() const { return team_.data.IsPlayerTeam; }
    const std::vector<IngameCharacterFacade*>& Members() const { return team_.members; }  // the goalkeeper too; some may be disabled
    IngameCharacterFacade* GetHero() const { return team_.hero; }                         // or none
    IngameCharacterFacade* SelectedCharacter() const { return team_.selected; }           // or none
    bool IsAdrenalineActive() const { return team_.isAdrenalineActive; }

    // As it began the match that is played; none when that has no such team.
    using InitData = std::shared_ptr<const IngameTeamInitData>;
    IReadOnlyObservableProperty<InitData>& TeamInitData() const { return initData_; }
    void SetInitData(InitData data) { initData_.SetValue(std::move(data)); }
    int StartHealth() const { return initData_.Value() ? initData_.Value()->Health : 0; }

    int GetTeamDamage() const;  // of one of its goals
    int GetDamage() const override { return GetTeamDamage(); }

private:
    const MatchTeam& team_;
    const IngameBoostsFacade& boosts_;
    ObservableProperty<InitData> initData_;
};

}  // namespace Tarnwick::Pellaro::Ingame
