#include air.glsl

// One source for every kind of surface. Without a graphics card both sides of every "if" are computed, so each kind
// gets a small program of its own: PANE, FOLIAGE (QUICK: lit at the corners), MIXED, COVERED, WATER, MIRROR, RELIEF, and TAPS for the shadow.
in vec3 v_place;
in vec3 v_normal;
in vec3 v_at;
in vec4 v_tint;
in float v_weight;
in vec4 v_haze;
#ifdef SOLID
in vec3 v_lamplight;
#endif
#ifdef QUICK
in vec3 v_leaflight;
#endif
uniform sampler2DArray u_colours;
uniform sampler2DArray u_reliefs;
uniform sampler2D u_cover;
uniform sampler2D u_mirror;
uniform float u_coverScale;
uniform vec4 u_colour;
uniform vec4 u_glow;
uniform vec2 u_screen;
uniform vec2 u_second; // layer, repetitions for one of the first texture
uniform float u_gloss;
uniform float u_shown;
uniform float u_sharper;
out vec4 o_colour;

// Ground beside walls and under crowns sees less of the sky: a blurred picture of everything from above.
// Walls have theirs in the vertices.
float openSky()
{
#ifdef COVERED
    vec2 at = v_place.xz * u_coverScale + 0.5;
    return 1.0 - 0.72 * texture(u_cover, at).r * (1.0 - beyond(at));
#else
    return 1.0;
#endif
}

#ifdef WATER

void main()
{
    vec3 way = normalize(v_place - u_eye);
    vec2 ripple = texture(u_reliefs, vec3(v_place.xz * 0.13, v_at.z)).rg + texture(u_reliefs, vec3(v_place.zx * 0.31, v_at.z)).rg - 1.0;
    vec3 n = normalize(vec3(ripple.x, 42.0, ripple.y));
    vec3 back = reflect(way, n);
    back.y = abs(back.y);
    float edge = 1.0 - max(dot(-way, n), 0.0);
    float shine = 0.16 + 0.78 * edge * edge * edge;
    vec3 seen = sky(back);
  #ifdef MIRROR
    vec4 mirrored = texture(u_mirror, gl_FragCoord.xy / u_screen + n.xz * vec2(0.25, 0.5));
    seen = mix(seen, mirrored.rgb * mirrored.rgb * 1.5, mirrored.a);
  #endif
    vec3 c = mix(vec3(0.085, 0.145, 0.120) * (0.55 + 0.6 * sunlight(v_place, n)), seen, shine);
    o_colour = vec4(tone(c * v_haze.a + v_haze.rgb), smoothstep(0.0, 0.55, v_tint.a) * 0.94);
}

#else

void main()
{
    vec3 n = normalize(v_normal);
    vec4 texel = texture(u_colours, v_at, u_sharper);
  #ifdef FOLIAGE
    // What gives way loses its leaves in a fine pattern; u_shown is 1 for all others.
    float cover = clamp((texel.a - 0.42) / max(fwidth(texel.a), 0.01) + 0.5, 0.0, 1.0);
    // A card seen from its edge would show as a streak.
    vec3 face = cross(dFdx(v_place), dFdy(v_place));
    vec3 far = v_place - u_eye;
    float slant = dot(face, far);
    if (slant * slant < 0.05 * dot(face, face) * dot(far, far)) discard;
    if (cover < CLEAR || fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584)))) > u_shown) discard;
  #endif
  #ifdef MIXED
    // The edge between the two follows the lighter spots of the second.
    vec3 second = texture(u_colours, vec3(v_at.xy * u_second.y, u_second.x)).rgb;
    texel.rgb = mix(texel.rgb, second, smoothstep(0.35, 0.65, v_weight + (second.r - 0.5) * 0.5));
  #endif
    vec3 colour = texel.rgb * v_tint.rgb * u_colour.rgb;
    colour *= colour;

  #ifdef FOLIAGE
    #ifdef QUICK
    vec3 c = colour * v_leaflight;
    #else
    vec3 c = colour * leaflight(v_place, n, v_tint.a);
    #endif
    float opacity = cover;
  #else
    vec3 face = n;
    #ifdef RELIEF
    vec2 slope = texture(u_reliefs, v_at).rg * 2.0 - 1.0;
    vec3 along = abs(n.y) > 0.99 ? vec3(1.0, 0.0, 0.0) : normalize(vec3(n.z, 0.0, -n.x));
    n = normalize(n + along * slope.x + cross(n, along) * slope.y);
    #endif
    float lit = max(dot(n, u_sun), 0.0) * min(max(dot(face, u_sun) * 8.0, 0.0), 1.0) * sunlight(v_place, face);
    vec3 c = colour * (u_sunlight * lit + ambient(n) * openSky() * v_tint.a);
    #ifdef SOLID
    c += colour * v_lamplight;
    #endif
    #ifdef PANE
    vec3 way = normalize(v_place - u_eye);
    vec3 back = reflect(way, n);
    float edge = 1.0 - max(dot(-way, n), 0.0);
    c = mix(c, sky(back) * (back.y > 0.0 ? 0.8 : 0.3), u_gloss * (0.25 + 0.75 * edge * edge * edge));
    #endif
    float opacity = u_colour.a;
  #endif
    o_colour = vec4(mix(tone(c * v_haze.a + v_haze.rgb), u_glow.rgb, u_glow.a), opacity);
}

#endif
