/*
 * The first plugin to call leaves its version in the editor's global state, and later ones are
 * compared with that, not with each other.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'

const versionKey = 'ai-plugin-version'
const warnedKey = 'ai-plugin-version-warning-shown'

/** Warns once per editor when its AI plugins are of different releases. */
export function checkPluginVersion({ ui }: EditorObject, pluginName: string, version: string): void {
  try {
    const { experimental } = ui
    const present = experimental.getGlobalStateValue<string>(versionKey)
    if (!present) experimental.setGlobalStateValue(versionKey, version)
    // With calls for 1.0, 1.1 and 1.2, the first ends here as `present` was read before the write,
    // the second warns, and the third finds the flag set.
    if (!present || present === version || experimental.getGlobalStateValue(warnedKey)) return
    console.warn(
      [
        '[Zelvan AI Plugins] Version mismatch detected!',
        `Plugin "${pluginName}" is using version ${version}, but other AI plugins are using version ${present}.`,
        'This may cause compatibility issues. Please ensure all AI plugins (@zelvan/plugin-ai-*) use the same version.',
        'Consider updating all AI plugins to the same version for optimal compatibility.',
      ].join('\n'),
    )
    experimental.setGlobalStateValue(warnedKey, true)
  } catch (error) {
    // A failure here is only logged, so the calling plugin carries on.
    console.debug('[Zelvan AI Plugins] Could not check plugin version consistency:', error)
  }
}
