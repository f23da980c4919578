/*
 * Measures how hard the cups are for scripted players of a given skill. Each player gets a world
 * and a game without states, so scenes are loaded by hand here and matches run without windows. A
 * Climber repeats TryCup until the cup is won and spends the rewards on chests, cards and talents
 * after each try, so that the team grows on the way. The counts of the players are added up per
 * cup, and PlayCups turns them into shares and averages.
 */
#include "app/cups.h"

#include "app/game.h"
#include "app/stepped_world.h"
#include "engine/scenes/scenes.h"
#include "engine/window/input.h"
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/flow/ingame_match_facade.h"
#include "meta/characters/team/team_facade.h"
#include "meta/match/match_facade.h"
#include "meta/player/talents/talents_facade.h"
#include "meta/shop/shop_facade.h"
#include "meta/tournament/ingame_tournament_facade.h"
#include "toolkit/collections/sequences.h"

#include <fmt/format.h>

namespace App {

using namespace Tarnwick::Pellaro;
using Ingame::IngameMatchFacade;
using Ingame::MatchResult;

namespace {
constexpr double longestCup = 6000;  // seconds on the match's clock; a longer one has got stuck
constexpr std::size_t offeredBoosts = 3;
constexpr float hurt = 0.7f;    // share of the team's health below which the player chooses healing
constexpr int mostTries = 100;  // of a cup, before the player gives up

struct Climb {
    int tries = 0, played = 0, won = 0;
};

class Climber {
public:
    Climber(SteppedWorld& stepped, int seed) : stepped_(stepped), seed_(static_cast<std::uint64_t>(seed)) {}

    // Plays the next cup until it is won. After each try, the player uses the rewards to improve the team.
    void WinCup(Climb& climb, const FingerSkill& skill)
    {
        for (bool isWon = false; !isWon && climb.tries < mostTries;) {
            isWon = TryCup(climb, skill);
            TakeLevelRewards();
            OpenChests();
            LineUp();
            // Each call buys at most one thing. Talents come first again after each training, and
            // the loop ends when neither call buys anything.
            while (Learn() || Train()) {
            }
        }
    }

private:
    // The scene has to be loaded: Meta stays throughout the climb, ComputerMatch is there only
    // within TryCup.
    template <class T> T& Of(const char* scene = "Meta") { return stepped_.world.scenes.Find(scene)->GetContainer().Resolve<T>(); }
    template <class T> T Wait(Engine::Task<T> task)
    {
        while (!task.IsCompleted()) stepped_.Step();
        return task.await_resume();
    }
    bool TryCup(Climb& climb, const FingerSkill& skill);
    void TakeLevelRewards();
    void OpenChests();
    void LineUp();
    bool Learn();
    bool Train();
    void ChooseBoost();

