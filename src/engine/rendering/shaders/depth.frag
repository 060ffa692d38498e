// Depth as the sun sees it; from above also how high a thing stands. Leaves let light through where their texture does.
in vec3 v_place;
in vec3 v_at;
uniform sampler2DArray u_colours;
out vec4 o_colour;

void main()
{
#ifdef FOLIAGE
    if (texture(u_colours, v_at).a < 0.42) discard;
#endif
    o_colour = vec4(smoothstep(0.1, 0.9, v_place.y));
}
