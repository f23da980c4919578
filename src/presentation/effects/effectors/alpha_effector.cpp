/*
 * Fades an object by writing one animated field, which is looked up once when the effector is
 * created; without a matching component, the steps do nothing.
 */
#include "presentation/effects/effectors/alpha_effector.h"

#include "engine/canvas/canvas_group.h"
#include "engine/canvas/graphics/graphic.h"
#include "engine/graphics/flat/flat.h"
#include "engine/graphics/solids/solid.h"
#include "framework/log/log.h"

#include <glm/common.hpp>

namespace Halvene::Effects {

namespace {
std::optional<Engine::AnimatedField> FindAlpha(Engine::Object& object)
{
    // Tried first, so the group's alpha is used even if the object also draws something itself.
    if (object.Find<Engine::CanvasGroup>()) return Engine::AnimatedField(object, "CanvasGroup.alpha");
    Engine::Component* shown = object.Find<Engine::Graphic>();
    if (!shown) shown = object.Find<Engine::Flat>();
    if (!shown) shown = object.Find<Engine::Solid>();
    // Drops what precedes the last dot of the class name; without a dot, npos + 1 is 0 and the
    // whole name stays.
    if (shown) return Engine::AnimatedField(object, shown->GetClass().name.substr(shown->GetClass().name.rfind('.') + 1) + ".color.a");
    Log::Error("Can't find matching renderer in this effect's object!");
    return std::nullopt;
}
}  // namespace

std::unique_ptr<Effector> AlphaEffectorData::CreateEffector(Engine::Object& object, bool) const
{
    return std::make_unique<AlphaEffector>(*this, object);
}

AlphaEffector::AlphaEffector(const AlphaEffectorData& data, Engine::Object& object) : data_(data), alpha_(FindAlpha(object)) {}

void AlphaEffector::ProcessPlayForward(float value)
{
    // Clamped, so a curve that overshoots to 1.2 still gives EndAlpha.
    if (alpha_) alpha_->Write(Engine::Vector4(glm::mix(data_.StartAlpha, data_.EndAlpha, glm::clamp(value, 0.0f, 1.0f))));
}

}  // namespace Halvene::Effects
