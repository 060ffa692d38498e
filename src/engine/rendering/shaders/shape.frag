// What is chosen, as a shape; how far it glows tells how strong its rim is.
uniform float u_strength;
out vec4 o_colour;

void main() { o_colour = vec4(u_strength); }
