/*
 * Creates a body for each character and drives the bodies at two rates: Step with the match's
 * steps, Draw in every frame with the share of the next step. OnCreated uses the pointers from
 * Inject, so Inject has to come first.
 */
#include "match/show/figures/character_bodies.h"

#include "engine/templates/instantiate.h"

namespace Tarnwick::Pellaro::Ingame {

void CharacterBodies::Inject(Engine::Container& modules, IngameCharactersFacade& characters, MatchSteps& steps)
{
    modules_ = &modules;
    characters_ = &characters;
    steps_ = &steps;
}

void CharacterBodies::OnCreated()
{
    characters_->ForEachCharacter({this, &CharacterBodies::Add});
    steps_->Join(MatchPhase::Views, {this, &CharacterBodies::Step});
}

void CharacterBodies::Add(IngameCharacterFacade* const& character)
{
    auto& body = Engine::Instantiate(character->IsGoalie() ? *_goalkeeper : *_player, &GetObject(), modules_);
    shown_.emplace_back(body);
    // Show must precede the activation, since the body's other methods read the character that it
    // sets.
    body.Show(*character);
    body.GetObject().SetActive(true);
}

void CharacterBodies::Step(float)
{
    for (auto& body : shown_)
        if (body) body->Step();
}

void CharacterBodies::OnUpdate()
{
    for (auto& body : shown_)
        if (body) body->Draw(steps_->NextStepShare());
}

}  // namespace Tarnwick::Pellaro::Ingame
