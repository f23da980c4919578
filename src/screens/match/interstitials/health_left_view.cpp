/*
 * Counts a team's health up from zero and starts the animation for a win, a loss or a draw.
 */
#include "screens/match/interstitials/health_left_view.h"

namespace Tarnwick::Pellaro::UI {

void HealthLeftView::Count()
{
    int health = HealthOf(_teamId), most = std::max(HealthOf(TeamId::TeamA), HealthOf(TeamId::TeamB));
    auto show = [this, health](float counted) {
        // Both teams count towards the larger health, and each stops at its own: with 30 against
        // 60, this one stays at 30 while the other goes on.
        _amountText->SetTextDirectly(std::to_string(std::min(static_cast<int>(counted), health)));
    };
    counting_.Kill();
    counting_ = Engine::TweenValue(*this, 0, static_cast<float>(most), _countingTime, show);

    auto winner = match_->CurrentlyWinningTeam().Value();
    _animation->Restart(winner == TeamId::None ? _drawAnimation : winner == _teamId ? _winAnimation : _loseAnimation);
}

}  // namespace Tarnwick::Pellaro::UI
