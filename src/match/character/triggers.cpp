/*
 * Turns contacts felt by physics sensors into events that carry the ball or the figure touched.
 * Each proxy joins its own event to its sensor's OnStay in the constructor, so switching the
 * sensor off also silences the event.
 */
#include "match/character/triggers.h"

#include "match/character/ingame_character_facade.h"

namespace Tarnwick::Pellaro::Ingame {

namespace {
template <class Owner> auto Tell(ObservableEvent<Owner&>& event)
{
    // The handler keeps a reference to the event, so the event must stay at its address while the
    // sensor can report. Bodies without an owner of the wanted type are ignored.
    return [&event](Physics::Body& body) {
        if (auto* owner = body.Owner<Owner>()) event.Fire(*owner);
    };
}
}  // namespace

BallTriggerProxy::BallTriggerProxy(IngameCharacterView& view, float radius, float ahead)
    : sensor_(view.Body(), Physics::Layer::Balls, Physics::Shape::Disc(radius), {0, ahead})
{
    sensor_.OnStay.Join(Tell(onBallInRange_));
}

IngameCharacterTackleTriggerProxy::IngameCharacterTackleTriggerProxy(IngameCharacterView& view)
    : sensor_(view.Body(), Physics::Layer::Figures, Physics::Shape::Disc(0.08f), {0, 0.35f})
{
    sensor_.OnStay.Join(Tell(onOtherCharacterInRange_));
    SetActive(false);  // until the figure slides
}

}  // namespace Tarnwick::Pellaro::Ingame
