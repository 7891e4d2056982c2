in vec3 place;
in vec2 at;
in vec4 tone;
out vec4 result;

uniform vec4 _Color, _TintColor;
uniform float _AddTint, _GlobalAlpha, _BaseLight;

#ifdef TEXTURED
uniform sampler2D _MainTex;
#endif
#ifdef MASKED
uniform sampler2D _AlphaMap;
#endif
#ifdef SHADOWED
in vec3 shadowPlace;
uniform sampler2DShadow shadowMap;
#endif
#ifdef PRESSED
uniform vec4 roundX, roundY, roundZ;  // undo the scale of the model
#endif
#ifdef RIMMED
uniform vec4 _RimColor;
uniform float _RimPower;
#endif
#ifdef PHASED
uniform vec4 _Glowcolor;
uniform float _TimeRate;
#endif
#ifdef GLOWING
uniform vec4 _GlowColor;
#endif
#ifdef SHINING
uniform vec4 _ShininessVal, _SpecPowerVal;
#ifdef SHINE_MAP
uniform sampler2D _SpecMap;
#endif
#endif
#ifdef BURNING
uniform float _SliceAmount;

float speck(vec3 p) {
    return fract(sin(dot(p, vec3(12.9898, 78.233, 37.719))) * 43758.5453);
}

// Smooth noise, so that the fire eats in patches.
float patches(vec3 p) {
    vec3 i = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    vec4 low = vec4(speck(i), speck(i + vec3(1, 0, 0)), speck(i + vec3(0, 1, 0)), speck(i + vec3(1, 1, 0)));
    vec4 high = vec4(speck(i + vec3(0, 0, 1)), speck(i + vec3(1, 0, 1)), speck(i + vec3(0, 1, 1)), speck(i + vec3(1, 1, 1)));
    vec4 mid = mix(low, high, f.z);
    vec2 row = mix(mid.xz, mid.yw, f.x);
    return mix(row.x, row.y, f.y);
}
#endif

void main() {
    vec4 base = tone * _Color;
#ifdef TEXTURED
    base *= texture(_MainTex, at);
#endif
#ifdef MASKED
    base.a *= texture(_AlphaMap, at).r;
#endif
#ifdef BURNING
    float burnt = patches(place * 6.0) - _SliceAmount * 1.1;
#endif
    // Every face is flat: its normal follows from how the place changes on the screen, which also bears mirrored and squeezed models.
#ifdef PRESSED
    vec3 shape = roundX.xyz * place.x + roundY.xyz * place.y + roundZ.xyz * place.z;
    vec3 normal = normalize(cross(dFdy(shape), dFdx(shape)));
#else
    vec3 normal = normalize(cross(dFdy(place), dFdx(place)));
#endif
    float facing = max(dot(normal, light.xyz), 0.0);
#ifdef SHADOWED
    // Readings are dear, and say nothing new on a face that is turned from the light or lies beside the map.
    if (facing > 0.0 && all(lessThan(abs(shadowPlace.xy - 0.5), vec2(0.5)))) {
        // Each mixes four points of the map already.
#ifdef SPARING
        float lit = textureLod(shadowMap, shadowPlace, 0.0);
#else
        const vec3 apart = vec3(0.7, 0.4, 0.0) / 1024.0;
        float lit = 0.5 * (textureLod(shadowMap, shadowPlace + apart, 0.0) + textureLod(shadowMap, shadowPlace - apart, 0.0));
#endif
        facing *= 1.0 - lightColour.a * (1.0 - lit);
    }
#endif
    vec3 shine = ambient.rgb * (0.88 + 0.12 * normal.y) + _BaseLight + lightColour.rgb * facing;
    vec3 seen = base.rgb * shine;
    // An added tint is a light from above on what is there, so that a flashing body keeps its markings and its form.
    seen = mix(seen * _TintColor.rgb, seen * (0.55 + _TintColor.rgb) + _TintColor.rgb * (0.1 + 0.45 * max(normal.y, 0.0)), _AddTint);
#if defined(RIMMED) || defined(GLOWING) || defined(SHINING) || defined(PHASED)
    vec3 back = normalize(eye.xyz - place);
    float edge = 1.0 - max(dot(normal, back), 0.0);
#endif
#ifdef SHINING
    float mirror = pow(max(dot(normal, normalize(back + light.xyz)), 0.0), 4.0 + 60.0 * _SpecPowerVal.r);
#ifdef SHINE_MAP
    mirror *= texture(_SpecMap, at).r;
#endif
    seen += _ShininessVal.rgb * lightColour.rgb * mirror;
#endif
#ifdef RIMMED
    seen += _RimColor.rgb * (_RimColor.a * _RimPower * (0.35 + edge));
#endif
#ifdef PHASED
    seen += _Glowcolor.rgb * (_TimeRate * _Glowcolor.a * (0.06 + edge * edge) * (0.75 + 0.25 * sin(eye.w * 3.0)));
#endif
#ifdef GLOWING
    seen += _GlowColor.rgb * edge * edge * (0.7 + 0.3 * sin(eye.w * 2.5 + place.y * 4.0));
#endif
#ifdef BURNING
    seen = mix(vec3(1.0, 0.55, 0.15), seen, smoothstep(0.0, 0.08, burnt));
    // Last of all: slopes are measured between neighbours, of which none may have left before.
    if (burnt < 0.0) discard;
#endif
    seen = mix(seen, fogColour.rgb, fogColour.a * clamp((1.0 / gl_FragCoord.w - fogRange.x) * fogRange.y, 0.0, 1.0));
    float alpha = base.a * _GlobalAlpha;
    result = vec4(seen * alpha, alpha);
}
