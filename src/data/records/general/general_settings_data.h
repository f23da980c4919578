// Settings of the rules that belong to no single feature; one record.
#pragma once
#include "data/records/general/balancing_data.h"
#include "engine/description/fields.h"

namespace Tarnwick::BackendModel {

struct GeneralSettingsData : BalancingData {
    int PointsForSuperShot = 0;
    // Starts at 0 like the other fields, and a factor of 0 wipes out what it multiplies, so the
    // record must be filled before use.
    float SuperShotRequiredPointsAfterUseMultiplier = 0;
    int InitialMaxEnergy = 0;
    // Seconds, the unit that EnergyUserData::CreateEnergyDataWithAmountRestoredInTime takes and
    // converts to ticks. There, a period of 0 or less logs an error and restores nothing.
    int EnergyRecoverySeconds = 0;
    int EnergyRecoveryForRv = 0;
    int EnergyRecoveryForRvMaxDailyUses = 0;
    int SplitTrainingBooks = 0;
    int SplitCharacterItems = 0;
    int SeasonPointsForWin = 0;
    int SeasonPointsForDraw = 0;
    int SeasonPointsForLose = 0;
    float CoachHpMultiplier = 0;
    int ExtraTimeHcPrice = 0;
    // An index, not a count, and the tournament with this index is part of the range.
    int ForceLocalGoalieSaveTournamentIndexIncluded = 0;
    FIELDS(GeneralSettingsData, PointsForSuperShot, SuperShotRequiredPointsAfterUseMultiplier, InitialMaxEnergy, EnergyRecoverySeconds,
           EnergyRecoveryForRv, EnergyRecoveryForRvMaxDailyUses, SplitTrainingBooks, SplitCharacterItems, SeasonPointsForWin,
           SeasonPointsForDraw, SeasonPointsForLose, CoachHpMultiplier, ExtraTimeHcPrice, ForceLocalGoalieSaveTournamentIndexIncluded)
};

}  // namespace Tarnwick::BackendModel
