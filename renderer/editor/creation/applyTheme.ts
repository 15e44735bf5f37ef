import { rgbaOf } from 'basics/colors'
import { type ThemeName, themeColors } from 'configurations'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** The editor looks as the window does, and its pages lie on the window's ground. */
export function applyTheme({ ui, engine }: Pick<TrelvoEditorSDK, 'ui' | 'engine'>, theme: ThemeName): void {
  ui.setTheme(() => (matchMedia('(prefers-contrast: more)').matches ? `${theme}-high-contrast` : theme))
  engine.editor.setSetting('clearColor', rgbaOf(themeColors(theme).base))
}
