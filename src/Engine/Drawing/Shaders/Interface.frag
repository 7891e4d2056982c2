in vec3 place;
in vec2 at;
in vec4 tone;
out vec4 result;

#ifdef CUT
uniform vec4 _View, _ViewEdge;
#endif
#ifdef TEXTURED
uniform sampler2D _MainTex;
#endif
#ifdef MASKED
uniform sampler2D _AlphaMap;
uniform vec4 _ClipRange, _ClipArgs;
#endif

void main() {
    vec4 base = vec4(tone.rgb * tone.a, tone.a);
#ifdef TEXTURED
    base *= texture(_MainTex, at);
#endif
#ifdef MASKED
    base *= texture(_AlphaMap, (at - _ClipRange.xy) * _ClipArgs.xy).r;
#endif
#ifdef CUT
    vec2 inside = (1.0 - abs(place.xy * _View.zw + _View.xy)) * _ViewEdge.xy;
    base *= clamp(min(inside.x, inside.y), 0.0, 1.0);
#endif
    result = base;
}
