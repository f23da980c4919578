/*
 * Gives the OpenGL delete calls one common signature, so that each can be a template argument of
 * GraphicsName, whose destructor calls it only while a context is current.
 */
#include "engine/graphics/device/resource.h"

#include <SDL2/SDL_video.h>
#include <epoxy/gl.h>

namespace Engine {

bool HasDrawingContext() { return SDL_GL_GetCurrentContext() != nullptr; }
void DeleteTexture(unsigned name) { glDeleteTextures(1, &name); }
void DeleteSampler(unsigned name) { glDeleteSamplers(1, &name); }
void DeleteBuffer(unsigned name) { glDeleteBuffers(1, &name); }
void DeleteVertexArray(unsigned name) { glDeleteVertexArrays(1, &name); }
void DeleteFramebuffer(unsigned name) { glDeleteFramebuffers(1, &name); }
void DeleteRenderbuffer(unsigned name) { glDeleteRenderbuffers(1, &name); }
void DeleteProgram(unsigned name) { glDeleteProgram(name); }

}  // namespace Engine
