layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 colour;
layout(location = 4) in vec4 rowX;
layout(location = 5) in vec4 rowY;
layout(location = 6) in vec4 rowZ;

out vec3 place;
out vec2 at;
out vec4 tone;

#ifdef SHADOWED
out vec3 shadowPlace;
#endif

#ifdef OUTLINE
uniform float _outline;
uniform float size;  // of the model, whose outline grows with it
#endif

#ifdef SHAKEN
uniform vec4 _shakePivotPos, _forceDir, _shakeOffsetDir;
uniform float _shakeScaleFactor;
#endif

#ifdef SCROLLED
uniform vec2 _MainTexOffset;
#endif

void main() {
    vec4 p = vec4(position, 1.0);
#ifdef SHAKEN
    // An arrow that has just struck swings about the point where it sticks, more so towards its end.
    float away = max(dot(p.xyz - _shakePivotPos.xyz, -_forceDir.xyz), 0.0);
    p.xyz += _shakeOffsetDir.xyz * (_shakeScaleFactor * away * away);
#endif
    place = vec3(dot(rowX, p), dot(rowY, p), dot(rowZ, p));
#ifdef OUTLINE
    vec3 out_ = normalize(vec3(dot(rowX.xyz, normal), dot(rowY.xyz, normal), dot(rowZ.xyz, normal)));
    float pixels = fogRange.z / max((view * vec4(place, 1.0)).w, 0.001);
    place += out_ * min(_outline * size, fogRange.w * _outline / pixels);
#endif
    at = uv;
#ifdef SCROLLED
    at += _MainTexOffset;
#endif
    tone = colour;
#ifdef SHADOWED
    shadowPlace = (shadow * vec4(place, 1.0)).xyz;
#endif
    gl_Position = view * vec4(place, 1.0);
#ifdef OUTLINE
    // Set back in depth, the line shows only where something stands clear of what is behind it: round a head, but not round its nose.
    vec4 behind = view * vec4(place + normalize(place - eye.xyz) * (3.0 * _outline * size), 1.0);
    if (gl_Position.w > 0.0) gl_Position.z = behind.z / behind.w * gl_Position.w;
#endif
}
