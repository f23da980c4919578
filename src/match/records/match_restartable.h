// Base of everything in a match that begins anew with each match: the next one of a cup is played in the same scene.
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
    virtual void Begin() { Reset(); }  // the match with which the scene was loaded
    virtual void Reset() = 0;          // for every later match

    CurrentMatch& match_;
};

}  // namespace Tarnwick::Pellaro::Ingame
