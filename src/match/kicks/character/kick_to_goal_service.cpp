/*
 * Takes shots at the opponents' goal: it checks range and angle for aiming, then settles the type,
 * shows the shot and hands it to KickFacade. Shoot is a coroutine that builds the shot twice,
 * first for showing it and then from where the ball lies after the wait. The type is chosen just
 * once, because the choice may draw a random number. The ball's change count, read before the
 * wait, tells afterwards whether anything else has happened to it.
 */
#include "match/kicks/character/kick_to_goal_service.h"

#include "engine/log/console.h"
#include "toolkit/math/geometry.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
constexpr float roomAtLine = 0.5f;  // closer to the goal line, no ball gets past the post

// Rounds after each factor, so the order and number of steps matter: 7 times 1.1 gives 8, and that
// times 1.2 gives 10, while 7 times 1.32 would give 9.
int Multiply(float factor, int damage) { return RoundToInt(factor * static_cast<float>(damage)); }
}  // namespace

IngameCharacterKickToGoalService::IngameCharacterKickToGoalService(IngameCharacterModel& model, IngameCharacterView& view,
                                                                   ActorStatsService& stats, const AthleteSharedSettings& settings,
                                                                   KickFacade& kicks, IngameGoalsFacade& goals,
                                                                   SuperShotsFacade& superShots, IngameBoostsFacade& boosts,
                                                                   MatchTeams& teams, MatchSteps& steps, const CurrentMatch& match)
    : model_(model),
      view_(view),
      stats_(stats),
      settings_(settings),
      kicks_(kicks),
      goals_(goals),
      superShots_(superShots),
      boosts_(boosts),
      teams_(teams),
      steps_(steps),
      match_(match)
{
}

bool IngameCharacterKickToGoalService::IsTargetValid(const KickTarget* target, Engine::Vector3 from, Engine::Vector3 direction) const
{
    if (GetCastedTarget(target)->GoalId() != Goal().GoalId()) return false;
    float range = stats_.GetShotRange();
    // The range is checked from the figure's own position as well as from `from`, since a caller
    // may pass another point.
    return glm::distance(view_.Position(), target->Position()) <= range &&
           Math::IsPositionInsideCone(from, target->Position(), direction, settings_.KickSettings.SearchTargetForShotConeAngle, range);
}

// The ball lies free until the shot has been shown. If somebody gets it in the meantime, they keep it.
Engine::Task<> IngameCharacterKickToGoalService::Shoot(Engine::Handle<IngameBallFacade> ball)
{
    auto type = ChooseType();
    auto changes = ball->Changes();
    // Has to come before the next two lines: it reads the forced save and the extra chance from
    // the model, which they then reset.
    auto shot = MakeShot(*ball, type);
    auto isSaveForced = std::exchange(model_.IsShotSaveForced, false);  // such an order is for this shot only, even if nothing comes of it
    model_.ExtraChanceToScore = 0;
    if (type == ShotType::Super) {
        bool isShown = co_await superShots_.Perform(*model_.ShotStage, shot);
        // A super shot is used up once its performance has ended, whether or not that reports
        // success.
        superShots_.ConsumeSuperShotForTeam(shot.KickTeamId);
        if (!isShown) co_return;
    } else {
        try {
            co_await model_.ShotStage->ShowShotEffect(shot);
        } catch (...) {  // the shot is taken anyway
            Engine::Console::Error(Engine::DescribeError(std::current_exception()));
        }
    }
    // The handle is empty if the ball was destroyed during the wait. A different change count
    // means that the ball has been used otherwise, and this shot is dropped.
    if (!ball || ball->Stopped() || ball->Changes() != changes) co_return;
    PullOffTheLine(*ball);
    float extraChance = shot.ExtraChanceToScore;
    // Built anew because the ball may have moved, which changes direction and force. The model's
    // save order and extra chance are reset by now, so both are put back from before the wait.
    shot = MakeShot(*ball, type);
    shot.IsSaveForced = isSaveForced;
    shot.ExtraChanceToScore = extraChance;
    kicks_.Shoot(std::move(shot));
}

void IngameCharacterKickToGoalService::PullOffTheLine(IngameBallFacade& ball) const
{
    auto& goal = Goal();
    // The dot product is the ball's distance in front of the goal line. At 0.2 the ball is moved
    // 0.3 forward; at 0.1 behind the line, 0.6. Its place along the line stays the same.
    float missing = roomAtLine - glm::dot(ball.Position() - goal.Position(), goal.Forward());
    if (missing > 0) ball.Body().SetPosition(Physics::OnGround(ball.Position() + goal.Forward() * missing));
}

