// Light, sky, haze and tone: shared by everything that is drawn. Colours are stored as the screen shows them: squared when
// read, and the tone curve makes them so again. That spares an sRGB target and a last pass.
uniform vec3 u_eye;
uniform vec3 u_sun;
uniform vec3 u_sunlight;

const vec3 SKYLIGHT = vec3(0.47, 0.59, 0.78);
const vec3 GROUNDLIGHT = vec3(0.36, 0.35, 0.25);

// Light from the sky above and the lawn below, and a little that bright surroundings throw at sides turned from the sun.
vec3 ambient(vec3 n)
{
    return mix(GROUNDLIGHT, SKYLIGHT, n.y * 0.5 + 0.5) + vec3(0.34, 0.32, 0.27) * max(-dot(n.xz, u_sun.xz), 0.0);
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
    float clear = exp(-max(length(place.xz) - 50.0, 0.0) * 0.0032);
    vec3 way = normalize(place - u_eye);
    return vec4(sky(vec3(way.x, 0.03, way.z)) * (1.0 - clear), clear);
}

vec3 tone(vec3 c) { return sqrt(c * (1.0 + c * 0.14) / (1.0 + c * 0.82)); }
