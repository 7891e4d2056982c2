in vec2 at;
out vec4 result;
uniform sampler2D picture;
#ifdef FOCUS
uniform sampler2D depths;
#endif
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
    vec2 step_ = (amount.xy - at) * amount.z * 0.045;
    vec3 sum = vec3(0);
    for (int i = 0; i < 8; i++) sum += texture(picture, at + step_ * float(i)).rgb;
    result = vec4(sum / 8.0, 1.0);
#elif defined(BLUR)
    result = texture(picture, at) * 0.294 + (texture(picture, at + amount.xy * 1.4) + texture(picture, at - amount.xy * 1.4)) * 0.237
        + (texture(picture, at + amount.xy * 3.3) + texture(picture, at - amount.xy * 3.3)) * 0.116;
#elif defined(EDGES)
    // The brightness at the four corners of a pixel tells which way an edge runs; the pixel is mixed with what lies along it.
    const vec3 bright = vec3(0.3, 0.59, 0.11);
    vec2 corner = amount.xy * 0.5, other = vec2(corner.x, -corner.y);
    float rising = dot(texture(picture, at + corner).rgb - texture(picture, at - corner).rgb, bright);
    float falling = dot(texture(picture, at + other).rgb - texture(picture, at - other).rgb, bright);
    vec2 along = vec2(falling - rising, falling + rising);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.04), -2.6, 2.6) * 0.4 * amount.xy;
    result = (texture(picture, at + along) + texture(picture, at - along)) * 0.5;
#elif defined(BRIGHT)
    result = vec4(max(texture(picture, at).rgb - amount.x, 0.0) * amount.y, 0.0);
#elif defined(FOCUS)
    float away = abs(amount.x - texelFetch(depths, ivec2(at * vec2(textureSize(depths, 0))), 0).r * amount.y);
    result = vec4(texture(picture, at).rgb, 1.0) * min(away * amount.z, 1.0);
#elif defined(VIGNETTE)
    result = vec4(0.0, 0.0, 0.0, amount.x * smoothstep(0.3, 0.75, length(at - 0.5)));
#else
    result = texture(picture, at);
#endif
}
