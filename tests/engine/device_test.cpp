/*
 * Draws through the device layer into a small offscreen target and checks the pixels after a round
 * trip through a PNG file. Vertices, indices, copies, a texture and a shader all take part, so a
 * mistake in any of them changes the colors or the columns. The second test provokes errors in a
 * shader and in picture data.
 */
#include "engine/files/files.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/device/shader.h"
#include "engine/graphics/device/vertex_buffer.h"
#include "tests/support/drawing.h"

using namespace Engine;

namespace {

// The locations follow the order of the inputs given to the vertex buffer: those of a vertex
// first, then those of a copy.
constexpr auto vertexPart = R"(
layout(location = 0) in vec2 position;
layout(location = 1) in vec4 color;
layout(location = 2) in float shift;
out vec4 vertexColor;
void main() { vertexColor = color; gl_Position = vec4(position + vec2(shift, 0), 0, 1); })";
// The height 0.75 is the middle of the upper half of the texture, which is row 1 of its two rows.
constexpr auto fragmentPart = R"(
in vec4 vertexColor;
out vec4 pixel;
uniform sampler2D picture;
void main() { pixel = vertexColor * texture(picture, vec2(0.5, 0.75)); })";

struct Vertex {
    Vector2 position;
    std::uint32_t color;
};

struct DeviceTest : DrawingTest {};

TEST_F(DeviceTest, DrawsCopiesOfTexturedTrianglesIntoATargetThatIsReadAndSaved)
{
    RenderTarget target(8, 4);
    target.Bind();
    Clear({0, 0, 1, 1});

    Picture twoRows(1, 2, {0, 0, 0, 255});
    twoRows.At(0, 1) = {255, 128, 255, 255};
    Texture texture(twoRows, TextureFilter::Sharp);
    texture.Bind(0);
    VertexBuffer buffer({VertexInput::Float2, VertexInput::Color}, {VertexInput::Float});
    // A quarter of the width and half of the height: 2 by 2 pixels of the 8 by 4.
    const Vertex corners[] = {{{-1, -1}, 0xff00ffff}, {{-0.5f, -1}, 0xff00ffff}, {{-1, 0}, 0xff00ffff}, {{-0.5f, 0}, 0xff00ffff}};
    const std::uint32_t indices[] = {0, 1, 2, 2, 1, 3};
    const float shifts[] = {9, 0, 1};
    buffer.SetVertices<Vertex>(corners);
    buffer.SetIndices(indices);
    buffer.SetCopies<float>(shifts);
    Shader shader("test", vertexPart, fragmentPart);
    shader.Use();
    DrawState{}.Apply();
    // Six indices, starting with copy 1 and drawing 2 copies. So the shift 9 is skipped, and the
    // shifts 0 and 1 fill columns 0 to 1 and 4 to 5.
    buffer.DrawCopies(0, 6, 1, 2);

    TemporaryFolder pictures;
    SavePng(pictures.path / "out.png", target.Read());
    auto picture = DecodePicture(*ReadFile(pictures.path / "out.png"));
    ASSERT_EQ(picture.width, 8);
    // Yellow times the texel: 255 stays, 255 times 128/255 gives 128, and blue is lost to 0.
    Picture::Pixel drawn{255, 128, 0, 255}, untouched{0, 0, 255, 255};
    for (int x = 0; x < 8; ++x) {
        // Row 0 lies at y = -1, where the quad begins; row 3 is beyond its upper edge at 0.
        EXPECT_EQ(picture.At(x, 0), x % 4 < 2 ? drawn : untouched) << x;
        EXPECT_EQ(picture.At(x, 3), untouched) << x;
    }
}

TEST_F(DeviceTest, ReportsErrorsInShaders)
{
    try {
        Shader("broken", vertexPart, "void main() { nonsense; }");
        // Reached only if the broken shader was accepted.
        FAIL();
    } catch (const std::logic_error& error) {
        EXPECT_THAT(error.what(), testing::HasSubstr("broken"));
        EXPECT_THAT(error.what(), testing::HasSubstr("nonsense"));
    }
    EXPECT_THROW(DecodePicture("no picture"), std::runtime_error);
}

}  // namespace
