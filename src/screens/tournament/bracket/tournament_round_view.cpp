/*
 * Derives the look of one round in the strip from zero-based indices: index 2 is written as 3, and
 * of four rounds only index 3 gets the last round's colour. The current round counts as reached.
 */
#include "screens/tournament/bracket/tournament_round_view.h"

namespace Tarnwick::Pellaro::UI {

void TournamentRoundView::Setup(int roundIndex, int currentRoundIndex, int roundsCount)
{
    bool isReached = roundIndex <= currentRoundIndex;
    _roundText->SetTextDirectly(std::to_string(roundIndex + 1));
    _roundText->SetColor(roundIndex == roundsCount - 1 ? _lastRoundColor : Engine::Color());
    _roundFullObject->SetActive(isReached);
    _dotImage->GetObject().SetActive(roundIndex > 0);
    _dotImage->SetSprite(isReached ? _completedDotSprite : _regularDotSprite);
    _animation->Play(roundIndex == currentRoundIndex ? _currentAnimation : std::string());
}

}  // namespace Tarnwick::Pellaro::UI
