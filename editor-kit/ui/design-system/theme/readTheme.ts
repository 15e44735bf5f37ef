import type { RGBA } from 'editor-kit/module'
import { parseCssColor } from 'editor-kit/ui/design-rules'

/** The element on which the theme's variables can be read: that of the editor around `within`, else the first of the page. */
export function publicThemeElement(within?: Element | null, publicClass = 'ozm-public'): Element | null {
  const own = within?.closest(`.${publicClass}`) ?? hostOf(within)?.closest(`.${publicClass}`)
  return own ?? document.querySelector(`.${publicClass}`)
}

function hostOf(element?: Element | null): Element | undefined {
  const root = element?.getRootNode()
  return root instanceof ShadowRoot ? root.host : undefined
}

interface ReadThemeOptions {
  readonly publicThemeElementClass?: string
  readonly fallback?: string
  /** An element of the editor whose theme is meant, where the page may hold several. */
  readonly within?: Element | null
}

/** The value of a theme variable, named with or without its leading "--", outside any component. */
export function readThemeVariable(
  name: string,
  { publicThemeElementClass, fallback = 'red', within }: ReadThemeOptions = {},
): string {
  const element = publicThemeElement(within, publicThemeElementClass)
  const value = element && getComputedStyle(element).getPropertyValue(variable(name)).trim()
  return value || fallback
}

const variable = (name: string) => (name.startsWith('--') ? name : `--${name}`)

/** A colour of the theme as the engine takes it. Fails for what is no colour, unless there is a fallback. */
export function parseCssColorToRGBA(name: string, fallback?: RGBA, within?: Element | null): RGBA {
  const color = parseCssColor(readThemeVariable(name, { fallback: '', within })) ?? fallback
  if (color) return color
  throw new Error(
    `Error: ${name} could not be parsed. This might happen if the passed color is not a valid CSS color string.`,
  )
}

const plainPixels = /^[+-]?(\d+(\.\d*)?|\.\d+)px$/i
const warned = new Set<string>()

/** A theme variable's text as pixels; a length in other units is measured where the editor is drawn. */
export function parseThemePixelValue(text: string, token: string, fallback: number): number {
  if (!text) return fallback
  if (plainPixels.test(text)) return Number.parseFloat(text)
  const pixels = text.endsWith('%') ? Number.NaN : measure(text)
  if (Number.isFinite(pixels)) return pixels
  const message = `[Trelvo] The theme token '${token}' is measured in pixels, but is set to '${text}', which cannot be resolved to a length. Falling back to ${fallback}px.`
  if (!warned.has(message)) console.warn(message)
  warned.add(message)
  return fallback
}

function measure(length: string): number {
  const root = document.getElementById('root-shadow')
  const probe = document.createElement('div')
  // An element that isn't displayed gives its width as it was computed, without any layout.
  probe.style.display = 'none'
  probe.style.width = length
  ;(root?.shadowRoot ?? document.documentElement).append(probe)
  try {
    return Number.parseFloat(getComputedStyle(probe).width)
  } finally {
    probe.remove()
  }
}
