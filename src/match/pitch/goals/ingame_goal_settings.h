// How goals are built, and how a player aims at them. Distances in metres, angles in degrees, times in seconds.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::Pellaro::Ingame {

struct IngameGoalSettings {
    float AimEnd = 1.35f;               // from the middle to the farthest place to which a shot flies
    float BoidDragDistance = 0.5f;      // in front of the line; the computer runs there with the ball
    float SaveBoxDepth = 0.61f;         // in front of the line; a ball is in a box as soon as its edge is
    float SaveBoxOffset = 0.46f;        // beyond each post
    float ScoreBoxDistance = 0.29f;     // behind the line, where the whole ball is in the goal
    float InterventionDistance = 0.4f;  // in front of the line; the centre of the zone in which the goalkeeper clears balls
    float InterventionRadius = 2;

    // In pixels, like the next one. The finger pulls the aim from a point this far below the place where the touch began.
    float AimPivotDistance = 100;
    float AimReferencePointDistance = 2;
    float AimDirectionChangeSmoothTime = 0.15f;
    float AimDirectionChangeSmoothTimeForWideAngle = 0.35f;
    float AimWideAngleThreshold = 0.25f;  // on each side of the middle, as a share of the way between both ends
    float AngleToGoalToShowAsImpossibleToScore = 70;

    FIELDS(IngameGoalSettings, AimEnd, BoidDragDistance, SaveBoxDepth, SaveBoxOffset, ScoreBoxDistance, InterventionDistance,
           InterventionRadius, AimPivotDistance, AimReferencePointDistance, AimDirectionChangeSmoothTime,
           AimDirectionChangeSmoothTimeForWideAngle, AimWideAngleThreshold, AngleToGoalToShowAsImpossibleToScore)
};

}  // namespace Tarnwick::Pellaro::Ingame
