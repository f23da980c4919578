// The league that the player is in, and the last one that they finished.
#pragma once
#include "engine/description/fields.h"
#include "engine/time/clock.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::BackendModel::League {

// The part that players and bots have in common, so that a ranking can read either kind through
// the base.
struct LeagueInstanceParticipantData {
    std::string Nick;
    int AvatarIndex = 0;
    int Points = 0;
    int Level = 0;

    LeagueInstanceParticipantData() = default;
    // Points is not a parameter: a new participant starts at 0, and a score has to be assigned
    // afterwards.
    LeagueInstanceParticipantData(std::string nick, int avatarIndex, int level)
        : Nick(std::move(nick)),
          AvatarIndex(avatarIndex),
          Level(level)
    {
    }
    FIELDS(LeagueInstanceParticipantData, Nick, AvatarIndex, Points, Level)
};

struct LeagueInstanceUserData : LeagueInstanceParticipantData {
    std::string UserId;

    LeagueInstanceUserData() = default;
    LeagueInstanceUserData(std::string userId, std::string nick, int avatarIndex, int level)
        : LeagueInstanceParticipantData(std::move(nick), avatarIndex, level),
          UserId(std::move(userId))
    {
    }
    // Only UserId is listed here; the inherited fields are listed by the base, which the macro
    // names first.
    FIELDS_OF(LeagueInstanceParticipantData, LeagueInstanceUserData, UserId)
};

struct LeagueInstanceBotData : LeagueInstanceParticipantData {
    int BotIndex = 0;  // in the catalogue of bots

    LeagueInstanceBotData() = default;
    LeagueInstanceBotData(int botIndex, std::string nick, int avatarIndex, int level)
        : LeagueInstanceParticipantData(std::move(nick), avatarIndex, level),
          BotIndex(botIndex)
    {
    }
    FIELDS_OF(LeagueInstanceParticipantData, LeagueInstanceBotData, BotIndex)
};

// Participants are split by kind, so neither list alone gives the full standings. Code that ranks
// the league has to combine both and order them by Points.
struct LeagueData {
    Engine::Ticks StartTimeStamp = 0;
    std::string LeagueId;
    std::vector<LeagueInstanceUserData> UsersInLeague;
    std::vector<LeagueInstanceBotData> BotsInLeague;
    FIELDS(LeagueData, StartTimeStamp, LeagueId, UsersInLeague, BotsInLeague)
};

struct LeagueUserData {
    int CurrentLeagueIndex = 0;
    std::optional<std::string> CurrentLeagueId;
    std::optional<std::string> CurrentLeagueInstanceId;
    // The flag and the optional data below are independent fields, and nothing in this record
    // keeps them in step. Code that enters or leaves such a league has to update both, and readers
    // should check that the data is present before using it.
    bool IsInFakedLeague = false;
    std::optional<LeagueData> FakedLeagueData;  // a league that exists only in the player's own state
    // A place of 0 and 0 points are also the defaults, so these numbers cannot show whether a
    // league was ever finished. The optional LastFinishedLeagueId can: it is absent in a fresh
    // record.
    int LastFinishedLeaguePlace = 0;
    std::optional<std::string> LastFinishedLeagueId;
    int LastFinishedLeaguePoints = 0;
    FIELDS(LeagueUserData, CurrentLeagueIndex, CurrentLeagueId, CurrentLeagueInstanceId, IsInFakedLeague, FakedLeagueData,
           LastFinishedLeaguePlace, LastFinishedLeagueId, LastFinishedLeaguePoints)
};

}  // namespace Tarnwick::BackendModel::League
