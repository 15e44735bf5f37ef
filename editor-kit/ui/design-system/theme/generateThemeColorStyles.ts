/*
 * Turns one chosen colour into a set of CSS variables and writes them to a style element in the
 * document's head, one element per kind of colour. A table pairs the variables of each kind with
 * functions of the chosen colour; a call parses the text, runs the functions of its kind and
 * prints the results as HSL. Nothing is kept between calls but that element, found again by its
 * id, so a later call rewrites it or takes it away.
 */
import { clamp } from 'basics/numbers'
import { type Color, converter, formatHsl, interpolate, parse, toGamut, wcagLuminance } from 'culori'
import { parseHexColor } from 'editor-kit/ui/design-rules'

/** The colours of the theme that a host or a person may set; all others of its kind follow from it. */
export type ThemeColorKind = 'background' | 'active' | 'accent'

type Derived = Readonly<Record<`--ozm-${string}`, (color: Color) => Color>>

const toHsl = converter('hsl')
const toLch = converter('lch')
const intoGamut = toGamut('rgb', 'oklch')
const black: Color = { mode: 'rgb', r: 0, g: 0, b: 0 }
const white: Color = { mode: 'rgb', r: 1, g: 1, b: 1 }

/**
 * Luminance grows with light rather than with what the eye sees, so the limit lies high: #808080
 * has about 0.22, counts as dark and gets white upon it.
 */
const isDarkColor = (color: Color) => wcagLuminance(color) < 0.5
const contrastColor = (color: Color) => (isDarkColor(color) ? white : black)
const itself = (color: Color) => color
/**
 * The alpha is written last, so it replaces one that the colour brought along.
 */
const sheer =
  (alpha: number, of: (color: Color) => Color = itself) =>
  (color: Color): Color => ({ ...of(color), alpha })
const contrast = (alpha: number) => sheer(alpha, contrastColor)

const lighter = (change: number) => (color: Color) => {
  const hsl = toHsl(color)
  // Without the limits a light colour would leave the range: 0.98 changed by 0.05 becomes 1, not
  // 1.03.
  return { ...hsl, l: clamp(hsl.l + change, 0, 1) }
}

/** Another hue as light and as strong as the colour. */
const inHueOf = (hex: string) => (color: Color) => {
  const { l, c } = toLch(color)
  // The other hue may not exist in sRGB at this lightness and strength, so the result is brought
  // into the gamut. A grey has next to no chroma, and yields greys here whatever the hue.
  return intoGamut({ ...toLch({ mode: 'rgb', ...parseHexColor(hex) }), l, c })
}

/**
 * Each entry starts from the chosen colour, never from another entry, so their order is free. The
 * notice of `active` takes the contrast twice: #000 gives white, and white gives black.
 */
const derived: Readonly<Record<ThemeColorKind, Derived>> = {
  active: {
    '--ozm-foreground-active': sheer(0.9),
    '--ozm-interactive-active-default': itself,
    '--ozm-interactive-active-hover': lighter(0.05),
    '--ozm-interactive-active-pressed': lighter(-0.05),
    '--ozm-notice-info': (color) => contrastColor(contrastColor(color)),
  },
  accent: {
    '--ozm-foreground-accent': contrast(1),
    '--ozm-interactive-accent-default': itself,
    '--ozm-interactive-accent-hover': lighter(0.05),
    '--ozm-interactive-accent-pressed': lighter(-0.05),
    '--ozm-interactive-accent-stroke': (color) =>
      isDarkColor(color) ? interpolate([color, black], 'oklab')(0.23) : { ...white, alpha: 0.18 },
    '--ozm-focus-default': inHueOf('#3355ff'),
    '--ozm-notice-warning': inHueOf('#ffbb33'),
    '--ozm-notice-error': inHueOf('#dc608e'),
    '--ozm-notice-success': inHueOf('#09b48b'),
  },
  background: {
    '--ozm-canvas': itself,
    '--ozm-elevation-1': lighter(0.05),
    '--ozm-elevation-2': lighter(0.1),
    '--ozm-elevation-3': lighter(0.2),
    '--ozm-foreground-default': contrast(0.9),
    '--ozm-foreground-light': contrast(0.7),
    '--ozm-foreground-info': contrast(0.5),
    '--ozm-interactive-default': lighter(0.15),
    '--ozm-interactive-hover': lighter(0.1),
    '--ozm-interactive-pressed': lighter(0.025),
    '--ozm-interactive-selected': lighter(0.125),
    '--ozm-interactive-input-hover': lighter(-0.04),
    '--ozm-input-default': lighter(-0.1),
    '--ozm-input-hover': lighter(-0.12),
    '--ozm-border-default': sheer(0.1, lighter(0.5)),
    '--ozm-interactive-stroke': contrast(0.18),
    '--ozm-stroke-contrast-1': contrast(0.15),
    '--ozm-stroke-contrast-2': contrast(0.3),
    '--ozm-focus-outline': itself,
    '--ozm-overlay-default': sheer(0.8),
    '--ozm-progress': contrast(0.7),
    '--ozm-foreground-notice-default': contrast(0.9),
  },
}

/** Lays a custom colour, with all that follows from it, over the theme's own; without one the theme's own apply again. */
export function generateThemeColorStyles(kind: ThemeColorKind, text?: string): void {
  // Text that is no colour ends like missing text, in removal. What reaches the sheet is printed
  // from the parsed colour, not copied from the text.
  const color = text && parse(text)
  const id = `colorConfiguratorStyles-${kind}`
  const present = document.getElementById(id)
  if (!color) {
    present?.remove()
    return
  }
  const lines = Object.entries(derived[kind]).map(([name, derive]) => `  ${name}: ${formatHsl(derive(color))};\n`)
  const element = present ?? document.head.appendChild(Object.assign(document.createElement('style'), { id }))
  element.textContent = `.ozm-public {\n${lines.join('')}}`
}
