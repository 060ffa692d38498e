in vec2 v_at;
uniform sampler2D u_picture;
uniform float u_opacity;
out vec4 o_colour;

void main() { o_colour = texture(u_picture, v_at) * u_opacity; }
