#pragma once
#include "engine/flows/latest_flow.h"
#include "screens/tutorials/drills/drill_modules.h"
#include "screens/tutorials/drills/ingame_tutorial_service.h"
#include "screens/tutorials/windows/ingame_tutorial.h"

namespace Tarnwick::Pellaro::Ingame {

// A drill: it is explained, tried until it has succeeded often enough, and cleared away. Only figures that it brings on are on the pitch.
class IngameTutorialBase : public Tutorial::IIngameTutorial, public Engine::TaskOwner {
public:
    IngameTutorialBase(DrillModules& match, IngameTutorialService& service, DrillPitch& pitch)
        : match_(match),
          service_(service),
          hero_(*match.teams.GetHero(TeamId::TeamA)),
          pitch_(pitch)
    {
    }

    Engine::Task<> Run(bool isLastStep);  // the last drill stays on the pitch
    Engine::Task<> Leave();

    const std::string& GoalTitleText() const override { return Settings().GoalTitleText; }
    int StepsCount() const override { return Settings().StepsCount; }
    IReadOnlyObservableProperty<int>& CompletedSteps() const override { return completedSteps_; }

protected:
    using Figure = IngameCharacterFacade;
    virtual void Setup(const DrillPoses& poses) = 0;
    virtual Engine::Task<> RunNow() = 0;  // all attempts
    virtual void Cleanup();

    const DrillSettings& Settings() const { return pitch_.Settings(); }
    bool IsDone() const { return completedSteps_.Value() >= Settings().StepsCount; }
    void CompleteStep() { completedSteps_.SetValue(completedSteps_.Value() + 1); }
    Engine::Task<> ResetWithFadeAsync();  // begins the next attempt
    Engine::Task<> Explain();

    void BringOn(Figure& figure, const Engine::Object& place);
    void BringOnDriven(Figure& figure, const Engine::Object& place);  // steered by the drill's own trees
    Figure& FindOther(TeamId team) const;                             // the first field player besides the hero

    // Returns false if the ball is where nobody can reach it: only another attempt helps then.
    Engine::Task<bool> WaitInPlay(std::function<bool()> condition);
    Engine::Task<bool> WaitForGoal();  // the same, for a goal by our team
    Engine::Task<> Celebrate(GoalData goal);
    Engine::Task<> WaitForPlay(float seconds);  // pauses do not count

    // Keeps figures in their places during its lifetime.
    class StandStill {
    public:
        explicit StandStill(std::vector<Figure*> figures) : figures_(std::move(figures))
        {
            for (auto* figure : figures_) figure->Lock(key);
        }
        StandStill(const StandStill&) = delete;
        StandStill& operator=(const StandStill&) = delete;
        ~StandStill()
        {
            for (auto* figure : figures_) figure->Unlock(key);
        }

    private:
        static constexpr std::string_view key = "tutorial";
        std::vector<Figure*> figures_;
    };

    DrillModules& match_;
    IngameTutorialService& service_;
    Figure& hero_;
    DrillPitch& pitch_;
    Engine::Handle<IngameBallFacade> ball_;

private:
    void SetupNext();
    bool IsBallOutOfReach() const;
    bool IsBallOnItsWay() const;
    void AwaitNextStep(const int& completedSteps);
    Engine::Task<> HelpAfterTime();

    std::vector<Figure*> onPitch_;
    ObservableProperty<int> completedSteps_;
    Engine::LatestFlow helping_;
};

}  // namespace Tarnwick::Pellaro::Ingame
