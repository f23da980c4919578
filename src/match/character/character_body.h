// What a figure tells the body that shows it. The body returns nothing: a match that nobody sees plays out the same.
#pragma once

namespace Tarnwick::Pellaro::Ingame {

enum class GoalieMove { SlideLeft, SlideRight, Miss };

struct ICharacterBody {
    virtual ~ICharacterBody() = default;
    virtual void SetFallen(bool isFallen) = 0;
    virtual void ShowVictory() = 0;
    virtual void ShowGoalieMove(GoalieMove move) = 0;
};

struct NoCharacterBody : ICharacterBody {
    void SetFallen(bool) override {}
    void ShowVictory() override {}
    void ShowGoalieMove(GoalieMove) override {}
};
inline NoCharacterBody noCharacterBody;

}  // namespace Tarnwick::Pellaro::Ingame
