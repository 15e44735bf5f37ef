import type { TrelvoEngine } from 'editor-kit/engine'
import { parseCssColorToRGBA } from 'editor-kit/ui/design-system'

/** Gives the engine the theme's colours for what it draws itself. Throws while the theme can't be read. */
export function applyThemeColorsToEngine({ editor }: TrelvoEngine, within?: Element | null): void {
  const selectionFrame = '--ozm-static-selection-frame'
  const colors = {
    'page/title/color': '--ozm-foreground-light',
    highlightColor: selectionFrame,
    placeholderHighlightColor: editor.getRole() === 'Creator' ? '--ozm-static-text-variable' : selectionFrame,
    progressColor: '--ozm-progress',
    errorStateColor: '--ozm-static-error-state',
  }
  for (const [setting, variable] of Object.entries(colors)) {
    editor.setSetting(setting, parseCssColorToRGBA(variable, undefined, within))
  }
}
