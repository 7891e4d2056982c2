in vec3 place;
in vec2 at;
in vec4 tone;
out vec4 result;

uniform vec4 _Tint, _Top, _Middle, _Horizon, _SunColour, _SunPlace;
uniform float _SunSize;

void main() {
    vec3 ray = normalize(place - eye.xyz);
    vec3 seen = mix(_Horizon.rgb, _Middle.rgb, smoothstep(0.0, 0.22, ray.y));
    seen = mix(seen, _Top.rgb, smoothstep(0.12, 0.6, ray.y));
    float away = length(ray - normalize(_SunPlace.xyz));
    seen += _SunColour.rgb * (_SunColour.a * 0.28 / (1.0 + away * away * 12.0));
    seen = mix(_SunColour.rgb, seen, smoothstep(_SunSize - 0.001, _SunSize + 0.001, away));
    result = vec4(seen * _Tint.rgb, 1.0);
}
