in vec3 place;
in vec2 at;
in vec4 tone;
out vec4 result;

uniform vec4 _Color, _TintColor;
uniform float _GlobalAlpha, _Haze, _Mist;

#ifdef TEXTURED
uniform sampler2D _MainTex;
#endif
#ifdef MASKED
uniform sampler2D _AlphaMap;
#endif

void main() {
    vec4 base = tone * _Color * _TintColor;
    // Mist lies in the valleys, up to its height.
    float haze = _Mist > 0.0 ? mix(0.92, _Haze, clamp(place.y / _Mist, 0.0, 1.0)) : _Haze;
    base.rgb = mix(base.rgb, fogColour.rgb, haze * fogColour.a);
    base.a *= _GlobalAlpha;
    base.rgb *= base.a;
#ifdef TEXTURED
    base *= texture(_MainTex, at);
#endif
#ifdef MASKED
    base *= texture(_AlphaMap, at).r;
#endif
#ifdef GLOWS
    base.a = 0.0;
#endif
    result = base;
}
