// Light, sky, haze and tone: shared by everything that is drawn. Colours are stored as the screen shows them: squared when
// read, and the tone curve makes them so again. That spares an sRGB target and a last pass.
uniform vec3 u_eye;
uniform vec3 u_sun;
uniform vec3 u_sunlight;
uniform vec3 u_skylight;
uniform vec3 u_groundlight;
uniform float u_haze;

// Light from the sky above and the lawn below, and a little that bright surroundings throw at sides turned from the sun.
vec3 ambient(vec3 n)
{
    return mix(u_groundlight, u_skylight, n.y * 0.5 + 0.5) + vec3(0.34, 0.32, 0.27) * max(-dot(n.xz, u_sun.xz), 0.0);
}

vec3 sky(vec3 way)
{
    float up = max(way.y, 0.0);
    vec3 c = mix(vec3(1.12, 1.38, 1.50), vec3(0.12, 0.42, 1.05), 1.0 - exp(-up * 3.6));
    float near = max(dot(way, u_sun), 0.0);
    float near4 = near * near * near * near;
    return c + vec3(0.42, 0.34, 0.20) * near4 * near4 * 0.6 + vec3(0.16, 0.13, 0.08) * near4;
}

// What the air adds (rgb) and what it lets through (a). It thickens with the distance from the middle of the scene, not
// from the camera: what stands there stays clear from afar.
vec4 haze(vec3 place)
{
    float clear = exp(-max(length(place.xz) - 50.0, 0.0) * u_haze);
    vec3 way = normalize(place - u_eye);
    return vec4(sky(vec3(way.x, 0.03, way.z)) * (1.0 - clear), clear);
}

vec3 tone(vec3 c) { return sqrt(c * (1.0 + c * 0.14) / (1.0 + c * 0.82)); }

#ifdef TAPS

uniform sampler2DShadow u_shadow;
uniform mat4 u_sunCamera;
uniform float u_soft;

// 1 outside a picture that covers only the middle of the scene: there its last row would go on for ever.
float beyond(vec2 at)
{
    vec2 off = abs(at - 0.5);
    return step(0.497, max(off.x, off.y));
}

// TAPS: how often the sun's depth picture is asked. Each answer is already the mean of four texels.
float sunlight(vec3 place, vec3 n)
{
#if TAPS == 0
    return 1.0;
#else
    vec3 s = (u_sunCamera * vec4(place + n * 0.06, 1.0)).xyz * 0.5 + 0.5;
  #if TAPS == 1
    return max(texture(u_shadow, s), beyond(s.xy));
  #else
    const vec2 around[8] = vec2[](vec2(-0.7, 0.3), vec2(0.3, 0.7), vec2(0.7, -0.3), vec2(-0.3, -0.7),
        vec2(-1.3, -0.8), vec2(-0.8, 1.3), vec2(1.3, 0.8), vec2(0.8, -1.3));
    float sum = 0.0;
    for (int i = 0; i < TAPS; i++) sum += texture(u_shadow, vec3(s.xy + around[i] * u_soft, s.z));
    return max(sum / float(TAPS), beyond(s.xy));
  #endif
#endif
}

// Light falls round the edge of a crown and a little through it.
vec3 leaflight(vec3 place, vec3 n, float openSky)
{
    return u_sunlight * max(dot(n, u_sun) * 0.75 + 0.25, 0.0) * sunlight(place, n) + ambient(n) * openSky;
}

#endif
