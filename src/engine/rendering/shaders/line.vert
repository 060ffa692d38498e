// Two triangles a line, as wide in pixels near and far: each corner is moved sideways on the screen.
uniform mat4 u_camera;
uniform vec3 u_from;
uniform vec3 u_to;
uniform vec2 u_screen;
uniform float u_width;
out float v_side;

void main()
{
    bool atEnd = gl_VertexID == 2 || gl_VertexID == 4 || gl_VertexID == 5;
    float side = gl_VertexID == 1 || gl_VertexID == 2 || gl_VertexID == 4 ? 1.0 : -1.0;
    vec4 from = u_camera * vec4(u_from, 1.0);
    vec4 to = u_camera * vec4(u_to, 1.0);
    // An end behind the camera has no place on the screen: the line begins just before it.
    const float near = 0.05;
    if (from.w < near) from = mix(from, to, clamp((near - from.w) / (to.w - from.w), 0.0, 1.0));
    if (to.w < near) to = mix(to, from, clamp((near - to.w) / (from.w - to.w), 0.0, 1.0));
    vec2 way = normalize((to.xy / to.w - from.xy / from.w) * u_screen + vec2(1e-6, 0.0));
    vec4 here = atEnd ? to : from;
    v_side = side * (u_width * 0.5 + 1.0);
    here.xy += vec2(-way.y, way.x) * v_side * 2.0 / u_screen * here.w;
    here.z -= 0.0004 * here.w;
    gl_Position = here;
}
