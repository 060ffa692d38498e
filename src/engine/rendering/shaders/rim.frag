// A rim around what is chosen: light inside, dark outside, so that it shows on every ground. What is hardly wider than the rim has none:
// slivers of a shape, and gaps in it, as behind a pipe.
in vec2 v_at;
uniform sampler2D u_picture;
uniform vec2 u_step;
out vec4 o_colour;

void main()
{
    float inside = step(0.004, texture(u_picture, v_at).r);
    float light = 0.0;
    float dark = 0.0;
    float shape[8];
    for (int i = 0; i < 8; i++)
    {
        float turn = float(i) * 0.7853982;
        vec2 way = vec2(cos(turn), sin(turn)) * u_step;
        float near = texture(u_picture, v_at + way * 2.0).r;
        float wide = texture(u_picture, v_at + way * 3.4).r;
        float deep = texture(u_picture, v_at + way * 5.0).r;
        light = max(light, min(near, wide));
        dark = max(dark, min(wide, deep));
        shape[i] = max(near, max(wide, deep));
    }
    float gap = max(min(shape[0], shape[4]), min(shape[2], shape[6]));
    float outside = (1.0 - inside) * (1.0 - step(0.05, gap));
    light *= outside;
    dark *= outside * (1.0 - light);
    o_colour = vec4(mix(vec3(0.12, 0.14, 0.10), vec3(1.0, 1.0, 0.47), step(dark, light)), max(light, dark * 0.75));
}
