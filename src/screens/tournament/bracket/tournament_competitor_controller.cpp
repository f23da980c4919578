/*
 * Switches one side of a match between a filled and an empty look. Setup stores the competitor,
 * while SetEmpty only hides it, so a later reveal can still show the same one. A search empties
 * the side, waits for a random time and ends by starting the reveal. Show resets the background
 * and the overlay, so SetDefeated has to come after it.
 */
#include "screens/tournament/bracket/tournament_competitor_controller.h"

#include "engine/flows/waits.h"
#include "screens/common/texts.h"

namespace Tarnwick::Pellaro::UI {

void TournamentCompetitorController::Setup(Tournament::Competitor competitor)
{
    competitor_ = std::move(competitor);
    _animation->Play();
    Show(competitor_ != nullptr);
}

void TournamentCompetitorController::SetEmpty() { Show(false); }

// May be called with false while competitor_ is set, as during a search. With true, competitor_
// must not be null, because its data is read without a further check.
void TournamentCompetitorController::Show(bool isSomebody)
{
    for (auto* shown : {&_avatarImage->GetObject(), &_nickText->GetObject(), &_levelText->GetObject()}) shown->SetActive(isSomebody);
    _emptyTextObject->SetActive(!isSomebody);
    _defeatedOverlayObject->SetActive(false);
    _bgImage->SetSprite(isSomebody && competitor_->IsPlayer ? _playerBg : _regularBg);
    if (!isSomebody) return;
    _group->SetAlpha(1);
    _avatarImage->Take("Face", data_->GetPlayerIcon(competitor_->AvatarIndex()));
    _nickText->SetTextDirectly(competitor_->Nick());
    _levelText->SetText("<size=75%>LVL.</size>{0}", LevelText(competitor_->PlayerData.Level()));
}

void TournamentCompetitorController::SetDefeated()
{
    _group->SetAlpha(_defeatedAlpha);
    _bgImage->SetSprite(_defeatedBg);
    _defeatedOverlayObject->SetActive(true);
}

void TournamentCompetitorController::PlayRevealAnimation()
{
    Show(true);
    // Nobody waits for the reveal, so PlaySearchAnimation is over when it starts, not when it
    // ends.
    Reveal().Forget();
}

Engine::Task<> TournamentCompetitorController::Reveal()
{
    co_await Engine::PlayToEnd(_animation, _revealAnimation);
    if (competitor_->IsPlayer) _animation->Play(_playerIdleAnimation);
}

Engine::Task<> TournamentCompetitorController::PlaySearchAnimation()
{
    SetEmpty();
    _animation->Play(_searchAnimation);
    co_await Engine::Delay(_searchDuration.GetRandom());
    PlayRevealAnimation();
}

void TournamentCompetitorController::SetRandomSearchAvatar()
{
    if (_searchAvatars.empty()) return;
    // SetEmpty has switched the picture off for the search, so a face would stay hidden without
    // this.
    _avatarImage->GetObject().SetActive(true);
    auto chosen = Engine::Random::Current().Below(0, static_cast<int>(_searchAvatars.size()));
    _avatarImage->Take("Face", _searchAvatars[static_cast<std::size_t>(chosen)]);
}

}  // namespace Tarnwick::Pellaro::UI
