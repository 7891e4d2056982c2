in vec3 place;
in vec2 at;
in vec4 tone;
out vec4 result;

uniform vec4 _Tint, _Top, _Middle, _Horizon, _SunColour, _SunPlace;
uniform float _SunSize, _SunGlow, _Haze;

// Nearly a sine, at a fraction of its cost in software.
vec3 wave(vec3 angle) {
    vec3 x = fract(angle * 0.159155) * 2.0 - 1.0;
    return 4.0 * x * (abs(x) - 1.0);
}

void main() {
    vec3 ray = normalize(place - eye.xyz);
    vec3 seen = mix(_Horizon.rgb, _Middle.rgb, smoothstep(0.04, 0.34, ray.y));
    seen = mix(seen, _Top.rgb, smoothstep(0.24, 0.7, ray.y));
    float away = length(ray - normalize(_SunPlace.xyz));
    seen += _SunColour.rgb * (_SunColour.a * 0.28 / (1.0 + away * away * 12.0));
    // A near sun shines over its edge. Bloom would do that to the whole picture, for half as much again as a frame costs.
    float near = _SunSize * _SunSize / max(away * away, _SunSize * _SunSize);
    seen += _SunColour.rgb * (_SunGlow * near * near);
    seen = mix(_SunColour.rgb, seen, smoothstep(_SunSize - 0.001, _SunSize + 0.001, away));
    // Long thin clouds in the light of the horizon: layers by height, each cut into lengths of its own. Haze hides them, and so do caves.
    float height = ray.y * 21.0 + ray.x * ray.z * 0.9, layer = floor(height), across = fract(height) * 2.0 - 1.0;
    vec3 waves = wave(vec3(ray.x * 5.3, ray.z * 4.1, (ray.x - ray.z) * 23.0) + layer * vec3(2.4, 5.1, 1.0));
    float thick = waves.x * waves.y - 0.33 + 0.07 * waves.z;
    float cloud = smoothstep(0.0, 0.06, thick - across * across) * step(3.0, layer) * (1.0 - smoothstep(0.2, 0.6, ray.y));
    seen = mix(seen, _Horizon.rgb * (1.04 - 0.08 * across) + 0.05, cloud * 0.6 * (1.0 - _Haze));
    result = vec4(seen * _Tint.rgb, 1.0);
}
