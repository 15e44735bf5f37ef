import { rgbOf } from 'basics/colors'
import { type ThemeName, themeColors } from 'configurations'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** The editor looks as the window does, and its pages lie on the window's ground. */
export function applyTheme({ ui, engine }: Pick<TrelvoEditorSDK, 'ui' | 'engine'>, theme: ThemeName): void {
  const [red, green, blue] = rgbOf(themeColors(theme).base)
  ui.setTheme(() => (matchMedia('(prefers-contrast: more)').matches ? `${theme}-high-contrast` : theme))
  engine.editor.setSetting('clearColor', { r: red / 255, g: green / 255, b: blue / 255, a: 1 })
}
