/*
 * Repeats one animation with changing faces until the component is disabled. An empty list ends
 * the loop at once, which also keeps the remainder below from dividing by zero.
 */
#include "screens/match/interstitials/avatars_shuffle_view.h"

#include "engine/values/random.h"

namespace Tarnwick::Pellaro::UI {

Engine::Task<> AvatarsShuffleView::Shuffle()
{
    while (!_avatars.empty()) {
        co_await Engine::PlayToEnd(_animation, _shuffleAnimation);
        _avatarOne->Take("Face", _avatars[lastIndex_]);
        // Wraps around the list: with 5 faces, index 3 and a draw of 4 give 7 % 5 = 2.
        lastIndex_ = (lastIndex_ + Engine::Random::Current().Below(0, static_cast<int>(_avatars.size()))) % _avatars.size();
        _avatarTwo->Take("Face", _avatars[lastIndex_]);
    }
}

}  // namespace Tarnwick::Pellaro::UI
