import { readThemeVariable } from 'editor-kit/ui/design-system'

/** The colours of a theme, in the order of the theme's own tables. */
export const themeColors = [
  'canvas',
  'elevation-1',
  'elevation-2',
  'elevation-3',
  'foreground-default',
  'foreground-light',
  'foreground-info',
  'foreground-active',
  'foreground-danger',
  'interactive-default',
  'interactive-hover',
  'interactive-pressed',
  'interactive-selected',
  'interactive-stroke',
  'interactive-input-hover',
  'input-default',
  'input-hover',
  'border-default',
  'stroke-contrast-1',
  'stroke-contrast-2',
  'overlay-default',
  'progress',
  'interactive-accent-default',
  'interactive-accent-hover',
  'interactive-accent-pressed',
  'interactive-active-default',
  'interactive-active-hover',
  'interactive-active-pressed',
  'focus-default',
  'foreground-accent',
  'interactive-accent-stroke',
  'interactive-danger-default',
  'interactive-danger-hover',
  'interactive-danger-pressed',
  'interactive-danger-stroke',
  'foreground-notice-default',
  'notice-info',
  'notice-warning',
  'notice-error',
  'notice-success',
].map((name) => `--ozm-${name}`)

/** The theme in force around an element, custom colours included, as a rule for a host's style sheet. */
export function themeAsCss(within: Element): string {
  const lines = themeColors
    .map((name) => [name, readThemeVariable(name, { fallback: '', within })])
    .filter(([, value]) => value)
    .map(([name, value]) => `  ${name}: ${value};\n`)
  return `.ozm-public {\n${lines.join('')}}`
}
