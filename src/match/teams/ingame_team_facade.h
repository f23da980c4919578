// The public interface of one of the two teams. Its current state is in its MatchTeam.
#pragma once
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/character/create_data.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameTeamFacade final : public IDamageProvider {
public:
    IngameTeamFacade(const MatchTeam& team, const IngameBoostsFacade& boosts) : team_(team), boosts_(boosts) {}

    Pellaro::TeamId TeamId() const { return team_.data.ID; }
    const std::vector<IngameCharacterFacade*>& Members() const { return team_.members; }  // the goalkeeper too; some may be disabled
    IngameCharacterFacade* GetHero() const { return team_.hero; }                         // may be null

    // The data with which it began the current match; null if that match has no such team.
    using InitData = std::shared_ptr<const IngameTeamInitData>;
    IReadOnlyObservableProperty<InitData>& TeamInitData() const { return initData_; }
    void SetInitData(InitData data) { SetSafely(initData_, std::move(data)); }

    int GetTeamDamage() const;  // dealt by each of its goals
    int GetDamage() const override { return GetTeamDamage(); }

private:
    const MatchTeam& team_;
    const IngameBoostsFacade& boosts_;
    ObservableProperty<InitData> initData_;
};

}  // namespace Tarnwick::Pellaro::Ingame
