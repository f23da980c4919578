/*
 * Pulses a glow while a team's health is at or below the share set by the adrenaline skill. Each
 * report of current health makes SetView decide anew, with the first one arriving on enabling.
 */
#include "screens/match/hud/team_adrenaline_view.h"

namespace Tarnwick::Pellaro::UI {

void TeamAdrenalineView::OnEnabled()
{
    state_->GetTeamHealth(_teamId).CurrentHealth().Subscribe({shown_, this, &TeamAdrenalineView::SetView}, withCall);
}

bool TeamAdrenalineView::HasAdrenaline() const
{
    auto* skill = match_->FindSkill<Talents::AdrenalineSkillSettings>("adrenaline");
    auto& health = state_->GetTeamHealth(_teamId);
    auto maximum = static_cast<float>(health.MaxHealth().Value());
    // The order matters: the skill is checked before it is read, and the maximum before it
    // divides. With NormalizedHealthLeft at 0.25, 25 of 100 is enough and 26 is not.
    return skill && maximum > 0 && static_cast<float>(health.CurrentHealth().Value()) / maximum <= skill->NormalizedHealthLeft;
}

// Each change of health restarts the pulse.
void TeamAdrenalineView::SetView()
{
    pulse_.Kill();
    bool isActive = HasAdrenaline();
    _glow->GetObject().SetActive(isActive);
    if (!isActive) return;
    auto setAlpha = [this](float alpha) { _glow->SetColor(_glow->GetColor().WithAlpha(alpha)); };
    pulse_ = Engine::TweenValue(*this, 0, 1, _fadeDuration, setAlpha).With(_fadeCurve).Repeat();
}

}  // namespace Tarnwick::Pellaro::UI