ShotData IngameCharacterKickToGoalService::MakeShot(IngameBallFacade& ball, ShotType type) const
{
    auto& goal = Goal();
    auto& target = goal.GetKickableTarget();
    bool isSuper = type == ShotType::Super;
    // The way in depends on where the ball is and how big it is, so the result holds for this
    // position only.
    auto destination = goal.GetWayIn(ball.Position(), isSuper ? goal.Position() : target.Position(), ball.ColliderRadius());
    float power = isSuper ? settings_.KickSettings.SuperShotPower : stats_.GetShotPower();
    return {{.KickCharacterId = model_.ActorId(),
             .KickTeamId = model_.TeamData().ID,
             .Ball = ball,
             .KickForce = DirectionTo(ball.Position(), destination) * power,
             .PredictedDistance = glm::distance(target.Position(), view_.Position())},
            destination,
            view_.Position(),
            target.TargetId(),
            model_.IsShotSaveForced,
            isSuper ? 1 : model_.ExtraChanceToScore,
            GetDamage(type),
            type};
}

// The order ranks the types: a ready super shot of the selected figure beats a lack of vigor,
// which beats a one-touch kick. Only a shot that is none of these can become critical.
ShotType IngameCharacterKickToGoalService::ChooseType() const
{
    if (model_.IsSelected.Value() && superShots_.IsSuperShotReadyForTeam(model_.TeamData().ID)) return ShotType::Super;
    if (!model_.VigorData.HasVigor.Value()) return ShotType::Weak;
    if (model_.DidOneTouchKick.Value()) return ShotType::OneTouch;
    return ShouldBeCritical() ? ShotType::Critical : ShotType::Default;
}

bool IngameCharacterKickToGoalService::ShouldBeCritical() const
{
    auto* skill = match_.FindSkill<Talents::CriticalSkillSettings>("critical_base");
    auto* boost = boosts_.FindBoost(model_.TeamData().ID, BoostType::CriticalBonus);
    if (!skill && !boost) return false;
    // The chances add up, and a missing one counts as 0: a skill with 0.1 and a boost with 0.15
    // give 0.25. With neither, the return above leaves the random sequence untouched.
    return steps_.Random().Between(0, 1) < (skill ? skill->BaseChanceToCritical : 0) + (boost ? boost->ValueOne : 0);
}

int IngameCharacterKickToGoalService::GetDamage(ShotType type) const
{
    auto* bonus = match_.FindSkill<Talents::HpAndDamageBonusSkillSettings>("hp_and_damage_bonus_1");
    int damage = model_.GetTeamDamage();
    if (type == ShotType::Super) {
        // Super shots have their own chain and skip adrenaline. With damage 10, a clicks bonus of
        // 1.5, a skill bonus of 0.2 and a multiplier of 1.1, it goes 15, 18, 20.
        damage = Multiply(superShots_.SuperShotClicksBonus().Value(), damage);
        if (auto* skill = match_.FindSkill<Talents::SuperShotBonusSettings>("super_shot_bonus_1"))
            damage += Multiply(skill->DamageBonus, damage);
        return bonus ? Multiply(bonus->BonusMultiplier, damage) : damage;
    }
    auto* adrenaline = match_.FindSkill<Talents::AdrenalineSkillSettings>("adrenaline");
    if (adrenaline && teams_.Get(model_.TeamData().ID).isAdrenalineActive) damage = Multiply(adrenaline->DamageMultiplier, damage);
    if (bonus) damage = Multiply(bonus->BonusMultiplier, damage);

    // Adrenaline and the general bonus are already included here, so they help weak shots too.
    if (type == ShotType::Weak) return Multiply(settings_.VigorSettings.NoVigorDamageMultiplier, damage);
    if (type == ShotType::OneTouch) {
        damage = Multiply(settings_.KickSettings.OneTouchDamageMultiplier, damage);
        auto* skill = match_.FindSkill<Talents::OneTouchBonusSettings>("one_touch_bonus_1");
        // The skill's bonus is a share of the damage already multiplied for one touch: 20 with a
        // bonus of 0.25 becomes 25.
        return skill ? damage + Multiply(skill->DamageBonus, damage) : damage;
    }
    // A shot can be critical through the boost alone; without the skill there is no multiplier and
    // the damage stays as it is.
    auto* critical = type == ShotType::Critical ? match_.FindSkill<Talents::CriticalSkillSettings>("critical_base") : nullptr;
    return critical ? Multiply(critical->BaseDamageMultiplier, damage) : damage;
}

}  // namespace Tarnwick::Pellaro::Ingame
