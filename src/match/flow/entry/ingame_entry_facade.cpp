/*
 * Prepares a match and brings the game to it. Enter builds the init data with both teams, stores
 * it with the cup, skills and arena values in the shared CurrentMatch, and then fires the event
 * that announces the entry. If the game is in the menu, the initial state or the tutorial,
 * GoToPitch switches the state as well; otherwise the event alone has to start the match.
 * DebugEnterIngame takes the same path with an invented opponent.
 */
#include "match/flow/entry/ingame_entry_facade.h"

#include "engine/flows/waits.h"
#include "engine/scenes/scenes.h"
#include "framework/log/log.h"
#include "match/flow/ingame_match_facade.h"
#include "meta/game/states.h"

namespace Tarnwick::Pellaro::IngameEntry {

using namespace BackendModel::GameConstants;

IngameEntryFacade::IngameEntryFacade(Engine::Container& module, IngameEntryModel& model, Ingame::CurrentMatch& match,
                                     const IngameEntryMockService& teams, const IngameEntryPlayerDataService& strengths,
                                     const Arenas::ArenasFacade& arenas, const Tournament::TournamentFacade& tournaments,
                                     const Talents::TalentsFacade& talents, const Match::MatchFacade& matches,
                                     const Player::PlayerFacade& player, const BalancingFacade& balancing, Game::GameFacade& game,
                                     StorageFacade& storage)
    : Kernel(module),
      model_(model),
      match_(match),
      teams_(teams),
      strengths_(strengths),
      arenas_(arenas),
      tournaments_(tournaments),
      talents_(talents),
      matches_(matches),
      player_(player),
      general_(balancing.GetBalancing<GeneralSettingsProvider>()),
      game_(game),
      storage_(storage)
{
    // Restores the opponent data saved by the last debug entry, whose level range is used again
    // for the next one.
    storage_.LoadDataToConsumer(IngameEntryModel::SaveKey, model_, model_);
}

void IngameEntryFacade::Enter(const Player::PlayerData& opponent, const PlayerDataForMock& strength, const MatchEntryData& entry)
{
    auto& arena = arenas_.GetArena(entry.ArenaId);
    int cup = entry.TournamentIndex;
    // The limits on the cup include their own index: with a limit of 1, cups 0 and 1 force the
    // player to start and cup 2 does not.
    Ingame::IngameInitData data{.ForcePlayerTeamStart = cup <= ForcePlayerStartTournamentIndexIncluded,
                                .LocalHeroShotExtraChance = entry.LocalHeroShotExtraChance};
    data.TeamsData = {teams_.CreatePlayerTeamMock(), teams_.CreateOppTeamMock(opponent, strength, entry.AiContainerName, cup == 0)};
    // Later cups skip both adjustments and keep the values that IngameInitData starts with.
    if (cup <= ChangeOppGoalieSaveChanceTournamentIndexIncluded)
        data.OppGoalieSaveChanceMultiplier = OppGoalieSaveChanceMultiplierForEarlyTournaments;
    if (cup <= ChangePlayerGoalieSaveChanceTournamentIndexIncluded)
        data.PlayerGoalieMinSaveChance = PlayerGoalieMinSaveChanceForEarlyTournaments;
    // A new object replaces the old one, so whoever still holds the data of the last match does
    // not see it change.
    match_.data = std::make_shared<Ingame::IngameInitData>(std::move(data));
    Prepare(arena, cup);

    // Fired only when CurrentMatch is complete, because its listeners set up the match from it.
    match_.OnEnterToIngame.Fire();
    using namespace Game;
    bool isElsewhere = game_.IsIn<MenuState>() || game_.IsIn<InitState>() || game_.IsIn<IngameTutorialState>();
    // Not awaited: Enter returns while the switch is still going on. The destructor calls
    // EndTasks, so a task of this facade does not outlast it.
    if (isElsewhere) GoToPitch().Forget();
}

Engine::Task<> IngameEntryFacade::GoToPitch()
{
    game_.SwitchState<Game::MatchGameState>();
    while (game_.IsSwitchingState()) co_await Engine::NextFrame{};
    // The state alone does not prove that the scene has loaded, so the active scene is asked for
    // its match facade.
    bool isThere = Engine::Scenes::Current().Active().GetContainer().TryResolve<Ingame::IngameMatchFacade>() != nullptr;
    // If something else has changed the state during the wait, that choice is respected and there
    // is no return to the menu.
    if (isThere || !game_.IsIn<Game::MatchGameState>()) co_return;
    Halvene::Log::Error("There is no match to play. Back to the menu.");
    game_.SwitchState<Game::MenuState>();
}

void IngameEntryFacade::Prepare(const Arenas::ArenaSettings& arena, int tournamentIndex)
{
    match_.tournamentIndex = tournamentIndex;
    // The round is taken from the current tournament even when the cup index was passed in by a
    // debug entry.
    match_.roundIndex = tournaments_.CurrentTournament().CurrentRoundIndex;
    match_.playedMatches = matches_.PlayedMatchesCount();
    match_.pointsForSuperShot = general_->PointsForSuperShot;
    match_.superShotRequiredPointsAfterUseMultiplier = general_->SuperShotRequiredPointsAfterUseMultiplier;
    match_.skills = talents_.UnlockedSkills();
    match_.pitchTextures = arena.PitchTexturesName();
    match_.pitchDamageEffects = arena.PitchDamageEffects();
    match_.goalWidth = arena.GoalTargetsWidth;
    arenaId_ = arena.Id;
}

void IngameEntryFacade::DebugEnterIngame(const std::string& aiId, const std::string& arenaId, int tournamentIndex)
{
    // Only the level range is carried over; the other properties are drawn anew. They are saved
    // before the entry, so they are kept even if the match does not open.
    model_.UsedMocksData = Player::PlayerMockProperties::Any(model_.UsedMocksData.LevelsRange);
    storage_.SaveData(IngameEntryModel::SaveKey, model_);
    Enter(player_.CreateMock(model_.UsedMocksData), GetBasePlayerDataForMock(), {arenaId, tournamentIndex, 0, aiId});
}

}  // namespace Tarnwick::Pellaro::IngameEntry
