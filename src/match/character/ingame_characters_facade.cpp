/*
 * Builds each figure in a container of its own, keeps its parts, systems and past poses together,
 * and steps them in the figures' phase of the match. Creation fills two lists: figures_ owns the
 * records and drives stepping, while characters_ holds plain pointers for observers, locks and
 * lookups by id. Poses are recorded after the systems have run, and GetCharacterPose reads them
 * back.
 */
#include "match/character/ingame_characters_facade.h"

#include "match/character/character_parts.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameCharactersFacade::Initialize()
{
    Kernel::Initialize();
    steps_.Join(MatchPhase::Figures, {this, &IngameCharactersFacade::Step});
}

void IngameCharactersFacade::Dispose()
{
    for (auto& figure : figures_) figure->parts->OwnHooks().Dispose();
    Kernel::Dispose();
}

IngameCharacterFacade& IngameCharactersFacade::CreateCharacter(IngameCharacterCreateData data)
{
    auto made = std::make_unique<Figure>();
    // The record lives on the heap, so references to it, including the one captured below, survive
    // when figures_ grows.
    auto& figure = *made;
    figure.facade = module_.MakeModule<IngameCharacterFacade>([&](Engine::Container& container) {
        figure.parts = &container;
        container.Bind<IngameCharacterCreateData>().FromInstance(std::make_shared<IngameCharacterCreateData>(data));
        CharacterParts parts(container);
        if (data.IsGoalie()) AddGoalkeeper(parts, match_);
        else AddFieldPlayer(parts, match_);
    });
    figures_.push_back(std::move(made));  // now that nothing has failed
    figure.parts->OwnHooks().Start(*figure.parts);
    for (ICharacterSystem& system : figure.parts->ResolveOwn<ICharacterSystem>()) figure.systems.push_back(&system);
    figure.facade->CreateData().Subscribe([&figure] { figure.poses.Clear(); });  // both are destroyed together
    // Comes last, so that subscribers meet a figure whose hooks have started and whose systems are
    // collected.
    characters_.Add(figure.facade.get());
    return *figure.facade;
}

void IngameCharactersFacade::ForEachCharacter(Subscriber<IngameCharacterFacade* const&> follow) const
{
    // The loop must come first, because the subscription moves follow away.
    for (auto* character : characters_) follow(character);
    characters_.SubscribeAdd(std::move(follow));
}

IngameCharacterFacade* IngameCharactersFacade::GetCharacterById(ActorId id) const
{
    auto found = std::ranges::find_if(characters_, [id](auto* character) { return character->ActorId() == id; });
    return found == characters_.end() ? nullptr : *found;
}

void IngameCharactersFacade::LockAllCharacters(std::string_view key)
{
    for (auto* character : characters_) character->Lock(key);
}

void IngameCharactersFacade::UnlockAllCharacters(std::string_view key)
{
    for (auto* character : characters_) character->Unlock(key);
}

Pose IngameCharactersFacade::GetCharacterPose(const IngameCharacterFacade& character, float normalizedTime) const
{
    auto figure = std::ranges::find(figures_, &character, [](auto& known) { return known->facade.get(); });
    // No past pose is found for an unknown figure, an empty history or a time of 1; the present
    // pose then stands in.
    auto* past = figure == figures_.end() ? nullptr : (*figure)->poses.Find(normalizedTime);
    return past ? *past : Pose{character.Position(), character.FacingDirection()};
}

void IngameCharactersFacade::RememberPoses()
{
    constexpr int stepsBetween = 6;  // a tenth of a second
    if (++stepsSincePoses_ < stepsBetween) return;
    stepsSincePoses_ = 0;
    for (auto& figure : figures_) figure->poses.Add({figure->facade->Position(), figure->facade->FacingDirection()});
}

void IngameCharactersFacade::Step(float seconds)
{
    isBackwards_ = !isBackwards_;  // so that no team always acts first
    // The count is fixed beforehand, so a figure created meanwhile waits for the next step.
    // Backwards, four figures act as 3, 2, 1, 0.
    for (std::size_t i = 0, count = figures_.size(); i < count; ++i) Step(*figures_[isBackwards_ ? count - 1 - i : i], seconds);
    RememberPoses();
}

void IngameCharactersFacade::Step(Figure& figure, float seconds)
{
    // Enabled is asked again before each system, since an earlier one may have switched the figure
    // off.
    for (auto* system : figure.systems)
        if (figure.facade->Enabled()) Engine::Guarded([&] { system->Step(seconds); });
}

}  // namespace Tarnwick::Pellaro::Ingame
