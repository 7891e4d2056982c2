out vec4 result;
uniform vec4 _linecolor;
void main() {
    float fog = fogColour.a * clamp((1.0 / gl_FragCoord.w - fogRange.x) * fogRange.y, 0.0, 1.0);
    result = vec4(mix(_linecolor.rgb, fogColour.rgb, fog), 1.0);
}
