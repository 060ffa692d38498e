// Behind everything, so that only what stays free is computed.
uniform mat4 u_back;
out vec3 v_far;

void main()
{
    vec2 corner = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
    vec4 far = u_back * vec4(corner, 1.0, 1.0);
    v_far = far.xyz / far.w;
    gl_Position = vec4(corner, 1.0, 1.0);
}
