// Base class for everything that starts afresh with each match: the next match of a cup is played in the same scene.
#pragma once
#include "engine/container/hooks.h"
#include "match/records/current_match.h"

namespace Tarnwick::Pellaro::Ingame {

class MatchRestartable : public Engine::IInitializable {
public:
    explicit MatchRestartable(CurrentMatch& match) : match_(match) {}

    void Initialize() override
    {
        match_.OnEnterToIngame.Subscribe({this, &MatchRestartable::Reset});
        Begin();
    }

protected:
    virtual void Begin() { Reset(); }  // for the first match after the scene has loaded
    virtual void Reset() = 0;          // for every later match

    CurrentMatch& match_;
};

}  // namespace Tarnwick::Pellaro::Ingame
