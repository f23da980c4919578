/*
 * Runs Dear ImGui on the engine's own input, shader and buffers. Draw hands the input to ImGui,
 * lets the caller's content describe the windows and passes the resulting triangles to Paint. The
 * context is made current before each use, since ImGui works on one global context.
 */
#include "engine/graphics/immediate_gui.h"

#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/render_target.h"
#include "engine/log/guard.h"
#include "engine/time/clock.h"
#include "engine/window/input.h"
#include "engine/window/screen.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <imgui.h>

namespace Engine {

namespace {

// ImGui counts pixels from the top left, with y downwards, and clip space has y upwards: y = 0
// becomes 1 and y = screen.y becomes -1. The unchanged position goes along for clipping.
constexpr auto guiVertices = R"(
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 picturePoint;
layout(location = 2) in vec4 color;
uniform vec2 screen;
out vec2 place;
out vec2 point;
out vec4 tint;
void main()
{
    place = position;
    point = picturePoint;
    tint = color;
    gl_Position = vec4(position.x / screen.x * 2.0 - 1.0, 1.0 - position.y / screen.y * 2.0, 0, 1);
})";

// Clips in the shader: `visible` is in the same pixels as `place`, so no flipped scissor rectangle
// is needed.
constexpr auto guiColors = R"(
in vec2 place;
in vec2 point;
in vec4 tint;
uniform vec4 visible;  // left, top, right, bottom
uniform sampler2D glyphs;
out vec4 pixel;
void main()
{
    if (any(lessThan(place, visible.xy)) || any(greaterThan(place, visible.zw))) discard;
    pixel = texture(glyphs, point) * tint;
})";

std::unique_ptr<ImGuiContext, void (*)(ImGuiContext*)> MakeContext()
{
    IMGUI_CHECKVERSION();
    auto* context = ImGui::CreateContext();
    // DrawGlyphs runs next in the constructor and reads the fonts of the current context.
    ImGui::SetCurrentContext(context);
    ImGui::GetIO().IniFilename = nullptr;  // it leaves no files behind
    ImGui::GetIO().LogFilename = nullptr;
    return {context, &ImGui::DestroyContext};
}

Picture DrawGlyphs()
{
    unsigned char* pixels = nullptr;
    int width = 0, height = 0;
    ImGui::GetIO().Fonts->GetTexDataAsRGBA32(&pixels, &width, &height);
    Picture picture(width, height);
    // The pixels belong to ImGui's font atlas, so they are copied and not freed here.
    std::memcpy(picture.pixels.data(), pixels, picture.pixels.size() * sizeof(Picture::Pixel));
    return picture;
}

// ImGui's keys and ours. The index that ImGui knows each one by is ours to choose.
constexpr std::array<std::pair<ImGuiKey, Key>, 9> keys{{{ImGuiKey_Backspace, Key::Backspace},
                                                        {ImGuiKey_Tab, Key::Tab},
                                                        {ImGuiKey_Enter, Key::Enter},
                                                        {ImGuiKey_Escape, Key::Back},
                                                        {ImGuiKey_Delete, Key::Delete},
                                                        {ImGuiKey_LeftArrow, Key::Left},
                                                        {ImGuiKey_RightArrow, Key::Right},
                                                        {ImGuiKey_Home, Key::Home},
                                                        {ImGuiKey_End, Key::End}}};

// KeyMap tells ImGui at which index of KeysDown to find each of its keys; here that is the
// position in `keys`. An entry is true just in the frames in which WentDown reports the key, and
// is overwritten in the next.
void ReadKeys(ImGuiIO& io)
{
    for (std::size_t i = 0; i < keys.size(); ++i) {
        io.KeyMap[keys[i].first] = static_cast<int>(i);
        io.KeysDown[i] = Input::Current().WentDown(keys[i].second);
    }
    for (auto& stroke : Input::Current().Strokes())
        if (!stroke.isUnfinished) io.AddInputCharactersUTF8(stroke.text.c_str());
}

void ReadInput(ImGuiIO& io)
{
    auto size = Screen::Current().Size();
    auto& input = Input::Current();
    io.DisplaySize = {size.x, size.y};
    // ImGui demands a time step above zero, which two frames at the same clock time would not
    // give.
    io.DeltaTime = std::max(Clock::Current().UnscaledDelta(), 1e-4f);
    // Input counts y from the bottom, ImGui from the top: on a screen 1242 high, 1200 becomes 42.
    io.MousePos = {input.Primary().position.x, size.y - input.Primary().position.y};
    io.MouseDown[0] = input.Primary().isHeld;
    io.MouseWheel = input.Wheel().y;
    // The tighter of both directions decides: 1242 x 2484 gives 2, 1242 x 1242 gives 1. Smaller
    // screens stay at 1, so that the text remains legible.
    io.FontGlobalScale = std::max(1.0f, std::min(size.x / 621, size.y / 1242));  // equally large to the eye on denser screens
    ReadKeys(io);
}

}  // namespace

// The order of the members matters: the context has to exist before DrawGlyphs asks it for the
// fonts.
ImmediateGui::ImmediateGui()
    : context_(MakeContext()),
      glyphs_(DrawGlyphs()),
      shader_("immediate gui", guiVertices, guiColors),
      buffer_({VertexInput::Float2, VertexInput::Float2, VertexInput::Color})
{
}

void ImmediateGui::Draw(const std::function<void()>& content)
{
    ImGui::SetCurrentContext(context_.get());
    // Before NewFrame, which evaluates the input for the whole frame.
    ReadInput(ImGui::GetIO());
    ImGui::NewFrame();
    Guarded(content);
    ImGui::Render();
    Paint(*ImGui::GetDrawData());
}

void ImmediateGui::Paint(const ImDrawData& data)
{
    auto size = Screen::Current().Size();
    RenderTarget::BindWindow(static_cast<int>(size.x), static_cast<int>(size.y));
    DrawState{.blend = Blend::Over}.Apply();
    shader_.Use();
    shader_.Set("glyphs", 0);
    shader_.Set("screen", size);
    // One texture serves all commands: ImGui fills plain areas from a white spot in its font
    // atlas.
    glyphs_.Bind(0);
    for (int i = 0; i < data.CmdListsCount; ++i) {
        auto& list = *data.CmdLists[i];
        // Converts ImGui's own index type to the 32 bits that the buffer takes.
        std::vector<std::uint32_t> indices(list.IdxBuffer.begin(), list.IdxBuffer.end());
        buffer_.SetVertices(std::span<const ImDrawVert>(list.VtxBuffer.Data, static_cast<std::size_t>(list.VtxBuffer.Size)));
        buffer_.SetIndices(indices);
        // In ImGui's order, since later commands cover earlier ones. Each has its own clipping
        // rectangle and its range within the list's indices.
        for (auto& command : list.CmdBuffer) {
            shader_.Set("visible", Vector4(command.ClipRect.x, command.ClipRect.y, command.ClipRect.z, command.ClipRect.w));
            buffer_.Draw(static_cast<int>(command.IdxOffset), static_cast<int>(command.ElemCount));
        }
    }
}

}  // namespace Engine
