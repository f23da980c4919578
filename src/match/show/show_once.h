#pragma once
#include "engine/flows/waits.h"
#include "engine/templates/instantiate.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::Ingame {

// Destroy an object as soon as what it shows is over, or after some seconds of real time.
inline Engine::Task<> DestroyAfter(Engine::Task<> shown, Engine::Handle<Engine::Object> object)
{
    co_await shown;
    if (object) object->Destroy();
}
inline Engine::Task<> DestroyAfter(double seconds, Engine::Handle<Engine::Object> object)
{
    co_await Engine::Delay(seconds);
    if (object) object->Destroy();
}

// Shows a copy of the effect, which is destroyed when it is over.
inline void ShowOnce(const VfxEffect& effect, Engine::Object& parent, Engine::Vector3 position)
{
    auto& copy = Engine::Instantiate(effect, &parent);
    copy.SetPosition(position).SetActive(true);
    DestroyAfter(copy.ShowAsync(), copy.GetObject()).Forget();
}

}  // namespace Tarnwick::Pellaro::Ingame
