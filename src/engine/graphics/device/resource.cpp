#include "engine/graphics/device/resource.h"

#include <epoxy/gl.h>

namespace Engine {

void DeleteTexture(unsigned name) { glDeleteTextures(1, &name); }
void DeleteBuffer(unsigned name) { glDeleteBuffers(1, &name); }
void DeleteVertexArray(unsigned name) { glDeleteVertexArrays(1, &name); }
void DeleteFramebuffer(unsigned name) { glDeleteFramebuffers(1, &name); }
void DeleteRenderbuffer(unsigned name) { glDeleteRenderbuffers(1, &name); }
void DeleteProgram(unsigned name) { glDeleteProgram(name); }

}  // namespace Engine
