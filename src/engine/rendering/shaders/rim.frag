// A rim around what is chosen: light inside, dark outside, so that it shows on every ground.
in vec2 v_at;
uniform sampler2D u_picture;
uniform vec2 u_step;
out vec4 o_colour;

void main()
{
    float inside = step(0.004, texture(u_picture, v_at).r);
    float near = 0.0;
    float wide = 0.0;
    for (int i = 0; i < 8; i++)
    {
        float turn = float(i) * 0.7853982;
        vec2 way = vec2(cos(turn), sin(turn)) * u_step;
        near = max(near, texture(u_picture, v_at + way * 2.0).r);
        wide = max(wide, texture(u_picture, v_at + way * 3.4).r);
    }
    float light = near * (1.0 - inside);
    float dark = wide * (1.0 - inside) * (1.0 - near);
    o_colour = vec4(mix(vec3(0.12, 0.14, 0.10), vec3(1.0, 1.0, 0.47), step(dark, light)), max(light, dark * 0.75));
}
