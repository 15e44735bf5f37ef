export const pluginId = '@zelvan/plugin-background-removal-web'
export const pluginVersion = '1.85.3'
