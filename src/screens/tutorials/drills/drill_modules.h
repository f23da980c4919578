/*
 * Bundles references to the facades of a match, so that a drill takes one argument instead of
 * nine. It owns none of them: each module must exist before the bundle is built and must outlive
 * it, because a reference can be neither empty nor set later. Input alone is const, since drills
 * read touches but do not steer through it.
 */
#pragma once
#include "match/flow/match_screens.h"
#include "match/show/goals/ingame_goal_effects_facade.h"
#include "match/teams/ingame_teams_facade.h"
#include "match_ai/minds/ai_management_facade.h"
#include "toolkit/input/input_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// The modules of a match that drills use.
struct DrillModules {
    DrillModules(IngameTeamsFacade& teams, AiManagementFacade& minds, PitchFacade& pitch, BallsFacade& balls, KickFacade& kicks,
                 IngameGoalsFacade& goals, IngameGoalEffectsFacade& goalEffects, IMatchScreens& screens, const InputFacade& input)
        : teams(teams),
          minds(minds),
          pitch(pitch),
          balls(balls),
          kicks(kicks),
          goals(goals),
          goalEffects(goalEffects),
          screens(screens),
          input(input)
    {
    }

    IngameTeamsFacade& teams;
    AiManagementFacade& minds;
    PitchFacade& pitch;
    BallsFacade& balls;
    KickFacade& kicks;
    IngameGoalsFacade& goals;
    IngameGoalEffectsFacade& goalEffects;
    IMatchScreens& screens;
    const InputFacade& input;
};

}  // namespace Tarnwick::Pellaro::Ingame
