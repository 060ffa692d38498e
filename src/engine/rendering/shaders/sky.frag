#include air.glsl

in vec3 v_far;
uniform sampler2DArray u_colours;
uniform float u_clouds;
out vec4 o_colour;

void main()
{
    vec3 way = normalize(v_far - u_eye);
    vec3 c = sky(way);
    if (way.y > 0.0 && u_clouds >= 0.0)
    {
        vec2 at = way.xz / (way.y + 0.18);
        // Two sizes that never meet again in the same way, or the sky would repeat.
        float cloud = texture(u_colours, vec3(at * 0.16 + 0.3, u_clouds)).a;
        cloud += 0.9 * texture(u_colours, vec3(at.yx * vec2(0.047, -0.047) + 0.62, u_clouds)).a - 0.45;
        // No brighter than 235 of 255, since white buttons lie over it; where a cloud is thick it is darker.
        vec3 white = mix(vec3(1.57, 1.55, 1.50), vec3(1.08, 1.13, 1.20), smoothstep(0.70, 1.10, cloud));
        cloud = smoothstep(0.56, 0.80, cloud) * smoothstep(0.02, 0.20, way.y);
        c = mix(c, white, cloud * 0.9);
    }
    o_colour = vec4(tone(c), 1.0);
}
