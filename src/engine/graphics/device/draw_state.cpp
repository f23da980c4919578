/*
 * Sets the OpenGL state for drawing and clears the bound target.
 */
#include "engine/graphics/device/draw_state.h"

#include <epoxy/gl.h>

namespace Engine {

namespace {
void Switch(GLenum what, bool on) { on ? glEnable(what) : glDisable(what); }
}  // namespace

void DrawState::Apply() const
{
    // With Over, a source alpha of 0.5 on a target alpha of 0.5 gives 0.5 + 0.5 * 0.5 = 0.75.
    Switch(GL_BLEND, blend != Blend::None);
    // The target's alpha accumulates, so that a picture made of transparent parts is correct.
    if (blend != Blend::None)
        glBlendFuncSeparate(blend == Blend::Premultiplied ? GL_ONE : GL_SRC_ALPHA, blend == Blend::Add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA,
                            GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // OpenGL writes no depth while the test is off, so writing alone also turns it on, with
    // GL_ALWAYS.
    Switch(GL_DEPTH_TEST, testsDepth || writesDepth);
    glDepthFunc(testsDepth ? GL_LEQUAL : GL_ALWAYS);
    glDepthMask(writesDepth);
    Switch(GL_CULL_FACE, faces != Faces::Both);
    glCullFace(faces == Faces::Front ? GL_BACK : GL_FRONT);
}

void SetDrawnArea(Vector2 size) { glViewport(0, 0, static_cast<int>(size.x), static_cast<int>(size.y)); }

void Clear(Color color)
{
    // glClear obeys the depth mask, which an earlier Apply may have turned off.
    glDepthMask(GL_TRUE);
    glClearColor(color.r, color.g, color.b, color.a);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

}  // namespace Engine
