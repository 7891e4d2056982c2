in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform vec4 amount;  // what each effect needs

void main() {
#if defined(GREY) || defined(SEPIA)
    vec3 seen = texture(picture, at).rgb;
    vec3 grey = vec3(dot(seen, vec3(0.3, 0.59, 0.11)));
#ifdef SEPIA
    grey *= vec3(1.1, 0.92, 0.7);
#endif
    result = vec4(mix(seen, grey, amount.x), 1.0);
#elif defined(RADIAL)
    vec2 step_ = (amount.xy - at) * amount.z * 0.1;
    vec3 sum = vec3(0);
    for (int i = 0; i < 8; i++) sum += texture(picture, at + step_ * float(i)).rgb;
    result = vec4(sum / 8.0, 1.0);
#elif defined(BLUR)
    vec3 sum = texture(picture, at).rgb * 0.294;
    sum += (texture(picture, at + amount.xy * 1.4).rgb + texture(picture, at - amount.xy * 1.4).rgb) * 0.237;
    sum += (texture(picture, at + amount.xy * 3.3).rgb + texture(picture, at - amount.xy * 3.3).rgb) * 0.116;
    result = vec4(sum, 1.0);
#else
    result = vec4(texture(picture, at).rgb, 1.0);
#endif
}
