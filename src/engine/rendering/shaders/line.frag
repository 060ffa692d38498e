in float v_side;
uniform float u_width;
uniform vec4 u_colour;
out vec4 o_colour;

void main() { o_colour = vec4(u_colour.rgb, u_colour.a * clamp(u_width * 0.5 + 0.5 - abs(v_side), 0.0, 1.0)); }
