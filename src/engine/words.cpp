/*
 * Registers the animation and audio components in the shared Vocabulary, then has the graphics and
 * canvas layers add their own words.
 */
#include "engine/words.h"

#include "engine/animation/animation.h"
#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/canvas/words.h"
#include "engine/graphics/words.h"
#include "engine/templates/vocabulary.h"

namespace Engine {

void AddEngineWords()
{
    Vocabulary::Known().Add<Animation, Animator, AudioSource, AudioListener>();
    AddGraphicsWords();
    AddCanvasWords();
}

}  // namespace Engine
