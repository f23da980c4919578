/*
 * Begin settles what depends on the team, Select reacts when the selection changes, and OnUpdate
 * chooses the arrow while the figure stays selected.
 */
#include "match/show/figures/markers/selection_markers.h"

#include "match/kicks/targets/kick_target.h"

namespace Tarnwick::Pellaro::Ingame {

void IngameCharacterSelectedMarkerPresenter::Begin()
{
    if (!IsOurs()) _ring->color = _notPlayerTeamColor;
    _pointer->SetActive(IsOurs());
    Character().IsSelected().Subscribe({this, &IngameCharacterSelectedMarkerPresenter::Select}, withCall);
}

void IngameCharacterSelectedMarkerPresenter::Select(const bool& isSelected)
{
    _marker->GetObject().SetActive(isSelected);
    if (isSelected) _marker->Restart("Switch");
}

void IngameCharacterSelectedMarkerPresenter::OnUpdate()
{
    if (!Model().IsSelected.Value()) return;
    // Select has started the "Switch" clip, so "Idle" waits until that one has played out.
    if (!_marker->IsPlaying()) _marker->Play("Idle");
    bool wouldShoot = dynamic_cast<const IngameGoalKickTarget*>(Character().CurrentKickTarget());
    // Both arrows need IsOurs(), so a selected opponent shows neither.
    _directionArrow->SetActive(IsOurs() && !wouldShoot);
    _shootingArrow->SetActive(IsOurs() && wouldShoot);
}

}  // namespace Tarnwick::Pellaro::Ingame
