#pragma once
#include "engine/templates/instantiate.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

inline Engine::Task<> ShowAndDestroy(Engine::Handle<VfxEffect> effect)
{
    co_await effect->ShowAsync();
    if (effect) effect->GetObject().Destroy();
}

// Shows a copy of the effect, which goes when it is over.
inline void ShowOnce(const VfxEffect& effect, Engine::Object& parent, Engine::Vector3 position)
{
    auto& copy = Engine::Instantiate(effect, &parent);
    copy.SetPosition(position).SetActive(true);
    ShowAndDestroy(copy).Forget();
}

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
