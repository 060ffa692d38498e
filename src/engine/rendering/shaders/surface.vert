#include air.glsl

layout(location = 0) in vec3 a_place;
layout(location = 1) in vec4 a_normal;
layout(location = 2) in vec2 a_at;
layout(location = 3) in vec4 a_tint;
layout(location = 4) in float a_weight;
uniform mat4 u_camera;
uniform mat4 u_place;
uniform mat3 u_turn;
uniform vec3 u_texture; // layer, repetitions a metre, 1 when the places on the face follow from the vertices
out vec3 v_place;
out vec3 v_normal;
out vec3 v_at;
out vec4 v_tint;
out float v_weight;
out vec4 v_haze;
#ifdef SOLID
uniform vec4 u_lamp; // place and range
uniform vec3 u_lamplight;
out vec3 v_lamplight;
#endif
#ifdef QUICK
out vec3 v_leaflight;
#endif

void main()
{
    vec4 place = u_place * vec4(a_place, 1.0);
    vec3 n = normalize(u_turn * a_normal.xyz);
    vec2 at = a_at;
    if (u_texture.z > 0.5)
    {
        // Without the object's own place: the texture stays on a part that slides.
        vec3 p = mat3(u_place) * a_place;
        vec3 along = abs(n.y) > 0.99 ? vec3(1.0, 0.0, 0.0) : normalize(vec3(n.z, 0.0, -n.x));
        at = vec2(dot(p, along), dot(p, cross(n, along)));
    }
    v_place = place.xyz;
    v_normal = n;
    v_at = vec3(at * u_texture.y, u_texture.x);
    v_tint = a_tint;
    v_weight = a_weight;
    v_haze = haze(v_place);
#ifdef SOLID
    vec3 toLamp = u_lamp.xyz - v_place;
    float reach = max(1.0 - length(toLamp) / max(u_lamp.w, 0.01), 0.0);
    v_lamplight = u_lamplight * reach * max(dot(n, normalize(toLamp)), 0.0);
#endif
#ifdef QUICK
    v_leaflight = leaflight(v_place, n, a_tint.a);
#endif
    gl_Position = u_camera * place;
}
