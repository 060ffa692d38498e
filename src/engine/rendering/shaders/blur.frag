in vec2 v_at;
uniform sampler2D u_picture;
uniform vec2 u_step;
out vec4 o_colour;

void main()
{
    vec4 sum = vec4(0.0);
    float weight = 0.0;
    for (int i = -6; i <= 6; i++)
    {
        float w = exp(-float(i * i) / 14.0);
        sum += texture(u_picture, v_at + u_step * float(i)) * w;
        weight += w;
    }
    o_colour = sum / weight;
}
