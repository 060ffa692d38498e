uniform mat4 u_camera;
uniform mat4 u_place;
uniform vec2 u_size;
out vec2 v_at;

void main()
{
    // Two triangles; the picture's first row is its highest.
    v_at = vec2(gl_VertexID == 1 || gl_VertexID == 2 || gl_VertexID == 4 ? 1.0 : 0.0, gl_VertexID == 2 || gl_VertexID == 4 || gl_VertexID == 5 ? 0.0 : 1.0);
    gl_Position = u_camera * u_place * vec4((v_at - 0.5) * vec2(1.0, -1.0) * u_size, 0.0, 1.0);
    gl_Position.z -= 0.0006 * gl_Position.w;
}
