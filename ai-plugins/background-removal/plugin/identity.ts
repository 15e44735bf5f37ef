/**
 * Prefixes the plugin's component ids and label keys.
 */
export const pluginId = '@zelvan/plugin-background-removal-web'
