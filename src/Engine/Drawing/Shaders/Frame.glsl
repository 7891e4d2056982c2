layout(std140) uniform Frame {
    mat4 view;         // from the world to the picture
    mat4 shadow;       // from the world to the shadow map
    vec4 eye;          // place of the camera
    vec4 light;        // direction towards the light
    vec4 lightColour;  // how dark its shadows are
    vec4 ambient;
    vec4 fogColour;    // 1 when there is fog
    vec4 fogRange;     // start, 1 / length, pixels that a metre takes at the distance 1, the widest outline in pixels
};
