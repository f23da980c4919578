#include "presentation/ui/call_args.h"

#include "engine/log/guard.h"

#include <utility>

namespace Halvene::UI {

void UICallArgs::End()
{
    isOver_ = true;
    for (auto& listener : std::exchange(listeners_, {})) Engine::Guarded([&] { listener(isDone); });
}

}  // namespace Halvene::UI
