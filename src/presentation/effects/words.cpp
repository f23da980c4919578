/*
 * Registers Effect with the templates' vocabulary and the data types of the effectors as kinds of
 * EffectorData.
 */
#include "engine/description/classes.h"
#include "engine/templates/vocabulary.h"
#include "presentation/effects/effect.h"
#include "presentation/effects/effectors/alpha_effector.h"
#include "presentation/effects/effectors/starting_effectors.h"
#include "presentation/effects/effectors/transform_effectors.h"

namespace Halvene {

using namespace Effects;

namespace {
// The fold over the comma registers the types one by one, in the order given.
template <class... Records> void AddEffectors() { (Engine::Classes::Known().Add<Records>().template As<EffectorData>(), ...); }
}  // namespace

void AddPresentationEffectsWords()
{
    Engine::Vocabulary::Known().Add<Effect>();
    AddEffectors<AlphaEffectorData, ScaleEffectorData, RotateEffectorData, SlideEffectorData, ShakeEffectorData, PlaySoundEffectorData,
                 PlayParticleEffectorData>();
}

}  // namespace Halvene