    SteppedWorld& stepped_;
    std::uint64_t seed_;
};

// Takes them without the windows that show them.
void Climber::TakeLevelRewards()
{
    auto pending = Of<Tarnwick::Backend::BackendFacade>("Base").UserData().Value()->PlayerUserData->PendingLevelsToReward;
    // Goes over a copy, since claiming may change the list; no list counts as an empty one.
    for (int level : pending.value_or(std::vector<int>())) {
        auto rewards = std::make_shared<Player::RewardsProvider>();
        rewards->IsClosed = true;
        Wait(Of<Player::PlayerFacade>().ClaimRewardsForLevel(level, rewards, Tarnwick::Backend::BackendCallLockUiType::Silent));
    }
}

// Uses all keys that the player has.
void Climber::OpenChests()
{
    using namespace Tarnwick::BackendModel::Shop;
    auto& shop = Of<Shop::ShopFacade>();
    // Each chest is bought with common keys, then with rare ones, until a purchase fails.
    for (auto* chest : shop.GetAdvancedOffers(ShopGroup::KeyPacks))
        for (auto key : {ShopCostType::KeyCommon, ShopCostType::KeyRare})
            while (Wait(shop.PurchaseAdvancedOffer(*chest, key))) {
            }
}

// Puts the best card in every place.
void Climber::LineUp()
{
    auto& team = Of<Team::TeamFacade>();
    for (auto& slot : team.AllSlots()) {
        auto cards = team.GetCharacterItemsForCharacterType(slot.CharacterType);
        // The function serves as the less-than of max_element, so true has to mean that the second
        // card is the better one. A place without cards stays as it is.
        if (!cards.empty()) team.AssignItemToSlot(*std::ranges::max_element(cards, &Team::TeamFacade::IsItemBetterToEquip));
    }
}

bool Climber::Learn()
{
    auto& talents = Of<Talents::TalentsFacade>();
    auto* skill = talents.TryGetFirstLockedSkill();
    // A skill that can be unlocked goes before a perk. A failed purchase returns false, which
    // passes the turn to Train.
    if (skill && talents.CanBeUnlocked(*skill)) return Wait(talents.TryPurchaseSkillAsync(*skill));
    auto* perk = talents.TryGetFirstLockedPerk();
    return perk && talents.CanBeUnlocked(*perk) && Wait(talents.TryPurchasePerkAsync(*perk));
}

bool Climber::Train()
{
    auto& cards = Of<Characters::CharactersFacade>();
    // The first place whose card can be upgraded gets one upgrade, so earlier places are served
    // before later ones.
    for (auto& slot : Of<Team::TeamFacade>().AllSlots())
        if (auto& card = slot.Card.Value(); card && cards.CanUpgrade(*card)) return Wait(cards.TryUpgradeAsync(card, 1));
    return false;
}

// Chooses one of three, as on the screen between the rounds.
void Climber::ChooseBoost()
{
    auto& boosts = Of<Ingame::IngameBoostsFacade>("ComputerMatch");
    auto offered = Tarnwick::Shuffle(boosts.GetBoostsPossibleToSelect(TeamId::TeamA, true));
    if (offered.empty()) return;
    // The list is only shortened: of 8 three remain, of 2 both. As it was shuffled, its front is a
    // random choice.
    offered.resize(std::min(offered.size(), offeredBoosts));
    auto& health = Of<IngameMatchFacade>("ComputerMatch").GetTeamHealth(TeamId::TeamA);
    bool isHurt = static_cast<float>(health.CurrentHealth().Value()) < hurt * static_cast<float>(health.MaxHealth().Value());
    auto healing = std::ranges::find(offered, Boosts::BoostType::Healing, &Boosts::BoostSettings::BoostType);
    boosts.AddBoost(TeamId::TeamA, (isHurt && healing != offered.end() ? *healing : offered.front())->BoostType);
}

bool Climber::TryCup(Climb& climb, const FingerSkill& skill)
{
    auto& cups = Of<Tournament::IngameTournamentFacade>();
    cups.StartTournament();
    Wait(stepped_.world.scenes.Load("ComputerMatch"));
    auto& match = Of<IngameMatchFacade>("ComputerMatch");
    auto& steps = Of<Ingame::MatchSteps>("ComputerMatch");
    auto& input = Of<Tarnwick::InputFacade>("ComputerMatch");
    steps.Random().Seed(++seed_);
    PitchFinger finger(stepped_.world.scenes.Find("ComputerMatch")->GetContainer(), skill, seed_);

    bool isOver = false, isWon = false;
    int played = 0;
    Engine::Subscriptions watched;
    // A defeat ends the cup at once, a win only in the final round.
    match.IsGameFinished().Subscribe({watched, [&](const bool& isFinished) {
                                          if (!isFinished) return;
                                          ++played;
                                          isWon = match.GetMatchResult().Result == MatchResult::Win;
                                          isOver = !isWon || cups.IsCurrentRoundFinal();
                                      }});
    cups.OnTournamentProceed().Subscribe({watched, [this] { ChooseBoost(); }});
    double end = steps.Now() + longestCup;
    while (!isOver) {
        if (steps.Now() > end) throw std::runtime_error("a cup does not end");
        finger.Play();
        // While a match is in progress, its steps run directly, without the world's frames, as
        // fast as possible. Input then has to be advanced here, after the finger's touches and
        // before the step that uses them.
        if (match.IsGameInProgress().Value()) {
            Engine::Input::Current().BeginFrame();
            input.Tick();
            steps.Run();
        } else stepped_.Step();  // delays between the stretches of play run on the world's clock
        // Declined in each pass, so that a match waiting for the answer goes on.
        match.HandleExtraTimeGrantDecision(false);
    }
    // The input does not end with the scene, and a touch left down would reach into the next try.
    finger.LiftOff();
    // After the scene is gone, the result has to be in before WinCup spends the rewards, hence the
    // second wait.
    Wait(stepped_.world.scenes.Unload("ComputerMatch"));
    while (Of<Match::MatchFacade>().IsFetchingResult()) stepped_.Step();
    ++climb.tries;
    climb.played += played;
    // At most the last match of a try is lost: 3 played make 3 won with the cup and 2 without it.
    climb.won += played - !isWon;
    return isWon;
}

void ClimbCups(std::vector<Climb>& climbs, const FingerSkill& skill, int seed)
{
    UnattendedWorld stepped;
    Game game(false);
    game.LoadPlayer([&] { stepped.Step(); });
    Climber climber(stepped, seed);
    for (auto& climb : climbs) {
        Climb own;
        climber.WinCup(own, skill);
        climb.tries += own.tries, climb.played += own.played, climb.won += own.won;
        if (own.tries == mostTries) break;
    }
    game.End([&] { stepped.Step(); });
}
}  // namespace

void PlayCups(int players, int cups, const FingerSkill& skill, int seed)
{
    std::vector<Climb> climbs(static_cast<std::size_t>(cups));
    // With seed 1, player 1 gets 20000 and player 2 gets 30000, which leaves room for the one that
    // is added with each try.
    for (int player = 1; player <= players; ++player) ClimbCups(climbs, skill, (seed + player) * 10000);
    // The position in the list gives the cup's number, from 1. A cup that nobody reached shows 0 %
    // instead of dividing by zero.
    for (auto& climb : climbs)
        fmt::print("cup {}: {:.0f} % of {} matches won, {:.1f} tries\n", &climb - climbs.data() + 1,
                   climb.played > 0 ? 100.0 * climb.won / climb.played : 0, climb.played, 1.0 * climb.tries / players);
}

}  // namespace App
