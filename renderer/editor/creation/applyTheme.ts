import { type ThemeName, themeColors } from 'configurations'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** The editor looks as the window does, and its pages lie on the window's ground. */
export function applyTheme({ ui, engine }: Pick<TrelvoEditorSDK, 'ui' | 'engine'>, theme: ThemeName): void {
  const hex = themeColors(theme).base
  const [r, g, b] = [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255)
  ui.setTheme(() => (matchMedia('(prefers-contrast: more)').matches ? `${theme}-high-contrast` : theme))
  engine.editor.setSetting('clearColor', { r, g, b, a: 1 })
}
