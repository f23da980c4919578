// The super shots of both teams. While one is staged, time stands still and nobody can do anything else.
#pragma once
#include "engine/flows/completion.h"
#include "match/character/ingame_characters_facade.h"
#include "match/kicks/shot_stage.h"
#include "match/kicks/super_shot/super_shot_facade.h"
#include "match/records/ingame_state.h"
#include "match/records/still_time.h"

namespace Tarnwick::Pellaro::Ingame {

class SuperShotsFacade : public Engine::Kernel {
public:
    SuperShotsFacade(Engine::Container& module, Engine::Lazy<IngameCharactersFacade> characters, ISuperShotTaps& taps, MatchTeams& teams,
                     MatchSteps& steps, const CurrentMatch& match)
        : Kernel(module),
          characters_(characters),
          taps_(taps),
          teams_(teams),
          steps_(steps),
          match_(match)
    {
    }

    bool IsSuperShotAvailable() const { return match_.HasSkill("super_shot"); }
    SuperShotFacade& GetSuperShotFacadeForTeam(TeamId team) { return team == TeamId::TeamA ? ours_ : theirs_; }
    bool IsSuperShotReadyForTeam(TeamId team) { return GetSuperShotFacadeForTeam(team).IsFull().Value(); }
    void ConsumeSuperShotForTeam(TeamId team) { GetSuperShotFacadeForTeam(team).Consume(); }

    // Ends when the shot has been shown and the player has tapped. Returns false if it was stopped before: then nobody shoots.
    Engine::Task<bool> Perform(IShotStage& stage, ShotData shot);
    void StopPerform();  // the match is over, or another one begins
    IReadOnlyObservableProperty<bool>& IsPerforming() const { return isPerforming_; }
    Engine::Task<> WaitForBonus() const { return bonus_; }  // ends when taps can no longer strengthen this shot
    IReadOnlyObservableProperty<float>& SuperShotClicksBonus() const { return clicksBonus_; }  // multiplies the damage; kept after the shot

    void Dispose() override;

private:
    Engine::Task<> CollectBonus(bool isPlayerTeam);

    Engine::Lazy<IngameCharactersFacade> characters_;
    ISuperShotTaps& taps_;
    MatchTeams& teams_;
    MatchSteps& steps_;
    const CurrentMatch& match_;
    SuperShotFacade ours_{TeamId::TeamA}, theirs_{TeamId::TeamB};
    ObservableProperty<float> clicksBonus_;
    ObservableProperty<bool> isPerforming_;
    std::optional<StillTime> stillTime_;
    Engine::Task<> bonus_ = Engine::CompletedTask();
    Engine::Completion<> stopped_;
};

}  // namespace Tarnwick::Pellaro::Ingame
